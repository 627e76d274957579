import { defineConfig } from '@playwright/test'
import { findChromium } from './scripts/chromium.mjs'

const PORT = 4180
const RELEASE_PORT = 4181
const KIT_PORT = 4182

const preview = (outDir: string, port: number) => ({
  command: `npx vite preview --mode demo --outDir ${outDir} --port ${port} --strictPort --bypass-lock`,
  url: `http://localhost:${port}`,
  reuseExistingServer: false,
})

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // Only against a hang: on a slow machine the editor's longer journeys take half of this.
  timeout: 60_000,
  expect: { timeout: 8_000 },
  use: {
    baseURL: `http://localhost:${PORT}`,
    viewport: { width: 390, height: 844 },
    locale: 'en-US',
    timezoneId: 'Europe/Madrid',
    launchOptions: { executablePath: findChromium(), args: ['--no-sandbox'] },
  },
  projects: [
    { name: 'app', testIgnore: ['**/release.spec.ts', '**/kit.spec.ts'] },
    {
      name: 'release',
      testMatch: '**/release.spec.ts',
      use: { baseURL: `http://localhost:${RELEASE_PORT}` },
    },
    { name: 'kit', testMatch: '**/kit.spec.ts', use: { baseURL: `http://localhost:${KIT_PORT}` } },
  ],
  webServer: [
    preview('.build/test', PORT),
    preview('.build/release', RELEASE_PORT),
    {
      // The page of the interface kit is no part of the app, so no build has it.
      command: `npx vite --mode demo --port ${KIT_PORT} --strictPort --bypass-lock`,
      url: `http://localhost:${KIT_PORT}/e2e/kit/`,
      reuseExistingServer: false,
    },
  ],
})
