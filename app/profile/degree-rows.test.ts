/*
 * Checks the rules for degree levels and their texts on rows made from one sample degree. The
 * flags appear both as numbers and as strings, since the comparisons must accept either form.
 */
import { expect, test } from 'vitest';
import { sampleStudent } from '../../server/data/college-people';
import { degreeHeading, hasSecond, heldLevels, newLevels, reachedIn } from './degree-rows';

const [sample] = sampleStudent().degrees;
/**
 * Later members win, so `more` can override the sample and the defaults, as the second UG does
 * with `dldgrck`.
 */
const degree = (dgrgrdt: string, more: object = {}) => ({ ...sample, curt_dgrgrdt: 0, dgrgrdt, ...more });

test('a new degree can only have a level that the student lacks', () => {
  const rows = [degree('UG'), degree('UG', { dldgrck: 1 }), degree('PG'), degree('ITI')];
  // ITI is dropped, but the two UG rows both stay: the result is not free of duplicates.
  expect(heldLevels(rows)).toEqual(['UG', 'UG', 'PG']);
  expect(newLevels(rows)).toEqual(['PhD', 'Diploma']);
  expect(['UG', 'PG', 'ITI'].map((level) => hasSecond(rows, level))).toEqual([true, false, false]);
});

test('a degree shows its heading, and its percentage as far as it is known', () => {
  const second = degree('UG', { dldgrck: '1', curt_dgrgrdt: '1', prcntntrcv: 1, prcnt: '00' });
  expect(degreeHeading(second)).toBe('2nd UG (Current Degree) Details');
  // The string '00' is truthy, so it still gives a line; an empty or absent percentage would give
  // none.
  expect(reachedIn(second, 'UG').lines).toEqual(['Percentage Not Yet Received', '00 %']);
  expect(reachedIn(sample, 'UG')).toEqual({ lines: ['81.25 %'], till: '5th' });
  expect(reachedIn({ ...sample, prcntntrcv: '1' }, 'UG').lines).toEqual(['Percentage Not Yet Received']);
});
