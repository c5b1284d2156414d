import { build, checkNode, install } from './ready.js';

checkNode();
install();
// The second configuration only adds the settings of a release.
build('production,release');
