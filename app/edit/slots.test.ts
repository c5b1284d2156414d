/*
 * Checks how pictures move between the three places, with each state written as a three-letter
 * text.
 */
import { expect, test } from 'vitest';
import { type Slot, withPicture, withoutPicture } from './slots';

/** Capitals are stored pictures, small letters new ones, a dash is a free place. */
const slots = (text: string): Slot[] =>
  [...text].map((letter) => ({
    picked: /[a-z]/.test(letter) ? letter : '',
    stored: /[A-Z]/.test(letter) ? letter : '',
  }));

// In 'AbC' without place 0, b moves up and C stops the shift: 'b-C'. In 'aBc', B stops it at once.
test.each([
  ['abc', 0, 'bc-'],
  ['abc', 1, 'ac-'],
  ['abc', 2, 'ab-'],
  ['ABC', 0, '-BC'],
  ['ABC', 1, 'A-C'],
  ['AbC', 0, 'b-C'],
  ['aBc', 0, '-Bc'],
  ['Abc', 0, 'bc-'],
  ['a--', 0, '---'],
])('%s without picture %i is %s', (before, place, after) => {
  expect(withoutPicture(slots(before), place)).toEqual(slots(after));
});

test('a new picture takes the place of the stored one, and of no other', () => {
  expect(withPicture(slots('ABC'), 1, 'x')).toEqual(slots('AxC'));
});
