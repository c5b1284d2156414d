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

/** Packages come first, then files of the tree: those farthest up, and last the folder's own. */
const importOrder = {
  meta: { type: 'layout', fixable: 'code' },
  create: ({ sourceCode, report }) => ({
    Program({ body }) {
      const height = (path) => (path.startsWith('.') ? path.split('../').length : Infinity);
      // What is imported for its effects may have to stand where it stands.
      const imports = body.filter(
        ({ type, specifiers }) => type === 'ImportDeclaration' && specifiers.length,
      );
      const sorted = imports.toSorted(
        ({ source: { value: one } }, { source: { value: other } }) =>
          height(other) - height(one) || (one < other ? -1 : 1),
      );
      const astray = imports.find((line, index) => line !== sorted[index]);
      if (!astray) return;
      report({
        node: astray,
        message: 'Imports stand in order: `eslint --fix` sorts them.',
        fix: (fixer) =>
          imports.map((line, index) => fixer.replaceText(line, sourceCode.getText(sorted[index]))),
      });
    },
  }),
};

export default defineConfig([
  globalIgnores(['dist/', '.angular/', 'assets/', 'test-results/', 'playwright-report/']),
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.recommended, tseslint.configs.stylistic, angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    plugins: { own: { rules: { 'import-order': importOrder } } },
    rules: {
      'own/import-order': 'error',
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
