/*
 * Checks with two prepared replies how `PickList` retries and merges rows.
 */
import { expect, test } from 'vitest';
import { PickList } from './pick-list';

test('a list that failed is asked for again, and what the user added meanwhile stays', async () => {
  const answers = [() => Promise.reject(new Error('offline')), () => Promise.resolve(['Chennai'])];
  const list = new PickList(() => answers.shift()!());
  await list.load();
  expect(list.rows()).toBeUndefined();
  expect(list.note).toBe('This could not be loaded.');

  list.add('Salem');
  expect(list.rows()).toEqual(['Salem']);
  // Both calls must share one request: a second would find `answers` empty and throw.
  await Promise.all([list.load(), list.load()]);
  expect(list.rows()).toEqual(['Chennai', 'Salem']);
  // Rows are loaded now, so this asks nothing.
  await list.load();
  expect(answers).toEqual([]);
});
