import { getRequestListener } from '@hono/node-server'
import type { Plugin, PreviewServer, ViteDevServer } from 'vite'
import { people } from './people.ts'
import { createDemoService, servicePaths } from './service.ts'

function introduction(origin: string): string {
  const lines = Object.values(people)
    .filter(({ state }) => state === 'active')
    .map(({ username, note }) => `    ${username.padEnd(7)}${note}`)
  return [
    '',
    `  Sign in as one of these, with the password "${people.marta.password}":`,
    '',
    ...lines,
    '',
    `  Mails that the service sends are at ${origin}demo/mails`,
    '',
  ].join('\n')
}

/** Puts the demo service on the app's own origin, in the dev server and in the preview of a build. */
export function demoService(): Plugin {
  const service = createDemoService()
  const listener = getRequestListener(service.fetch, { overrideGlobalObjects: false })

  const mount = (server: ViteDevServer | PreviewServer) => {
    // The app's log messages travel in addresses longer than Node allows by itself.
    Object.assign(server.httpServer ?? {}, { maxHeaderSize: 1024 * 1024 })
    server.middlewares.use((request, response, next) => {
      if (servicePaths.test(request.url ?? '')) void listener(request, response)
      else next()
    })
    const printUrls = server.printUrls.bind(server)
    server.printUrls = () => {
      printUrls()
      const origin = server.resolvedUrls?.local[0] ?? '/'
      server.config.logger.info(introduction(origin))
    }
  }

  return {
    name: 'demo-service',
    // Vite would answer a phone's preflight requests itself, and refuse them.
    config: () => ({ server: { cors: false }, preview: { cors: false } }),
    configureServer: mount,
    configurePreviewServer: mount,
  }
}
