/*
 * Checks the day tiles, the time sent with a search, and the part of a list that a collapsed strip
 * shows.
 */
import { expect, test } from 'vitest';
import { daytime, getdate } from './days';
import { stripWindow } from './strip-window';

test('the map offers ninety days from today on, also across the end of the year', () => {
  // Month 11 is December. The date is local and the keys are midnight UTC of that same date, so
  // this holds in every time zone.
  const days = getdate(new Date(2021, 11, 30, 23, 59));
  expect(days).toHaveLength(90);
  expect(days.slice(0, 3)).toEqual([
    { key: '2021-12-30T00:00:00.000Z', day: '30', label: 'Thu,Dec' },
    { key: '2021-12-31T00:00:00.000Z', day: '31', label: 'Fri,Dec' },
    { key: '2022-01-01T00:00:00.000Z', day: '01', label: 'Sat,Jan' },
  ]);
  expect(days[89].key).toBe('2022-03-29T00:00:00.000Z');
});

test('only a search for today says what time it is', () => {
  const now = new Date('2021-05-07T09:05:00Z');
  // In time zones half an hour off UTC, 09:05 UTC reads as :35.
  expect(daytime('2021-05-07T00:00:00.000Z', now)).toMatch(/^\d\d:05$|^\d\d:35$/);
  expect(daytime('2021-05-08T00:00:00.000Z', now)).toBe('');
  expect(daytime('', now)).toBe('');
});

test('the collapsed strip is as full as the list allows', () => {
  const types = [...'abcdefghij'].map((key) => ({ key }));
  const shown = (list: typeof types, chosen?: string) =>
    stripWindow(list, chosen, 4)
      .map(({ key }) => key)
      .join('');
  expect(shown(types)).toBe('abcd');
  expect(shown(types, 'c')).toBe('cdef');
  // Nothing follows 'j', so the window moves back to stay full.
  expect(shown(types, 'j')).toBe('ghij');
  expect(shown(types.slice(0, 3), 'c')).toBe('abc');
});
