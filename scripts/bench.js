import { browsers } from './browser.js';
import { build, checkNode, install, run } from './ready.js';

checkNode();
install();
build();
run(process.execPath, ['--import', 'tsx', 'scripts/bench.ts'], {
  env: { ...process.env, ...browsers() },
});
