/*
 * Lints the whole project and keeps the layers of `src` apart. `forbid` makes a ban on import
 * paths, and `layer` turns bans into a configuration for one folder. The selectors catch patterns
 * in code and templates that import rules do not see. Everything meets in the exported list, where
 * order counts: for the same file and rule, a later entry replaces the options of an earlier one.
 */
import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

/**
 * Matched against the path as the import writes it, not the file it leads to.
 * `../router/navigation` passes, while `../router/index` and `../views/Inbox.vue` count as
 * screens.
 */
const screens = '/(views|components)/|/router(?!/navigation$)'
const forbid = (regex, message) => ({ regex, message, allowTypeImports: true })

/** Packages that only one place may import. */
const confined = {
  axios: forbid('^axios', 'Only src/api talks to the service: add a method to a repository.'),
  plugIns: forbid('capacitor|^@cap(go|awesome)/', 'A phone plug-in needs an adapter in src/platform.'),
  overlays: {
    regex: '^@ionic/|/overlays/controllers$',
    importNamePattern: 'Controller$',
    message: 'Open overlays through the dialogs, modals and picker of src/utils/overlays.',
  },
}

/**
 * What the given files may not import, and what to do instead. Types may come from anywhere. Of two layers that
 * name the same file only the later one counts.
 */
const layer = (files, patterns, ownPackage) => ({
  files: [`src/${files}`],
  ignores: ['**/*.test.ts', 'src/test/**'],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      { patterns: [...patterns, ...Object.values(confined).filter(rule => rule !== ownPackage)] },
    ],
  },
})

const asksService = forbid('/api/', 'A screen asks a service.')
const knowsNoScreen = forbid(
  screens,
  'Only the router and other screens know a screen. Navigate through router/navigation.',
)
const isGround = forbid(
  `/(api|services|utils/(ui|overlays))/|${screens}`,
  'Let the caller hand over what is needed: everything else is built on this folder.',
)

/**
 * Reports `() => void (open = true)` but not `void save()`, whose operand is a call.
 */
const assignmentAsValue = {
  selector: "UnaryExpression[operator='void'] > :matches(AssignmentExpression, UpdateExpression)",
  message: 'Write the assignment as a statement, in braces.',
}
/**
 * Reports `watch(record.value, …)`; `watch(record, …)` and `watch(() => record.value.id, …)` pass.
 */
const wholeRecordWatched = {
  selector: 'CallExpression[callee.name=watch] > MemberExpression:first-child[property.name=value]',
  message: 'This also runs at every change inside the record: watch the ref itself, or a getter.',
}
/**
 * Outside any function, `t` and `tc` run once, when the module loads. `const title = t('x')` is
 * reported there, `const title = () => t('x')` is not.
 */
const textOfTheStart = {
  selector: 'CallExpression[callee.name=/^tc?$/]:not(:function *)',
  message: 'This text would stay in the language of the start: ask for it where it is shown.',
}
const screenImportedLazily = {
  selector: 'ImportExpression > Literal[value=/\\u002Fviews\\u002F/]',
  message: 'Only the router and other screens know a screen, also one that is fetched later.',
}
/**
 * Has to be spread into each `no-restricted-syntax` for scripts below, since options are replaced
 * and not merged. A file like `src/services/a.ts` matches three such entries, and only the last,
 * with all four selectors, applies to it.
 */
const everywhere = [assignmentAsValue, wholeRecordWatched]
/**
 * What counts as a name: visible text, an expression in braces, a slot the caller fills, or an
 * `aria-label`, fixed or bound. In the selector below the list turns into text joined by commas,
 * which `:has` reads as alternatives.
 */
const names = [
  'VText[value=/\\S/]',
  'VElement > VExpressionContainer',
  'VElement[name=slot]',
  'VAttribute[key.name=aria-label]',
  'VAttribute[key.argument.name=aria-label]',
]
const buttonWithoutName = {
  selector: `VElement[rawName=/^(button|Ion(Fab|Tab)?Button)$/]:not(:has(${names}))`,
  message: 'A screen reader finds no name for this button: give it an aria-label.',
}

export default ts.config(
  { ignores: ['dist/', '.build/', 'android/', 'ios/', 'test-results/'] },
  ts.configs.recommended,
  vue.configs['flat/essential'],
  {
    files: ['**/*.vue'],
    languageOptions: { parserOptions: { parser: ts.parser } },
  },
  {
    rules: {
      'no-undef': 'off',
      'no-console': 'error',
      'no-restricted-syntax': ['error', ...everywhere],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'vue/no-setup-props-reactivity-loss': 'error',
      'vue/no-v-html': 'error',
      'vue/no-restricted-syntax': ['error', buttonWithoutName],
      'vue/component-api-style': ['error', ['script-setup']],
      'vue/multi-word-component-names': 'off',
      // Ionic puts its web components' named slots on children.
      'vue/no-deprecated-slot-attribute': 'off',
      '@typescript-eslint/consistent-type-imports': 'error',
    },
  },
  { files: ['scripts/**', 'demo/**', 'e2e/**'], rules: { 'no-console': 'off' } },
  {
    files: ['src/**/*.ts'],
    ignores: ['**/*.test.ts'],
    rules: { 'no-restricted-syntax': ['error', ...everywhere, textOfTheStart] },
  },
  {
    files: ['src/!(views|router)/**/*.ts'],
    ignores: ['**/*.test.ts'],
    rules: { 'no-restricted-syntax': ['error', ...everywhere, textOfTheStart, screenImportedLazily] },
  },
  {
    files: ['src/components/**/*.vue'],
    rules: { 'no-restricted-syntax': ['error', ...everywhere, screenImportedLazily] },
  },
  {
    files: ['src/**', 'demo/**/*.ts', 'e2e/**'],
    languageOptions: { parserOptions: { projectService: true, extraFileExtensions: ['.vue'] } },
    rules: {
      '@typescript-eslint/no-floating-promises': 'error',
      // A forgotten await in a condition, which is then always true.
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: false }],
    },
  },
  layer('**', []),
  layer('{views,router}/**', [asksService]),
  layer('components/**', [
    asksService,
    forbid('/views/', 'A component knows no screen: take it as a prop or slot.'),
  ]),
  layer('utils/ui/**', [knowsNoScreen]),
  layer('{services,plugins,utils/overlays}/**', [
    knowsNoScreen,
    forbid('/utils/ui/', 'Throw, and let the screen tell of it: its error alerts and loaders ask services.'),
  ]),
  layer('utils/overlays/controllers.ts', [], confined.overlays),
  layer(
    'api/**',
    [
      forbid(
        `/(services|utils/(ui|overlays))/|${screens}`,
        'Take what the request needs as a parameter: services call the API.',
      ),
    ],
    confined.axios,
  ),
  layer('{store,settings}/**', [isGround]),
  layer('platform/**', [isGround], confined.plugIns),
  layer('utils/{*.ts,!(ui|overlays)/**}', [
    forbid(
      `/(api|services|store|ui|overlays)/|${screens}`,
      'This is a pure helper: what needs more belongs in utils/ui.',
    ),
  ]),
)
