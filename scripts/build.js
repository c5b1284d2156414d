import { readFileSync } from 'node:fs';
import { build, checkNode, install } from './ready.js';

checkNode();
install();
// The second configuration only adds the settings of a release.
build('production,release');

const settings = readFileSync(new URL('../app/settings.release.ts', import.meta.url), 'utf8');
if (settings.includes('server.example'))
  console.warn('Nobody can sign in to this build: app/settings.release.ts still names the example server.');
