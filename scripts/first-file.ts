import type { Plugin } from 'vite'

/** The page on which every day begins. Its file, named after it, follows the first one. */
export const LANDING_PAGE = 'AnalyticsHome'

/** What would slow every start down, though the first screen doesn't need it. */
const LATER =
  /\/src\/views\/tabs\/|\/src\/plugins\/glyphs|\/node_modules\/(chart\.js|@tiptap|twitter-text|dompurify|swiper)\//

/** Its second way to send requests, which would try out the browser at every start. Only tests take it. */
const AXIOS_FETCH = /\/axios\/lib\/adapters\/fetch\.js$/

/** Told so, V8 compiles a file beside its download, in place of function by function on the main thread. */
const COMPILE_HINT = '//# allFunctionsCalledOnLoad\n'

/** Keeps the start fast, and stops a build whose first file holds a tab's screen or one of the large packages. */
export function firstFile(): Plugin {
  return {
    name: 'first-file',
    apply: 'build',
    load(id) {
      if (AXIOS_FETCH.test(id)) return 'export const getFetch = () => undefined, isFetchAdapter = () => false'
    },
    generateBundle: {
      // The hint must be the first line, and Vite writes one of its own there.
      order: 'post',
      handler(_options, bundle) {
        const chunks = Object.values(bundle).filter(file => file.type === 'chunk')
        const first = new Set(chunks.filter(chunk => chunk.isEntry))
        for (const chunk of first) {
          for (const other of chunks) if (chunk.imports.includes(other.fileName)) first.add(other)
        }
        for (const chunk of chunks) {
          if (first.has(chunk) || chunk.name === LANDING_PAGE) chunk.code = COMPILE_HINT + chunk.code
        }
        const early = [...first].flatMap(chunk => chunk.moduleIds).filter(id => LATER.test(id))
        if (early.length)
          this.error(`The first file must not hold these. Import them lazily:\n${early.join('\n')}`)
      },
    },
  }
}
