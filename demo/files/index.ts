import { join } from 'node:path'
import { fileURLToPath } from 'node:url'

/**
 * Tiny real files, for the service to serve and for journeys to pick. `photo.png` is 600 by 600, `photo.jpg` 800 by
 * 600, `animation.gif` 160 by 160. The videos last five seconds: `wide.mp4` and `clip.webm` are 640 by 360,
 * `upright.mp4` is 540 by 960.
 */
export type Sample =
  'photo.png' | 'photo.jpg' | 'animation.gif' | 'wide.mp4' | 'upright.mp4' | 'clip.webm' | 'menu.pdf'

// Vite would take `new URL(name, import.meta.url)` for an asset of the app when a unit test loads this file.
export const samplePath = (name: Sample | `clips/${string}.mp4`) =>
  join(fileURLToPath(import.meta.url), '..', name)
