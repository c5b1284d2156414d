/*
 * Makes packages and build ready, then runs the measurements.
 */
import { browsers } from './browser.js';
import { build, checkNode, install, run } from './ready.js';

checkNode();
install();
build();
run('node --import tsx scripts/bench.ts', browsers());
