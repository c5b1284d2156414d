import { spawn, spawnSync } from 'node:child_process';
import { once } from 'node:events';
import { type AddressInfo, type Server, createServer } from 'node:net';
import { expect, test, vi } from 'vitest';

/** Takes a port that nobody else has. */
async function takePort(): Promise<{ port: string; server: Server }> {
  const server = createServer().listen(0);
  await once(server, 'listening');
  return { port: String((server.address() as AddressInfo).port), server };
}

test('a taken port is told in one line', async () => {
  const { port, server } = await takePort();
  const result = spawnSync(process.execPath, ['scripts/start.js'], {
    env: { ...process.env, PORT: port },
    encoding: 'utf8',
  });
  server.close();
  expect(result.stdout + result.stderr).toBe(
    `Port ${port} is taken. Choose another one: PORT=8200 npm start\n`,
  );
  expect(result.status).toBe(1);
});

test('the server ends with npm, however that is ended', { timeout: 90_000 }, async () => {
  const { port, server } = await takePort();
  server.close();
  const npm = spawn('npm', ['start'], { env: { ...process.env, PORT: port } });
  const answers = () =>
    fetch(`http://localhost:${port}`).then(
      () => true,
      () => false,
    );
  await vi.waitUntil(answers, { timeout: 60_000, interval: 100 });
  npm.kill('SIGTERM');
  await once(npm, 'exit');
  await vi.waitUntil(async () => !(await answers()), { timeout: 20_000, interval: 100 });
});
