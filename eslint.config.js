import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

const screens = '/(views|components)/|/router(?!/navigation$)'

/** What the files of a folder may not import, and what to do instead. Types may come from anywhere. */
const layer = (folder, regex, message) => ({
  files: [`src/${folder}/**`],
  ignores: ['**/*.test.ts'],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      { patterns: [{ regex, message, allowTypeImports: true }] },
    ],
  },
})

const wholeRecordWatched = {
  selector: 'CallExpression[callee.name=watch] > MemberExpression:first-child[property.name=value]',
  message: 'This also runs at every change inside the record: watch the ref itself, or a getter.',
}
const textOfTheStart = {
  selector: 'CallExpression[callee.name=/^tc?$/]:not(:function *)',
  message: 'This text would stay in the language of the start: ask for it where it is shown.',
}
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
      'no-restricted-syntax': ['error', wholeRecordWatched],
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
    rules: { 'no-restricted-syntax': ['error', wholeRecordWatched, textOfTheStart] },
  },
  layer('{views,components}', '/api/', 'A screen asks a service.'),
  layer(
    '{services,utils,plugins}',
    screens,
    'Only the router and other screens know a screen. Navigate through router/navigation.',
  ),
  layer('api', `/services/|${screens}`, 'Take what the request needs as a parameter: services call the API.'),
  layer(
    '{store,platform,settings}',
    `/(api|services)/|${screens}`,
    'Let the caller hand over what is needed: everything else is built on this folder.',
  ),
)
