import angular from 'angular-eslint';
import { defineConfig, globalIgnores } from 'eslint/config';
import { readdirSync } from 'node:fs';
import tseslint from 'typescript-eslint';

/** The floors of the app, from the ground up; the pages stand on top. */
const floors = ['rules', 'phone', 'services', 'shared'];

/** A floor may use what lies below it, and knows nothing of what stands above. */
function lookDown(floor, level) {
  const below = ['api', 'settings', ...floors.slice(0, level + 1), ...readdirSync(`app/${floor}`)];
  const regex = `^(\\.\\./)+(?!(${below.join('|')})\\b)\\w`;
  return {
    files: [`app/${floor}/**/*.ts`],
    rules: { 'no-restricted-imports': ['error', { patterns: [{ regex, message: 'This stands above.' }] }] },
  };
}

export default defineConfig([
  globalIgnores(['dist/', '.angular/', '.cache/', 'assets/', 'test-results/', 'playwright-report/']),
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.recommended, tseslint.configs.stylistic, angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: {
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
  ...floors.map(lookDown),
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
