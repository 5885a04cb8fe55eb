import angular from 'angular-eslint';
import tseslint from 'typescript-eslint';

export default tseslint.config(
  { ignores: ['dist', '.angular', 'test-results', 'ios', 'android'] },
  {
    files: ['**/*.ts'],
    extends: [...tseslint.configs.strict, ...tseslint.configs.stylistic],
    rules: {
      '@typescript-eslint/no-extraneous-class': 'off',
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [...angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: {
      'no-restricted-imports': [
        'error',
        {
          patterns: [
            { group: ['@/pages/*'], message: 'What a second feature needs moves to the shared folders.' },
            { group: ['@capacitor/*'], message: 'The phone is asked through src/platform.' },
          ],
        },
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector:
            'ClassDeclaration:has(Decorator Property[key.name="selector"] > Literal[value=/^page-/]) CallExpression[callee.object.name="input"][callee.property.name="required"]',
          message:
            'An address opens a page without parameters: give the input a default. Callers must pass it all the same.',
        },
      ],
      // Selectors keep the names the pages are known by, and shared parts sit on Ionic's own elements.
      '@angular-eslint/component-selector': 'off',
      '@angular-eslint/directive-selector': 'off',
      '@angular-eslint/component-class-suffix': 'off',
    },
  },
  {
    files: ['src/app/pages.ts', 'src/main.ts', 'src/platform/**'],
    rules: { 'no-restricted-imports': 'off' },
  },
  {
    // No address leads to these two.
    files: ['src/components/{date-wheel,photo-gallery}/*.ts'],
    rules: { 'no-restricted-syntax': 'off' },
  },
  {
    files: ['src/**/*.html'],
    extends: [...angular.configs.templateRecommended],
  },
);
