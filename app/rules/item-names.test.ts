/*
 * Checks that a search matches any part of the joined name, regardless of case and of how a letter
 * is encoded.
 */
import { expect, test } from 'vitest';
import { isNamed } from './item-names';

test.each([
  ['rice', true],
  [' basmati rice ', true],
  ['பாஸ்மதி', true],
  ['5 KG', true],
  ['RICE / பா', true],
  ['dal', false],
])('a search for "%s" finds a name: %s', (words, found) => {
  const named = { items: 'Basmati RICE', itemslng: 'பாஸ்மதி அரிசி 5 kg' };
  expect(isNamed(named, words)).toBe(found);
  // The '5' occurs only in the second name, so without it nothing is found.
  expect(isNamed({ ...named, itemslng: null }, '5')).toBe(false);
});

test.each([
  ['प्याज पकौड़ा', '\u095c', '\u0921\u093c'],
  ['கொத்தமல்லி', '\u0bca', '\u0bc6\u0bbe'],
])('%s is found, whether a keyboard makes one sign of a letter or two', (name, one, two) => {
  // NFC leaves the Hindi letter as two characters, so the replacement is needed to get the single
  // one.
  const [short, long] = [name.normalize('NFC').replace(two, one), name.normalize('NFD')];
  // If both spellings were equal, the searches below would prove nothing.
  expect(short).not.toBe(long);
  expect(isNamed({ items: short, itemslng: null }, long)).toBe(true);
  expect(isNamed({ items: long, itemslng: null }, short)).toBe(true);
});
