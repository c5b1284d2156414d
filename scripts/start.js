/*
 * Checks Node.js and the port, installs and builds as needed, then runs the server in this
 * process.
 */
import { build, checkNode, checkPort, endWithNpm, install } from './ready.js';

const port = process.env.PORT || '8100';

checkNode();
endWithNpm();
await checkPort(port, process.env.HOST || 'localhost');
install();
build();
process.env.PORT = port;
const { register } = await import('tsx/esm/api');
register();
await import('../server/main.ts');
