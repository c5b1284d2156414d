import angular from 'angular-eslint';
import { defineConfig, globalIgnores } from 'eslint/config';
import { importX } from 'eslint-plugin-import-x';
import tseslint from 'typescript-eslint';

/** The layers of the app, from the bottom up. The pages are above them all. */
const layers = ['rules', 'phone', 'services', 'shared'];

/** Files in `target` must not import anything in `from`. */
const zones = [
  { target: '{api,app}/**/!(*.test).ts', from: 'server', message: 'Only tests may use the local server.' },
  ...layers.map((layer, level) => ({
    target: `app/${layer}`,
    from: 'app',
    except: ['settings.ts', ...layers.slice(0, level + 1)],
    message: 'Layers import only from those below them.',
  })),
];

export default defineConfig([
  globalIgnores(['dist/', '.angular/', 'assets/', 'test-results/', 'playwright-report/']),
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.recommended, tseslint.configs.stylistic, angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    plugins: { 'import-x': importX },
    // Without the extension, the import rules don't find the app's files, and report nothing.
    settings: { 'import-x/resolver': { node: { extensions: ['.ts'] } } },
    rules: {
      'import-x/no-restricted-paths': ['error', { zones }],
      // Packages come first, then files from folders farther up, and last the folder's own.
      'import-x/order': [
        'error',
        { groups: [['builtin', 'external'], 'parent', 'sibling'], alphabetize: { order: 'asc' } },
      ],
      // Ionic pages are built for zone.js and keep plain records that callbacks change.
      '@angular-eslint/prefer-on-push-component-change-detection': 'off',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      eqeqeq: ['error', 'always'],
      // The index of this package would draw every component that any page uses into the first view.
      '@typescript-eslint/no-restricted-imports': [
        'error',
        {
          paths: [
            {
              name: '@ionic/angular',
              message: "Import from '@ionic/angular/ion-button' and the like.",
              allowTypeImports: true,
            },
          ],
        },
      ],
    },
  },
  {
    files: ['**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'Element[name="ion-icon"]:not(:has(> TextAttribute[name="aria-hidden"]))',
          message: 'Icons are ornaments: aria-hidden="true". What they stand for has a name of its own.',
        },
      ],
    },
  },
]);
