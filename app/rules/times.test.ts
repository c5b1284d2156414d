/*
 * Checks the times that a form offers and refuses, above all around midnight, where an end would
 * fall on the next day.
 */
import { expect, test } from 'vitest';
import { earliestEnd, endFault, nextQuarter, usualEnd } from './times';

test('an event lasts a quarter of an hour at least, mostly an hour', () => {
  expect(['', '09:45', '23:45'].map(earliestEnd)).toEqual(['', '10:00', '00:00']);
  expect(['', '09:45', '23:15'].map(usualEnd)).toEqual(['', '10:45', '23:45']);
  expect(endFault('10:00', '10:15')).toBe('');
  expect(endFault('10:00', '')).toBe('');
  expect(endFault('10:00', '10:00')).toBe("Start Time and End Time can't be same!!");
  expect(endFault('23:45', '00:00')).toBe("Start Time can't be greater than End Time !!");
});

test.each([
  ['00:00', '00:00'],
  ['09:01', '09:15'],
  ['09:45', '09:45'],
  ['23:50', '23:30'],
])('at %s the next quarter of an hour begins at %s', (now, next) => {
  // 23:50 rounds up to 24:00, which is the next day, so the latest start is given instead.
  expect(nextQuarter(new Date(`2021-05-07T${now}`))).toBe(next);
});
