/*
 * Starts the app on a port that is already in use, and checks what it prints and how it ends.
 */
import { spawnSync } from 'node:child_process';
import { type AddressInfo, createServer } from 'node:net';
import { expect, test } from 'vitest';

test('a taken port is told in one line', async () => {
  const other = createServer();
  await new Promise<void>((resolve) => other.listen(0, 'localhost', resolve));
  const { port } = other.address() as AddressInfo;
  // Blocks this process, but the port stays taken meanwhile.
  const result = spawnSync(process.execPath, ['scripts/start.js'], {
    env: { ...process.env, PORT: String(port) },
    encoding: 'utf8',
  });
  other.close();
  expect(result.stdout + result.stderr).toBe(
    `Port ${port} is taken. Set PORT to another one, such as 8300.\n`,
  );
  expect(result.status).toBe(1);
});
