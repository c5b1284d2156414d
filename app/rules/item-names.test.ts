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
  expect(isNamed({ ...named, itemslng: null }, '5')).toBe(false);
});
