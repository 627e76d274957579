const WIDTH = 480
const HEIGHT = 720
const LOOK_EVERY = 300

/** How the wait for a window ends: the user closed it, or it had to make way. */
export type WindowEnd = 'closed' | 'replaced'

let replaceLast: (() => void) | undefined

export const closePopup = () => replaceLast?.()

/**
 * A browser's substitute for a sheet over the app. As on a phone there is one at a time: two windows would let two
 * attempts answer for the same network. Fails with the given text when the browser blocks it.
 */
export function openPopup(address: string | URL, whenBlocked: string) {
  const left = screenX + (outerWidth - WIDTH) / 2
  const top = screenY + (outerHeight - HEIGHT) / 2
  // With `noopener` the browser would give no handle, and so never tell that the window has closed.
  const popup = window.open(address, '_blank', `width=${WIDTH},height=${HEIGHT},left=${left},top=${top}`)
  if (!popup) throw new Error(whenBlocked)

  closePopup()
  const ended = new Promise<WindowEnd>(resolve => {
    const watch = setInterval(() => popup.closed && end('closed'), LOOK_EVERY)
    function end(how: WindowEnd) {
      clearInterval(watch)
      replaceLast = undefined
      popup?.close()
      resolve(how)
    }
    replaceLast = () => end('replaced')
  })
  return { popup, ended }
}
