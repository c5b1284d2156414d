/*
 * Checks the request rules at fixed clock times around a start at 09:30 and an end at 16:00. Only
 * the time differs between the rows of the table, and each row then repeats the check with an
 * accepted and a cancelled copy.
 */
import { expect, test } from 'vitest';
import { isChangeable, requestState } from './company-requests';

const request = { active: '1', status: 0, vntdt: '2026-05-07', starttm: '09:30', endtm: '16:00' };

test.each([
  ['the day before', '2026-05-06T23:59', true, 'Company yet to Accept Request'],
  ['the minute before the start', '2026-05-07T09:29:59', true, 'Company yet to Accept Request'],
  ['the start', '2026-05-07T09:30', false, 'Company yet to Accept Request'],
  ['the minute of the end', '2026-05-07T16:00:59', false, 'Company yet to Accept Request'],
  ['the minute after the end', '2026-05-07T16:01', false, 'Event is Elapsed'],
])('an unanswered request, %s (%s), can be changed: %s, and reads "%s"', (_, time, changeable, text) => {
  // A date and time without a zone is parsed as local time.
  const now = new Date(time);
  expect(isChangeable(request, now)).toBe(changeable);
  expect(requestState(request, now)?.text).toBe(text);
  // Cancellation outranks the clock: even the day before, the answer is false.
  expect(isChangeable({ ...request, active: 2 }, now)).toBe(false);
  expect(requestState({ ...request, status: '1' }, now)?.text).toBe('Company Accepted the Request');
  expect(requestState({ ...request, active: 2 }, now)?.text).toBe('Cancelled');
});
