import { browsers } from './browser.js';
import { build, checkNode, install, run } from './ready.js';

checkNode();
// Comes first, so that a missing browser shows at once.
browsers();
install();
run('npm run lint');
run('npm run types');
build();
run('npm run functions');
run('npm run browser');
