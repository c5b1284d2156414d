import { createServer } from 'node:net';
import { build, checkNode, install, stop } from './ready.js';

const port = process.env.PORT || '8100';
const host = process.env.HOST || 'localhost';
const shell = process.ppid;

checkNode();
await checkPort();
install();
build();
// Between npm and this process stands a shell that passes nothing on: who ends npm means the server.
if (process.env.npm_command) setInterval(() => process.ppid === shell || process.exit(), 500);
process.env.PORT = port;
const { register } = await import('tsx/esm/api');
register();
await import('../server/main.ts');

/** Before the packages and the build: nobody should wait for them to hear that the port is taken. */
function checkPort() {
  return new Promise((resolve) => {
    const trial = createServer();
    trial.once('error', ({ code, syscall, message }) => {
      if (code === 'EADDRINUSE') stop(`Port ${port} is taken. Set PORT to another one, such as 8200.`);
      // Some shells set HOST by themselves.
      if (syscall === 'getaddrinfo') stop(`The host ${host} can't be found. Set HOST to localhost.`);
      stop(`Port ${port} can't be used: ${message}`);
    });
    trial.listen(Number(port), host, () => trial.close(resolve));
  });
}
