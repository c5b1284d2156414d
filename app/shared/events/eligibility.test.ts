/*
 * Pins down who may take part in an event or donate blood, mostly by tables of values on both
 * sides of a limit. The functions under test get everything as arguments, including the present
 * time, so the cases share no state and can run in any order.
 */
import { expect, test } from 'vitest';
import type { Digit } from '../../../api/common';
import { ageOn } from '../../rules/dates';
import { admits, admitsAge, canDonate, gendersOf, occuparry, wantedGroups } from './eligibility';

// The times carry no zone and count as local, so the age rises at local midnight. Somebody born on
// 29 February turns a year older on 1 March in a common year.
test.each([
  ['2003-05-07', '2021-05-06T23:59', 17],
  ['2003-05-07', '2021-05-07T00:00', 18],
  ['2003-12-31', '2021-01-01T10:00', 17],
  ['2004-02-29', '2022-02-28T10:00', 17],
  ['2004-02-29', '2022-03-01T10:00', 18],
  ['', '2021-05-07T00:00', NaN],
])('somebody born on "%s" is, on %s, %d', (birth, now, age) => {
  // `toBe` treats NaN as equal to itself, so the row without a birthday works, too.
  expect(ageOn(new Date(now), birth)).toBe(age);
});

// The last column lists which of the six probed ages pass. NaN, an unknown age, passes only where
// there are no limits, since each comparison with it is false.
test.each<[from: Digit | null, to: Digit | null, admitted: number[]]>([
  ['18', '40', [18, 40]],
  ['18', '', [18, 40, 41]],
  // Children may be guests, too; but a limit of 0 to 0 is none.
  [0, 18, [0, 17, 18]],
  ['0', '18', [0, 17, 18]],
  [0, 0, [0, 17, 18, 40, 41, NaN]],
  ['0', '0', [0, 17, 18, 40, 41, NaN]],
  [null, null, [0, 17, 18, 40, 41, NaN]],
])('the ages from %o to %o let in %o', (elgblagestrt, elgblagend, admitted) => {
  const ages = { elgblagestrt, elgblagend };
  expect([0, 17, 18, 40, 41, NaN].filter((age) => admitsAge(age, ages))).toEqual(admitted);
});

// Quotes and the spaces after commas don't count. A missing entry passes an empty list, but not
// one that names somebody.
test.each([
  ['', null, true],
  ['All', undefined, true],
  ['Male,Transgender', 'Female', false],
  ['Female', 'Male', false],
  ['"Low Vision","Hearing Impairment"', 'Hearing Impairment', true],
  ['Employed, Student', 'Student', true],
  ['Low Vision', null, false],
])('a list "%s" lets "%s" in: %s', (list, entry, admitted) => {
  expect(admits(list, entry)).toBe(admitted);
});

// An empty list names no gender here, although `admits` lets everybody in with one.
test('occupations show as words, and "All" stands for each gender', () => {
  expect(occuparry('emp,semp,All')).toBe('Employed,Self-Employed,All');
  expect(occuparry('Employed,Not-Working')).toBe('Employed,Not-Working');
  expect(gendersOf('All')).toEqual(['Male', 'Female', 'Transgender']);
  expect(gendersOf('Female')).toEqual(['Female']);
  expect(gendersOf('')).toEqual([]);
});

// Both 18 and 65 are included. An unknown age or group is turned down.
test.each([
  ['O-', 18, true],
  ['O-', 65, true],
  ['O-', 17, false],
  ['O-', 66, false],
  ['O-', NaN, false],
  ['B+', 30, false],
  [null, 30, false],
])('a request for O+ and O- takes %s at the age of %d: %s', (group, age, takes) => {
  expect(canDonate('O+,O-', group, age)).toBe(takes);
});

test('a request without a list of groups wants the required group alone', () => {
  expect(wantedGroups({ bldgrup: 'A+', elbldgrup: 'A+,O-' })).toBe('A+,O-');
  expect(wantedGroups({ bldgrup: 'A+', elbldgrup: null })).toBe('A+');
  expect(wantedGroups({ bldgrup: 'A+', elbldgrup: '' })).toBe('A+');
});
