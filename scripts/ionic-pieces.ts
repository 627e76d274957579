import type { Plugin } from 'vite'

const PACKAGE = /@ionic\/vue\/dist\/index\.js$/
const IMPORT = /^import \{ (.+) \} from '(.+)';$/gm
const EXPORT = /^export \{ (.+) \};$/m
const PIECE =
  /^const (\w+) = \/\*@__PURE__\*\/ (defineContainer|defineOverlayContainer|createController)\([^]*?\);$/gm

const GLYPHS = /ionicons\/icons\/index\.mjs$/
const GLYPH = /^export const (\w+) = .+$/gm

const isPieceOf = (file: RegExp, id: string) => !id.endsWith('?core') && file.test(id.split('?')[0]!)

/**
 * Ionic's package for Vue is a single file, and so is its set of glyphs: whatever any screen uses of them
 * would come with the first one, and a start would take twice as long. This gives each component and glyph a
 * module of its own; the bundler then puts it beside the screens that use it.
 */
export function ionicPieces(): Plugin {
  const pieces = new Map<string, string>()

  return {
    name: 'ionic-pieces',
    apply: 'build',
    load(id) {
      return pieces.get(id)
    },
    buildEnd(error) {
      const missed = [PACKAGE, GLYPHS].filter(file => ![...pieces.keys()].some(id => isPieceOf(file, id)))
      if (!error && missed.length)
        this.error(`Nothing was split off ${missed.join(' and ')}: has its form changed?`)
    },
    transform(code, id) {
      if (GLYPHS.test(id)) {
        return code.replace(GLYPH, (statement, name: string) => {
          pieces.set(`${id}?${name}`, statement)
          return `export { ${name} } from '${id}?${name}';`
        })
      }
      if (!PACKAGE.test(id)) return

      const imports = new Map<string, string>()
      for (const [, names = '', source] of code.matchAll(IMPORT)) {
        for (const name of names.split(', ')) {
          imports.set(name.split(' as ').at(-1)!, `import { ${name} } from '${source}';`)
        }
      }

      /** Leaves the other imports out: even unused, they would come with the landing page. */
      const withImports = (statements: string) =>
        [...new Set(statements.match(/[\w$]+/g)?.flatMap(word => imports.get(word) ?? [])), statements].join(
          '\n',
        )

      const core = `${id}?core`
      const moved: string[] = []
      const body = code.replace(IMPORT, '')
      const remains = body.replace(PIECE, '').replace(EXPORT, '')
      const rest = body.replace(PIECE, (statement: string, name: string, maker: string) => {
        // The tabs look for one of these among their children.
        if (new RegExp(`\\b${name}\\b`).test(remains)) return statement
        pieces.set(
          `${id}?${name}`,
          [`import { ${maker} } from '${core}';`, withImports(statement), `export { ${name} };`].join('\n'),
        )
        moved.push(name)
        return ''
      })

      const exported = rest.match(EXPORT)?.[1]?.split(', ') ?? []
      const kept = exported.filter(name => !moved.includes(name))
      pieces.set(
        core,
        withImports(
          rest.replace(
            EXPORT,
            `export { ${[...kept, 'defineContainer', 'defineOverlayContainer', 'createController'].join(', ')} };`,
          ),
        ),
      )
      return [
        `export * from '${core}';`,
        ...moved.map(name => `export { ${name} } from '${id}?${name}';`),
      ].join('\n')
    },
  }
}
