/*
 * Starts the server through npm as a child process, reads its address from the output and checks
 * that a signal to npm alone stops the server too.
 */
import { expect, test } from '@playwright/test';
import { spawn } from 'node:child_process';
import { once } from 'node:events';

test('the local server ends with npm, however that is ended', async () => {
  test.skip(process.platform === 'win32', 'Windows passes no signals on');
  const npm = spawn('npm', ['start'], { env: { ...process.env, PORT: '0' } });
  let told = '';
  for (const output of [npm.stdout, npm.stderr]) output.on('data', (text) => (told += text));
  const runs = /runs at (\S+)/;
  await expect.poll(() => told).toMatch(runs);
  const [, address] = runs.exec(told)!;
  expect((await fetch(address)).status).toBe(200);
  npm.kill();
  await once(npm, 'exit');
  // The port may close shortly after npm exits, hence the retries.
  await expect(() => expect(fetch(address)).rejects.toThrow()).toPass();
});
