/*
 * Checks that the translations keep in step with English and that the source code names existing
 * messages. The catalogues are flattened once, when the module loads, into full keys and texts;
 * English becomes the reference that the tests compare with. The tests then look at files, at
 * missing keys, at the messages' syntax and content, and at keys in the source. Most gather their
 * faults in a list and expect it to be empty, so one run shows them together. Paths such as 'src'
 * are relative to the working directory, which must be the project's root.
 */
import { baseCompile } from '@intlify/message-compiler'
import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { describe, expect, it } from 'vitest'
import english from './en'
import { LANGUAGES } from './languages'

interface Messages {
  [name: string]: string | Messages
}

/** Full key and text of each message. */
const flatten = (messages: Messages, path: string): [key: string, text: string][] =>
  Object.entries(messages).flatMap(([name, value]) => {
    // The path is empty at the top for English, so that no key starts with a dot. Nested names are
    // joined: `errors`, `generic` and `title` give "errors.generic.title".
    const key = path ? `${path}.${name}` : name
    return typeof value === 'string' ? [[key, value]] : flatten(value, key)
  })

const reference = new Map(flatten(english, ''))
/**
 * A file's name is the first part of its keys: './web/fr/brands.json' becomes "brands", under
 * which its messages are flattened.
 */
const files = Object.entries(
  import.meta.glob<Messages>('./{mobile,web}/*/*.json', { eager: true, import: 'default' }),
).map(([file, messages]) => ({ file, texts: flatten(messages, file.replace(/.*\/|\.json$/g, '')) }))
const translations = files.filter(({ file }) => !file.includes('/en/'))

const placeholders = (text: string) => Array.from(text.matchAll(/\{(\w+)\}/g), ([, name]) => name)
/**
 * Sorted, because a translation may need another word order. Attributes are ignored: "<b>x</b>"
 * gives "</b,<b".
 */
const tags = (text: string) => (text.match(/<\/?[a-z]\w*/gi) ?? []).sort().join()

/** The last form speaks of many, and only the forms before it may say "one" in place of a number. */
function hasPlaceholdersOf(original: string, text: string) {
  const originals = original.split('|').map(placeholders)
  const forms = text.split('|').map(placeholders)
  return forms.every((form, index) => {
    // Forms before the last are held to English's first form, the last one to English's last. With
    // "one post | {count} posts", a language with three forms needs `{count}` in the third alone,
    // and a language with a single form needs it there. A form may also use any placeholder found
    // elsewhere in the English text.
    const needed = originals.at(index < forms.length - 1 ? 0 : -1) ?? []
    return needed.every(name => form.includes(name)) && form.every(name => originals.flat().includes(name))
  })
}

/** The one translation that says "this brand" where English names it. */
const withoutPlaceholder = './web/fr/brands.json: brands.settings.deletion.deleteSharedBrandConfirmationShort'

/** Keys that a language leaves out on purpose, so that English shows. */
const sharesKeys = ['evolution.instagram.interactions.boxes.shares', 'evolution.tables.instagram.shares']
const shownInEnglish: Record<string, string[]> = {
  es: [
    'brands.connections.tiktokBusiness',
    ...'CT FQ FX JT MI NQ NT PC PU PZ SU VD WK YD'.split(' ').map(code => `countries.${code}`),
    'errors.generic.text',
    'errors.generic.title',
    'inbox.errors.authorizations',
    'languages.cu',
  ],
  pt: sharesKeys,
  fr: sharesKeys,
  de: sharesKeys,
  ja: [...sharesKeys, 'brands.networks.instagram.help', 'brands.networks.instagram.notLinkedHelp'],
}

describe.each(Object.keys(LANGUAGES))('the language "%s"', language => {
  it('has its own of each file that English has', () => {
    const paths = ['src', 'ios/App/App'].flatMap(folder =>
      readdirSync(folder, { recursive: true, encoding: 'utf8' }).map(path => `${folder}/${path}`),
    )
    // Swaps the first `/en` that a slash or dot follows: 'src/catalogues/web/en/brands.json'
    // becomes '.../web/fr/brands.json', and `en.lproj` becomes `fr.lproj`. A path that stays the
    // same isn't English and asks for nothing; the others are kept if their counterpart doesn't
    // exist.
    const needed = paths.flatMap(path => {
      const own = path.replace(/\/en(?=[./])/, `/${language}`)
      return own === path || paths.includes(own) ? [] : own
    })
    // A soft expectation lets the test go on, so the checks below still report their own faults.
    expect.soft(needed).toEqual([])

    const project = readFileSync('ios/App/App.xcodeproj/project.pbxproj', 'utf8')
    expect.soft(project.includes(`${language}.lproj`), 'Xcode knows its texts').toBe(true)
    const indexOf = (code: string) => readFileSync(`src/catalogues/${code}/index.ts`, 'utf8')
    // The index files must be equal to the letter, apart from the first '/en/', so a change to the
    // English one has to be repeated in each language.
    expect(indexOf(language)).toBe(indexOf('en').replace('/en/', `/${language}/`))
  })

  it('has a translation of each message, but for those left out on purpose', () => {
    const texts = files.flatMap(({ file, texts }) => (file.includes(`/${language}/`) ? texts : []))
    const own = new Set(texts.map(([key]) => key))
    const namespaceOf = (key: string) => key.split('.')[0]
    const namespaces = new Set(Array.from(own, namespaceOf))
    // Looks just at namespaces of which the language has some key. A file that is missing
    // altogether is reported by the test above, not key by key here.
    const missing = [...reference.keys()].filter(key => namespaces.has(namespaceOf(key)) && !own.has(key))
    // Equality works both ways: a key that gets its translation must also leave `shownInEnglish`,
    // or the test fails.
    expect(missing.sort()).toEqual([...(shownInEnglish[language] ?? [])].sort())
  })
})

describe('messages', () => {
  it('compile, and their links lead somewhere', () => {
    const faults = files.flatMap(({ file, texts }) =>
      texts.flatMap(([key, text]) => {
        const found: string[] = []
        // The callback collects the compiler's errors, so that they can be reported with file and
        // key.
        baseCompile(text, { onError: error => found.push(error.message) })
        // Finds links with or without a modifier: both "@:errors.generic.title" and
        // "@.lower:errors.generic.title" give the target "errors.generic.title".
        for (const [link, target = ''] of text.matchAll(/@(?:\.\w+)?:([^\s{}@|()]+)/g))
          if (!reference.has(target)) found.push(`${link} leads nowhere`)
        return found.map(fault => `${file}: ${key}: ${fault}`)
      }),
    )
    expect(faults).toEqual([])
  })

  it('keep the key, the placeholders and the markup of English', () => {
    const faults = translations.flatMap(({ file, texts }) =>
      texts.flatMap(([key, text]) => {
        // The order matters: without an English text there is nothing to compare, and tags are
        // compared before links are let off, so a link is still held to the same markup.
        const original = reference.get(key)
        const place = `${file}: ${key}`
        if (original === undefined) return `${place}: English has no such key`
        if (tags(original) !== tags(text)) return `${place}: other tags than English`
        // A link stands for a text that is compared under its own key.
        if (/^@:/.test(original) || /^@:/.test(text) || place === withoutPlaceholder) return []
        return hasPlaceholdersOf(original, text) ? [] : `${place}: other placeholders than English`
      }),
    )
    expect(faults).toEqual([])
  })
})

describe('keys in the source', () => {
  // Matches an inserted value, with one level of braces inside it, as in `${name({ short: true
  // })}`. It has no capturing group, since `split` would otherwise add the captured text to the
  // parts.
  const value = /\$\{(?:[^{}]|\{[^{}]*\})*\}/
  /** A whole string that begins with a namespace; what a bound attribute holds is code, not a string. */
  const literal = new RegExp(
    String.raw`(?<!\s(?:[:@#]|v-)[^\s"'=]*=)(["'\x60])((?:${Object.keys(english).join('|')})\.(?:[\w.]|${value.source})*)\1`,
    'g',
  )
  // Takes out lines that begin as a comment, so that keys mentioned there aren't checked. A
  // comment behind code on the same line stays.
  const comment = /^\s*(?:\/\/|\/?\*|<!--).*$/gm
  const keys = [...reference.keys()]

  /** `countries.${code}` and 'countries.' stand for all keys that a value can make of them. */
  function resolves(key: string) {
    // A trailing dot is first turned into a value, so 'countries.' and `countries.${code}` both
    // split into "countries." and an empty part, and both become the pattern `^countries\..+$`. A
    // key without a value stays whole and must exist exactly.
    const fixed = key.replace(/\.$/, '.${}').split(new RegExp(value, 'g'))
    if (fixed.length === 1) return reference.has(key)
    // Dots are the only characters to escape, as `literal` lets nothing but word characters and
    // dots stand between the values.
    const family = new RegExp(`^${fixed.map(part => part.replaceAll('.', '\\.')).join('.+')}$`)
    return keys.some(candidate => family.test(candidate))
  }

  it('name a message', () => {
    const root = join(import.meta.dirname, '..')
    // Paths are relative to `src`, so the second pattern leaves out this folder, along with the
    // tests anywhere.
    const sources = readdirSync(root, { recursive: true, encoding: 'utf8' }).filter(
      file => /\.(ts|vue)$/.test(file) && !/\.test\.ts$|^catalogues\b/.test(file),
    )
    const unknown = sources.flatMap(file => {
      const source = readFileSync(join(root, file), 'utf8').replace(comment, '')
      // The first group is the quote, which must also close the string; the second is the key.
      return Array.from(source.matchAll(literal), ([, , key = '']) => key)
        .filter(key => !resolves(key))
        .map(key => `src/${file}: ${key}`)
    })
    expect(unknown).toEqual([])
  })
})
