import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { createServer } from 'node:net';
import { checkNode, checkPort, endWithNpm, install } from './ready.js';

// Not the port of `npm start`: the service worker that it leaves in the browser would go on showing the built files.
const port = process.env.PORT || '8200';
const host = process.env.HOST || 'localhost';

checkNode();
endWithNpm();
await checkPort(port, host);
install();

const serverPort = await freePort();
const programs = [
  start(['tsx/dist/cli.mjs', 'watch', '--clear-screen=false', 'server/main.ts'], {
    HOST: 'localhost',
    PORT: serverPort,
    SHOWN_ADDRESS: `http://localhost:${port}`,
  }),
  start(['@angular/cli/bin/ng.js', 'serve', '--host', host, '--port', port], { SERVER_PORT: serverPort }),
];
for (const program of programs) program.once('exit', (code) => process.exit(code ?? 0));
process.once('exit', () => programs.forEach((program) => program.kill()));
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.once(signal, () => process.exit());

function start([program, ...options], environment) {
  const env = { ...process.env, ...environment };
  return spawn(process.execPath, [`node_modules/${program}`, ...options], { stdio: 'inherit', env });
}

/** A port for the local server, which the browser reaches through the other one. */
async function freePort() {
  const trial = createServer().listen(0, 'localhost');
  await once(trial, 'listening');
  const { port } = trial.address();
  trial.close();
  return String(port);
}
