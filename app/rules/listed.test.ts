/*
 * Checks which nulls withoutGaps removes from a reply and which it must keep.
 */
import { expect, test } from 'vitest';
import { withoutGaps } from './listed';

test('a reply loses what is null in it, but each part of a pair keeps its place', () => {
  expect(withoutGaps({ rows: [null, { id: 1 }, null], empty: [], shop: null, name: '', count: 0 })).toEqual({
    rows: [{ id: 1 }],
    empty: [],
    name: '',
    count: 0,
  });
  // The outer list contains a list, so its null stays; the inner one doesn't, so its null goes.
  expect(withoutGaps({ shop: [null, [null, { id: 1 }]] })).toEqual({ shop: [null, [{ id: 1 }]] });
});
