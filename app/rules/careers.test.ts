/*
 * Checks the status texts of career applications before and after the interview, and the salary
 * text for students.
 */
import { describe, expect, it } from 'vitest';
import { careerStatus, salaryText } from './careers';

describe('an application to a career', () => {
  it.each([
    [0, 'Waiting', 'Expired'],
    ['1', 'Applied', 'Expired'],
    [2, 'Cancelled', 'Expired'],
    [3, 'Shortlisted', 'Expired'],
    [4, 'Rejected', 'Rejected'],
    [5, 'Attended', 'Expired'],
    ['6', 'Selected', 'Selected'],
    [7, 'Rejected', 'Rejected'],
    [9, undefined, 'Expired'],
  ])('of code %s reads %s, and %s after the interview', (status, before, after) => {
    // Code 9 has no entry, hence undefined; after the interview it reads "Expired", because that
    // is decided before the lookup.
    expect(careerStatus(status, false)?.text).toBe(before);
    expect(careerStatus(status, true)?.text).toBe(after);
  });
});

// An unknown unit gives an empty text, not a bare amount.
it.each([
  ['NA', 'prhr', 'Not Applicable'],
  ['120', 'prhr', '120 Per Hour'],
  ['9', 'other', ''],
])('a salary of %s %s reads "%s"', (slry, prmnthrwk, text) => {
  expect(salaryText({ slry, prmnthrwk })).toBe(text);
});
