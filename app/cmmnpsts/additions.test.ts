/*
 * Checks `refusal` against one mixed pick-list, with names that break a rule, names already listed
 * and names that pass, and then checks the record that `added` builds. The expected reasons are
 * the exact texts of the table, so a changed text, even a trailing blank, fails here.
 */
import { expect, test } from 'vitest';
import { added, additions, refusal } from './additions';

/**
 * Each row has a different member, so every lookup also meets rows that lack the one it reads. The
 * null must count as no name.
 */
const listed = [{ unvrstynm: 'Anna University' }, { dsblts: 'Deaf' }, { Value: 'C++' }, { dgr: null }];

test.each([
  { flag: 1, name: '', reason: 'Please check University Name ' },
  { flag: 1, name: 'IT', reason: 'Please check University Name ' },
  { flag: 1, name: 'Room 9', reason: 'Please check University Name ' },
  { flag: 1, name: 'anna UNIVERSITY', reason: 'University Name Already Exist' },
  { flag: 1, name: 'Anna University ', reason: undefined },
  { flag: 1, name: 'St. Mary+', reason: undefined },
  { flag: 6, name: 'BE', reason: undefined },
  { flag: 9, name: 'Deaf.', reason: 'Please check Differently Abled Category' },
  { flag: 9, name: ' Blind', reason: 'Please check Differently Abled Category' },
  { flag: 9, name: 'deaf', reason: 'Differently Abled Category Already Exist' },
  { flag: 10, name: '12th', reason: 'Please check Educational Qualification' },
  { flag: 13, name: 'Tamil', reason: undefined },
  { flag: 14, name: 'c++', reason: 'This courses Name Already Exist' },
  { flag: 15, name: 'Web 2.0', reason: undefined },
])('adding "$name" under flag $flag: $reason', ({ flag, name, reason }) => {
  // Names arrive here untrimmed: "Anna University " passes because its last blank makes it differ
  // from the listed name.
  expect(refusal(additions[flag]!, name, listed)).toBe(reason);
});

test('the name comes back in the member of its kind, and nowhere else', () => {
  const result = added('6', additions['6']!, 'B.Tech');
  expect(Object.entries(result).filter(([, text]) => text)).toEqual([
    ['flag', '6'],
    ['dgrnm', 'B.Tech'],
  ]);
});
