import { execFileSync, spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'

// The first has no window to draw, and takes a third of the others' time.
const PLACES = [
  '/usr/bin/chromium-headless-shell',
  '/usr/bin/chromium',
  '/usr/bin/chromium-browser',
  '/usr/bin/google-chrome',
]

/** The browser for the journeys. Undefined means Playwright's own download. */
export const findChromium = () =>
  [process.env.CHROMIUM_PATH, ...PLACES].find(path => path && existsSync(path))

/** Brings a browser where there is none: the system's package if we may install it, else Playwright's download. */
export function ensureChromium() {
  if (findChromium()) return
  if (process.getuid?.() === 0 && spawnSync('apt-get', ['--version']).status === 0) {
    const apt = args =>
      spawnSync('apt-get', args, {
        stdio: 'ignore',
        env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
      })
    apt(['update'])
    apt(['install', '-y', 'chromium-headless-shell', 'fonts-noto-cjk'])
    if (findChromium()) return
  }
  execFileSync('npx', ['playwright', 'install', 'chromium'], { stdio: 'inherit' })
}
