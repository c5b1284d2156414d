import { spawnSync } from 'node:child_process';
import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';
import { stop } from './ready.js';

const wholes = [
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'Google Chrome.app/Contents/MacOS/Google Chrome',
  'Google/Chrome/Application/chrome.exe',
  'Microsoft/Edge/Application/msedge.exe',
];
const shells = ['chromium-headless-shell', 'chrome-headless-shell'];

/**
 * The paths of two browsers, as environment variables for the tests. CHROMIUM is the headless shell if there is one,
 * because it takes half the time. WHOLE_CHROMIUM is a full browser, for tests that the shell can't run. If possible,
 * missing browsers are installed first.
 */
export function browsers() {
  if (!process.env.CHROMIUM && process.getuid?.() === 0 && lookUp('apt-get')) {
    const missing = [wholes, shells].filter((names) => !find(names)).map(([name]) => name);
    if (missing.length) install(missing);
  }
  const whole = process.env.WHOLE_CHROMIUM || find(wholes);
  const CHROMIUM = process.env.CHROMIUM || find(shells) || whole;
  if (!CHROMIUM) stop('The browser tests need Chromium. Install it, or set CHROMIUM to its path.');
  return { CHROMIUM, WHOLE_CHROMIUM: whole || CHROMIUM };
}

function install(packages) {
  console.log('Installing Chromium …');
  const options = { stdio: 'inherit', env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } };
  spawnSync('apt-get', ['update'], options);
  // One by one: not every system has them all.
  for (const name of packages) {
    spawnSync('apt-get', ['install', '-y', '--no-install-recommends', name], options);
  }
}

function find(names) {
  return names.map(lookUp).find(Boolean);
}

function lookUp(name) {
  const { PATH = '', ProgramFiles, 'ProgramFiles(x86)': olderPrograms, LOCALAPPDATA } = process.env;
  // macOS and Windows have their programs in folders of their own.
  return [...PATH.split(delimiter), '/Applications', ProgramFiles, olderPrograms, LOCALAPPDATA]
    .filter(Boolean)
    .map((folder) => join(folder, name))
    .find((path) => {
      try {
        accessSync(path, constants.X_OK);
        return true;
      } catch {
        return false;
      }
    });
}
