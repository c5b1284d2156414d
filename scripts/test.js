import { browsers } from './browser.js';
import { build, checkNode, install, run } from './ready.js';

checkNode();
// Before anything else: who lacks a browser hears of it at once.
browsers();
install();
run('npx eslint .');
run('npx prettier --check .');
run('npx tsc -p tsconfig.node.json --noEmit');
build();
run('npx vitest run');
run('npx playwright test');
