/*
 * Runs both searches on one item with a Latin and a Tamil name; each row holds the words and the
 * two expected results.
 */
import { expect, test } from 'vitest';
import { isItem, isService } from './item-search';

test.each([
  ['rice', true, true],
  ['பாஸ்மதி', true, true],
  // Blanks and digits belong to the other language.
  ['basmati rice', false, true],
  ['5 kg', true, true],
  ['5 KG', false, true],
  ['dal', false, false],
])('a search for "%s" finds an item: %s, a service: %s', (words, item, service) => {
  const named = { items: 'Basmati RICE', itemslng: 'பாஸ்மதி அரிசி 5 kg' };
  expect(isItem(named, words)).toBe(item);
  expect(isService(named, words)).toBe(service);
  // '5' isn't a letter, so only `itemslng` is searched, and null matches nothing.
  expect(isItem({ ...named, itemslng: null }, '5')).toBe(false);
});
