import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, readdirSync, statSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:net';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { brotliCompressSync } from 'node:zlib';

// Old versions of Node.js have no `import.meta.dirname`, and must get as far as `checkNode`, which tells them so.
const root = join(dirname(fileURLToPath(import.meta.url)), '..');

/** Ends the script with one clear line. */
export function stop(reason) {
  console.error(reason);
  process.exit(1);
}

/** Runs a command in a shell, because on Windows npm and npx are scripts that only a shell can start. */
export function run(command, env = {}) {
  const { status } = spawnSync(command, {
    cwd: root,
    stdio: 'inherit',
    shell: true,
    env: { ...process.env, ...env },
  });
  if (status !== 0) process.exit(status ?? 1);
}

export function checkNode() {
  const [major, minor] = process.versions.node.split('.').map(Number);
  const fits = (major === 20 && minor >= 19) || (major === 22 && minor >= 12) || major >= 24;
  if (!fits) stop(`KeluApp needs Node.js 20.19, 22.12, or 24 and newer; this is ${process.versions.node}.`);
}

/** Checks a port before packages are installed and the app is built, so that nobody waits for these in vain. */
export function checkPort(port, host) {
  return new Promise((resolve) => {
    const trial = createServer();
    trial.once('error', ({ code, syscall, message }) => {
      if (code === 'EADDRINUSE') stop(`Port ${port} is taken. Set PORT to another one, such as 8300.`);
      // Some shells set HOST by themselves.
      if (syscall === 'getaddrinfo') stop(`The host ${host} can't be found. Set HOST to localhost.`);
      stop(`Port ${port} can't be used: ${message}`);
    });
    trial.listen(Number(port), host, () => trial.close(resolve));
  });
}

/** Ends this process when npm ends. The shell between the two passes no signals on, so the server would go on running. */
export function endWithNpm() {
  const shell = process.ppid;
  if (process.env.npm_command) setInterval(() => process.ppid === shell || process.exit(), 500);
}

/** Installs the packages unless they are those of the lock file. */
export function install() {
  const installed = packages('node_modules/.package-lock.json');
  const isReady = ([path, { integrity, optional }]) =>
    path in installed ? installed[path].integrity === integrity : optional;
  const { '': _, ...locked } = packages('package-lock.json');
  if (Object.entries(locked).every(isReady)) return;
  console.log('Installing packages …');
  run('npm ci --include=dev --no-audit --no-fund');
}

function packages(lockFile) {
  const path = join(root, lockFile);
  return existsSync(path) ? JSON.parse(readFileSync(path, 'utf8')).packages : {};
}

/** Builds the app unless its sources and configuration are those of the last build. */
export function build(configuration = 'production') {
  // Any other build empties the folder and deletes this file with it, so the next start builds again.
  const mark = join(root, 'dist', '.sources');
  const settings = ['angular.json', 'tsconfig.json', '.browserslistrc', 'package-lock.json'];
  const sources = ['app', 'api', 'assets', ...settings];
  const state = `${configuration} ${fingerprint(sources)}`;
  if (existsSync(mark) && readFileSync(mark, 'utf8') === state) return;
  console.log('Building the app …');
  // Fewer and larger files: the first view comes half a second earlier on a slow connection.
  run(`npx ng build --configuration ${configuration}`, { NG_BUILD_OPTIMIZE_CHUNKS: 'true' });
  compressFirstView();
  listFiles();
  writeFileSync(mark, state);
}

/** Compresses the files of the first view at build time, because the best compression is too slow for each request. */
function compressFirstView() {
  for (const name of readdirSync(join(root, 'dist'))) {
    const file = join(root, 'dist', name);
    if (/^(main|polyfills|styles)-/.test(name))
      writeFileSync(`${file}.br`, brotliCompressSync(readFileSync(file)));
  }
}

/** The pictures of the first slides and of the login page. They aren't cached, because nobody sees them offline. */
const onlineOnly = /^\/assets\/(blood|colleges\w*|events|services|m-commerce|img\/\d+)\.png$/;

/** Writes the list of files that the service worker caches: the address of each, with a hash of its content. */
function listFiles() {
  const list = {};
  for (const path of filesIn('dist')) {
    const address = path.slice('dist'.length).replace('/index.html', '/');
    if (!/^\/(assets\/.+|.+-.+\.(js|css))?$/.test(address) || onlineOnly.test(address)) continue;
    const hash = createHash('sha256').update(readFileSync(join(root, path)));
    list[address] = `sha256-${hash.digest('base64')}`;
  }
  writeFileSync(join(root, 'dist', 'files.json'), JSON.stringify(list));
}

function fingerprint(sources) {
  const hash = createHash('sha256');
  for (const path of sources.flatMap(filesIn)) {
    hash.update(`${path}\n`).update(readFileSync(join(root, path)));
  }
  return hash.digest('hex');
}

function filesIn(path) {
  if (!statSync(join(root, path)).isDirectory()) return [path];
  return readdirSync(join(root, path))
    .sort()
    .flatMap((name) => filesIn(`${path}/${name}`));
}
