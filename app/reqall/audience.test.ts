/*
 * Tests how found colleges become a list of listeners with a number and a selection, how that list
 * adapts to new criteria, and how a venue becomes text.
 */
import { expect, test } from 'vitest';
import type { FoundColleges } from '../services/pages';
import { listeners, narrowed, reached, venueText } from './audience';

/**
 * Ids and counts come as text in some entries and as numbers in others, so the tests cover both.
 */
const found = {
  mapdata: [
    { clgid: '7', clgnm: 'Marina', COUNT: '40' },
    { clgid: 8, clgnm: 'Kaveri', COUNT: 25 },
    { clgid: '9', clgnm: 'Vaigai', COUNT: '10' },
  ],
} as unknown as FoundColleges;

test('a change of criteria leaves the colleges that still fit, with their new numbers', () => {
  const all = listeners(found);
  expect(reached(all)).toBe(75);
  all[1].selected = false;
  // Without Kaveri's 25, 40 and 10 remain.
  expect(reached(all)).toBe(50);
  // The result follows the order of the new numbers. Vaigai drops out because it has none, and id
  // 77 because it was not in the list.
  const rest = narrowed(all, [
    { clgid: '8', count: '12' },
    { clgid: '7', count: 30 },
    { clgid: '77', count: 5 },
  ]);
  expect(rest.map(({ clgnm, count, selected }) => [clgnm, count, selected])).toEqual([
    ['Kaveri', 12, false],
    ['Marina', 30, true],
  ]);
  expect(reached(rest)).toBe(30);
  rest[1].selected = false;
  // Marina was deselected in rest, yet counts as deselected when narrowed from all: both lists
  // must share their entries.
  expect(reached(narrowed(all, [{ clgid: 7, count: '40' }]))).toBe(0);
  expect(narrowed(all, [])).toEqual([]);
});

test('the one college of a marker comes with its number', () => {
  // Here mapdata is a single object, and COUNT stands beside it with a trailing blank.
  const one = { mapdata: { clgid: '7', clgnm: 'Marina' }, COUNT: '40 ' } as unknown as FoundColleges;
  expect(listeners(one)).toEqual([{ clgid: '7', clgnm: 'Marina', count: 40, selected: true }]);
});

test('a venue is one line without its empty parts', () => {
  const nowhere = {
    vntsbthrghfr: '',
    vntthrghfr: '',
    vntsbLclty: '',
    vntlclty: '',
    vntsbAdmnstrtvr: '',
    vntadmnstrtvr: '',
    vntpstlCd: '',
    vntctryNm: '',
  };
  // An empty venue gives no text at all, not a lone full stop.
  expect(venueText(nowhere)).toBe('');
  const known = { vntsbthrghfr: '12', vntsbLclty: 'North Block', vntlclty: 'Riverton', vntctryNm: 'India' };
  expect(venueText({ ...nowhere, ...known })).toBe('12,North Block,Riverton,India.');
});
