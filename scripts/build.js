import { build, checkNode, install } from './ready.js';

checkNode();
install();
build();
