import { build, checkNode, install, run } from './ready.js';

checkNode();
install();
build();
run(process.execPath, ['--import', 'tsx', 'server/main.ts']);
