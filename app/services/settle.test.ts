/*
 * Sends one order twice through `settle`, first offline, then online, and counts the posts: after
 * 10 minutes `look` finds the first, after a day, past the one-hour memory, it is posted again.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { settle } from './settle';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const minute = 60_000;

it.each([
  ['is looked for before it is sent again', 10 * minute, 1],
  ['is another one on the next day', 24 * 60 * minute, 2],
])('an order that got no answer %s', async (_, later, orders) => {
  let online = false;
  let arrived = 0;
  const answer = <Reply>(reply: Reply) =>
    online ? Promise.resolve(reply) : Promise.reject(new Error('Offline'));
  const order = () =>
    settle({
      once: { items: '3', orders },
      // The count rises before `answer` rejects, so the offline order has arrived and only its
      // reply is lost.
      post: () => answer({ success: ++arrived }),
      look: () => answer(true),
    });
  expect(await order()).toEqual({ reply: undefined, standing: undefined });

  vi.advanceTimersByTime(later);
  online = true;
  expect(await order()).toMatchObject({ standing: true });
  expect(arrived).toBe(orders);
});
