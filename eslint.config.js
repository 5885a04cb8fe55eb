/*
 * Sets the lint rules, above all which folders of src/ may import from which. forbid builds the
 * import rule from a set of patterns, and the layers are turned into one entry each. Where several
 * entries match a file, the later one replaces the options of a rule instead of adding to them.
 * The order of the list therefore matters: general rules, then layers, then exceptions.
 */
import angular from 'angular-eslint';
import { readdirSync } from 'node:fs';
import tseslint from 'typescript-eslint';

/** The folders of `src/` from the ground up: none imports from one that stands after it. */
const layers = ['kit', 'pipes', 'platform', 'providers', 'navigation', 'widgets', 'components', 'pages'];

const plugins = { group: ['@capacitor/*'], message: 'Only src/platform/ uses the plugins of the phone.' };
const features = {
  group: ['@/pages/*'],
  message: 'What a second feature needs moves to the shared folders.',
};
/**
 * The page folders are read from disk on each run, so a new one is covered without a change here.
 */
const folders = [...layers, 'app', ...readdirSync('src/pages')];
/**
 * Catches '../../kit/x', which climbs up and enters a listed folder, but not './x' beside the
 * file.
 */
const detours = {
  regex: `^(\\.\\./)+(${folders.join('|')})/`,
  message: 'Import from other folders by "@/".',
};
/**
 * Adds the detours by itself, as a later rule would otherwise drop them. Any other pattern has to
 * be passed again in each call.
 */
const forbid = (...patterns) => ({
  'no-restricted-imports': ['error', { patterns: [detours, ...patterns] }],
});

/**
 * A layer may not import from those after it. For platform, at level 2, slice(3) forbids providers
 * to pages, and app is added; for pages only app is left. The layer entries repeat the plugin
 * pattern except for platform, which is how that folder alone gets to use the plugins. The files
 * that name every page come after the layers, or the layers would switch the rule on again.
 */
export default tseslint.config(
  { ignores: ['dist', 'gallery', '.angular', 'test-results', 'ios', 'android'] },
  {
    files: ['**/*.ts'],
    extends: [...tseslint.configs.strict, ...tseslint.configs.stylistic],
    languageOptions: {
      parserOptions: { project: ['tsconfig.app.json', 'tsconfig.spec.json', 'server/tsconfig.json'] },
    },
    rules: {
      '@typescript-eslint/no-extraneous-class': 'off',
      '@typescript-eslint/no-floating-promises': 'error',
      // The framework's hooks may take their time: nobody waits for them.
      '@typescript-eslint/no-misused-promises': ['error', { checksVoidReturn: { inheritedMethods: false } }],
      '@typescript-eslint/no-unnecessary-condition': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { varsIgnorePattern: '^_' }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [...angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: {
      ...forbid(plugins, features),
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
  ...layers.map((layer, level) => ({
    files: [`src/${layer}/**/*.ts`],
    rules: forbid(...(layer === 'platform' ? [] : [plugins]), ...(layer === 'pages' ? [features] : []), {
      group: [...layers.slice(level + 1), 'app'].map((above) => `@/${above}/*`),
      message: `${layer}/ imports nothing from the folders that build on it.`,
    }),
  })),
  {
    // These two name every page.
    files: ['src/navigation/pages.ts', 'src/main.ts'],
    rules: { 'no-restricted-imports': 'off' },
  },
  {
    // No address leads to these.
    files: ['src/components/{date-wheel,photo-gallery}/*.ts', 'src/pages/**/verify-modal/*.ts'],
    rules: { 'no-restricted-syntax': 'off' },
  },
  {
    files: ['src/**/*.html'],
    extends: [...angular.configs.templateRecommended],
  },
);
