/*
 * Fixed choices for the forms about a student, each pairing the text shown with the value stored.
 */
import type { Choice } from '../fields/choice-field';

const plain = (texts: string[]): Choice[] => texts.map((text) => ({ text, value: text }));

export const studentGenders = plain(['Male', 'Female']);

export const levels = plain(['PhD', 'PG', 'UG', 'Diploma', 'ITI']);

export const yesNo: Choice[] = [
  { text: 'Yes', value: 'yes' },
  { text: 'No', value: 'no' },
];

export const backlogCounts = plain(['1', '2', '3', '4', '5', '>5']);

/**
 * The first three indexes give "1st", "2nd" and "3rd", and the other nine fall back to "th", up to
 * "12th". Only the text ends with a space.
 */
export const semesters: Choice[] = Array.from({ length: 12 }, (_, index) => {
  const number = index + 1;
  const value = `${number}${['st', 'nd', 'rd'][index] ?? 'th'}`;
  return { text: `${value} `, value };
});

const school: Choice[] = [
  { text: '12th', value: 'twel' },
  { text: '10th', value: 'ten' },
];

/**
 * Runs from the highest level down, because `backlogLevels` cuts from the front: `slice(2)` leaves
 * UG and Diploma.
 */
const degrees: Choice[] = [{ text: 'PHD', value: 'PhD' }, ...plain(['PG', 'UG', 'Diploma'])];

/** The levels in which a student may have had backlogs: the present one, and all below. */
export const backlogLevels: Record<string, Choice[]> = {
  PhD: [...degrees, ...school],
  PG: [...degrees.slice(1), ...school],
  UG: [...degrees.slice(2), ...school],
  Diploma: [...degrees.slice(3), ...school],
  ITI: [...plain(['ITI']), ...school],
};
