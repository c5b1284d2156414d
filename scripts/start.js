import { createServer } from 'node:net';
import { build, checkNode, install, run, stop } from './ready.js';

const port = process.env.PORT || '8100';

checkNode();
await checkPort();
install();
build();
run(process.execPath, ['--import', 'tsx', 'server/main.ts'], { env: { ...process.env, PORT: port } });

/** Before the packages and the build: nobody should wait for them to hear that the port is taken. */
function checkPort() {
  return new Promise((resolve) => {
    const trial = createServer();
    trial.once('error', ({ code, message }) =>
      stop(
        code === 'EADDRINUSE'
          ? `Port ${port} is taken. Choose another one: PORT=8200 npm start`
          : `Port ${port} can't be used: ${message}`,
      ),
    );
    trial.listen(Number(port), process.env.HOST || 'localhost', () => trial.close(resolve));
  });
}
