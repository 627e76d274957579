/**
 * Renders the launcher icons, the splash pictures and the other bitmaps from the drawings beside this file,
 * straight into the native projects and the app. Run `node resources/render.mjs` after changing a drawing.
 */
import { mkdir, readFile } from 'node:fs/promises'
import { fileURLToPath } from 'node:url'
import { chromium } from '@playwright/test'
import { findChromium } from '../scripts/chromium.mjs'

const android = 'android/app/src/main/res'
const ios = 'ios/App/App/Assets.xcassets'
const densities = { mdpi: 1, hdpi: 1.5, xhdpi: 2, xxhdpi: 3, xxxhdpi: 4 }

/** @type {{ drawing: string, to: string, width: number, height?: number, style?: string }[]} */
const pictures = [
  { drawing: 'icon', to: `${ios}/AppIcon.appiconset/AppIcon-512@2x.png`, width: 1024 },
  { drawing: 'splash', to: `${ios}/Splash.imageset/splash.png`, width: 2732 },
  { drawing: 'splash-dark', to: `${ios}/Splash.imageset/splash-dark.png`, width: 2732 },
  { drawing: 'empty-inbox', to: 'src/assets/images/inbox/empty-inbox.png', width: 640, height: 480 },
  ...Object.entries(densities).flatMap(([density, scale]) => [
    // Up to Android 7 the launcher shows these two as they are.
    {
      drawing: 'icon',
      to: `${android}/mipmap-${density}/ic_launcher.png`,
      width: 48 * scale,
      style: 'border-radius: 20%; transform: scale(0.92)',
    },
    {
      drawing: 'icon',
      to: `${android}/mipmap-${density}/ic_launcher_round.png`,
      width: 48 * scale,
      style: 'border-radius: 50%; transform: scale(0.96)',
    },
    {
      drawing: 'icon-foreground',
      to: `${android}/mipmap-${density}/ic_launcher_foreground.png`,
      width: 108 * scale,
    },
    { drawing: 'splash-logo', to: `${android}/drawable-${density}/splash_logo.png`, width: 160 * scale },
  ]),
]

const browser = await chromium.launch({ executablePath: findChromium(), args: ['--no-sandbox'] })
const page = await browser.newPage()
for (const { drawing, to, width, height = width, style = '' } of pictures) {
  const svg = await readFile(new URL(`${drawing}.svg`, import.meta.url), 'base64')
  const target = new URL(`../${to}`, import.meta.url)
  await mkdir(new URL('.', target), { recursive: true })
  await page.setViewportSize({ width, height })
  await page.setContent(
    `<body style="margin: 0"><img src="data:image/svg+xml;base64,${svg}" style="display: block; width: 100vw; ${style}">`,
  )
  await page.screenshot({ path: fileURLToPath(target), omitBackground: true })
}
await browser.close()
