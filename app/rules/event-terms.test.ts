/*
 * Covers the rules that tell a user whether and how he can apply to an event, and whether it has
 * changed since he read it. The first tables go from the ways to apply to the reason for having
 * none. The later tests compare the terms a user agrees to and check the limits in time to the
 * second or minute.
 */
import { expect, test } from 'vitest';
import type { EventDetails } from '../../api/posts';
import {
  applyWays,
  closedBecause,
  endsAfter,
  eventTerms,
  questionsOf,
  registrationOpen,
  takesApplications,
} from './event-terms';
import { asRead } from './texts';

// With policy 3 and automatic approval, both ways are open at once. An empty vntgglpynmbr leaves
// no mode to pay by, so only `onSpot` remains, and with policy 1 nothing does. Without automatic
// approval the applicant just applies, whatever the policy.
test.each([
  [{ pdvnt: '0', pymntmd: '3', autoapprv: '1' }, 'apply'],
  [{ pdvnt: 1, pymntmd: 2, autoapprv: 1 }, 'apply'],
  [{ pdvnt: 1, pymntmd: 1, autoapprv: 1 }, 'payNow'],
  [{ pdvnt: 1, pymntmd: 3, autoapprv: 1 }, 'onSpot payNow'],
  [{ pdvnt: 1, pymntmd: 3, autoapprv: 1, vntgglpynmbr: '' }, 'onSpot'],
  [{ pdvnt: 1, pymntmd: 1, autoapprv: 1, vntgglpynmbr: '' }, ''],
  [{ pdvnt: 1, pymntmd: 3, autoapprv: 0 }, 'apply'],
  [{ pdvnt: 1, pymntmd: 3, autoapprv: 1, active: '2' }, ''],
])('an event with %o takes applications by "%s"', (terms, ways) => {
  const event = { active: '1', vntgglpynmbr: '9000000003', ...terms } as EventDetails;
  // The names are joined in the order in which applyWays lists its members, so `onSpot` comes
  // before `payNow`.
  const open = Object.entries(applyWays(event)).filter(([, is]) => is);
  expect(open.map(([way]) => way).join(' ')).toBe(ways);
});

// The first reason that fits wins: cancelled, then over, then no account. The third row has no
// account and can only be paid before; the fourth is paid at the venue and needs none.
test.each([
  [{ pymntmd: 1, active: '2' }, true, 'This event is cancelled.'],
  [{ pymntmd: 1 }, false, 'This event is over.'],
  [{ pymntmd: 1 }, true, 'The organizer has given no account to pay to.'],
  [{ pymntmd: 2 }, true, ''],
])('an event with %o, still ahead: %s, is closed because "%s"', (terms, ahead, why) => {
  const event = { active: '1', pdvnt: 1, autoapprv: 1, ...terms } as EventDetails;
  expect(closedBecause(event, ahead)).toBe(why);
});

test('an event has changed only where somebody reads something else', () => {
  const event = {
    ...{
      vntdt: '2021-05-07',
      startdt: '09:00',
      enddt: '17:00',
      vntmplctn: '12,Beach Road,',
      qust1: 'Your size?',
    },
    ...{ qust2: null, pdvnt: 1, stamt: '450.00', tcktnm: 'Balcony', reqcontent: 'Come early' },
  };
  // No class is chosen and the user doesn't pay now, so the prices of all classes count in the
  // comparison.
  const read = (change: object) =>
    Object.values(eventTerms({ ...event, ...change } as object as EventDetails, '', '2021-05-01', false)).map(
      asRead,
    );
  // Each of these differs from the event only in its writing: a leading zero, a space or final
  // comma, a trailing blank, or '' for null.
  const tidied = { startdt: '9:00', vntmplctn: '12, Beach Road', qust1: 'Your size? ', qust2: '' };
  expect(read({ ...tidied, vntdt: '2021-05-07T00:00:00.000Z', pdvnt: '1', stamt: 450 })).toEqual(read({}));
  // The request text isn't among the terms, so a user needn't read the event again when it
  // changes.
  expect(read({ reqcontent: 'Come late' })).toEqual(read({}));
  const others = [
    { vntdt: '2021-05-08' },
    { startdt: '10:00' },
    { enddt: '18:00' },
    { vntmplctn: '13, Beach Road' },
    { qust1: 'Your age?' },
    { stamt: 500 },
    { stamt: '' },
  ];
  for (const change of others) expect(read(change)).not.toEqual(read({}));
});

test('a question without words asks nothing, also in an event that is posted already', () => {
  const questions = { qust1: ' \n', qust2: 'With whom?', qust3: '', qust4: '\n', qust5: 'When?' };
  // The numbers aren't closed up, because question 5 must keep its own answer member, ansr5.
  expect(questionsOf(questions).map(({ number }) => number)).toEqual([2, 5]);
});

test('an event takes applications until a minute before its end', () => {
  const at = (time: string) => new Date(`2021-05-07T${time}`);
  // A minute is added to now before the comparison: 16:58:59 becomes 16:59:59, still before 17:00,
  // while 16:59:00 becomes 17:00:00, which is no longer before the end.
  expect(takesApplications('2021-05-07', '17:00', at('16:58:59'))).toBe(true);
  expect(takesApplications('2021-05-07', '17:00', at('16:59:00'))).toBe(false);
  expect(endsAfter('2021-05-07', '17:00', at('16:59:59'))).toBe(true);
  expect(endsAfter('2021-05-08', '09:00', at('23:59:59'))).toBe(true);
  expect(endsAfter('2021-05-07', '17:00', at('17:00:00'))).toBe(false);
  // A missing time still leaves the next day ahead, but a missing day counts as ended.
  expect(endsAfter('2021-05-08', null, at('17:00:00'))).toBe(true);
  expect(endsAfter(null, null, at('17:00:00'))).toBe(false);
});

test('one can register until the end of the last day', () => {
  const evening = new Date('2021-05-07T23:59');
  // The limit is 23:59 of the last day and includes that very moment, which is the one tested
  // here.
  expect(registrationOpen({ prrgs: 'Yes', prrdt: '2021-05-07' }, evening)).toBe(true);
  expect(registrationOpen({ prrgs: 'Yes', prrdt: '2021-05-06' }, evening)).toBe(false);
  // A last day is required only where registration is; with 'No' the date is never looked at.
  expect(registrationOpen({ prrgs: 'Yes', prrdt: null }, evening)).toBe(false);
  expect(registrationOpen({ prrgs: 'No', prrdt: null }, evening)).toBe(true);
});
