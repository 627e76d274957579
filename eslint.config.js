import vue from 'eslint-plugin-vue'
import ts from 'typescript-eslint'

const restricted = (group, message) => ({ group, allowTypeImports: true, message })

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
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'vue/no-setup-props-reactivity-loss': 'error',
      'vue/no-v-html': 'error',
      'vue/component-api-style': ['error', ['script-setup']],
      'vue/multi-word-component-names': 'off',
      // Ionic puts its web components' named slots on children.
      'vue/no-deprecated-slot-attribute': 'off',
      '@typescript-eslint/consistent-type-imports': 'error',
    },
  },
  { files: ['scripts/**', 'demo/**', 'e2e/**'], rules: { 'no-console': 'off' } },
  {
    files: ['src/{views,components}/**'],
    ignores: ['**/*.test.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        { patterns: [restricted(['**/api/**'], 'A screen asks a service.')] },
      ],
    },
  },
  {
    files: ['src/{services,store,api,utils,plugins,platform,settings}/**'],
    ignores: ['**/*.test.ts'],
    rules: {
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          patterns: [
            restricted(
              ['**/views/**', '**/router/*', '!**/router/navigation'],
              'Navigate through router/navigation.',
            ),
          ],
        },
      ],
    },
  },
)
