import vue from '@vitejs/plugin-vue'
import { fileURLToPath } from 'node:url'
import { defineConfig } from 'vitest/config'
import { demoService } from './demo/plugin.ts'
import { firstFile, LANDING_PAGE } from './scripts/first-file.ts'
import { ionicPieces } from './scripts/ionic-pieces.ts'

export default defineConfig({
  plugins: [vue(), ionicPieces(), firstFile(), demoService()],
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  // What the app doesn't use of its packages.
  define: {
    __VUE_I18N_LEGACY_API__: false,
    __VUE_I18N_FULL_INSTALL__: false,
    __INTLIFY_PROD_DEVTOOLS__: false,
  },
  json: { stringify: true },
  build: {
    // The native projects declare the same oldest systems.
    target: ['chrome111', 'edge111', 'firefox114', 'safari16.4', 'ios16.4'],
    // The icon control fetches its pictures, which a data address would only slow down.
    assetsInlineLimit: 0,
    // Each style sheet of its own would be one more file that a screen waits for; together they are small.
    cssCodeSplit: false,
    // Only for what the page itself names. Whatever a link has asked for in vain, WebKit never asks for again: a
    // screen whose file failed once would stay away until the next start.
    modulePreload: {
      polyfill: false,
      resolveDependencies: (_file, files, { hostType }) => (hostType === 'html' ? files : []),
    },
    chunkSizeWarningLimit: 1000,
    rolldownOptions: {
      // The bundler overlooks that these say so themselves, and would put more of them into the first file.
      treeshake: { moduleSideEffects: [{ test: /@ionic\/core\/components/, sideEffects: false }] },
      output: {
        codeSplitting: {
          groups: [
            // The first screen is one file, not one for each part that it shares with some of the others.
            { name: 'first', tags: ['$initial'], includeDependenciesRecursively: false },
            // So is the landing page: all that it needs besides, and nothing else.
            { name: LANDING_PAGE, test: `/${LANDING_PAGE}.vue` },
            // German is the longest language: its pieces arrive side by side.
            { name: 'de-planner', test: /web\/de\/planner\.json$/ },
            { name: 'de-evolution', test: /web\/de\/evolution\.json$/ },
          ],
        },
      },
    },
  },
  test: {
    silent: 'passed-only',
    // Only against a hang: the other checks run at the same time, and slow a test down tenfold.
    testTimeout: 30_000,
    environment: 'happy-dom',
    environmentOptions: { happyDOM: { settings: { handleDisabledFileLoadingAsSuccess: true } } },
    include: ['{src,demo}/**/*.test.ts'],
    setupFiles: ['src/test/setup.ts'],
    env: { VITE_SERVICE_ORIGIN: 'https://service.test', TZ: 'Europe/Madrid' },
  },
})
