import { browsers } from './browser.js';
import { build, checkNode, install, run } from './ready.js';

checkNode();
// Comes first, so that a missing browser shows at once.
browsers();
install();
run('npx eslint .');
run('npx prettier --check .');
run('npx tsc -p tsconfig.node.json --noEmit');
build();
run('npx vitest run');
run('npx playwright test');
