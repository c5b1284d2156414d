import { expect, test } from 'vitest';
import { sharedPostState } from './shared-posts';

test.each([
  [0, '2026-05-07T23:59:59', 'Waiting for your confirmation'],
  ['0', '2026-05-08T00:00', 'Expired'],
  ['1', '2026-05-08T00:00', 'Shared to College Students'],
  [2, '2026-05-08T00:00', 'Denied by you'],
  [3, '2026-05-06T00:00', undefined],
])('a post of 2026-05-07 with code %s reads at %s: %s', (status, now, text) => {
  expect(sharedPostState(status, '2026-05-07', new Date(now))?.text).toBe(text);
});
