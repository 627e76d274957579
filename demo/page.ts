import { html } from 'hono/html'

type Content = ReturnType<typeof html>

/** The frame of the service's own few pages. */
export const page = (title: string, content: Content) =>
  html`<!doctype html>
    <html lang="en">
      <meta charset="utf-8" />
      <meta name="viewport" content="width=device-width" />
      <title>${title}</title>
      <style>
        :root {
          color-scheme: light dark;
          font:
            17px/1.5 system-ui,
            sans-serif;
        }
        body {
          max-width: 26rem;
          margin: 2rem auto;
          padding: 0 1rem;
        }
        button,
        input {
          display: block;
          box-sizing: border-box;
          width: 100%;
          min-height: 44px;
          margin: 0.5rem 0;
          padding: 0.5rem 1rem;
          border: 1px solid #8888;
          border-radius: 0.5rem;
          font: inherit;
          text-align: start;
        }
      </style>
      <h1>${title}</h1>
      ${content}
    </html>`
