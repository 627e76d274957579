/** Completes when the browser has nothing better to do, or after a second. WebKit can't tell, so there it's soon. */
export const idle = () =>
  new Promise<unknown>(resolve =>
    'requestIdleCallback' in window
      ? requestIdleCallback(resolve, { timeout: 1000 })
      : setTimeout(resolve, 50),
  )

/** Ionic waits for several frames while it brings a page in, and a browser takes those waits for idle time. */
const PAGE_ENTRY = 500

/** What the start has still to draw. */
let firstScreen: Promise<unknown> | undefined

/** Lets the rest of the start wait until the given screen has come and stands. */
export function startWith<T>(screen: Promise<T>) {
  firstScreen = screen.then(afterPaint, () => undefined)
  return screen
}

/** For what can wait until the screen that is just being drawn stands. */
export async function afterStart() {
  await new Promise(resolve => setTimeout(resolve, PAGE_ENTRY))
  await firstScreen
  await idle()
}

/** Completes once what has been drawn so far is on the screen. */
export const afterPaint = () => new Promise(resolve => requestAnimationFrame(() => setTimeout(resolve)))

/** In milliseconds. */
const SLICE = 20

/** Maps a long list without holding up taps and scrolling. A short one takes no pause. */
export async function mapInSlices<From, To>(items: From[], map: (item: From) => To): Promise<To[]> {
  const mapped: To[] = []
  let since = performance.now()
  for (const item of items) {
    mapped.push(map(item))
    if (performance.now() - since < SLICE) continue
    await new Promise(resolve => setTimeout(resolve))
    since = performance.now()
  }
  return mapped
}
