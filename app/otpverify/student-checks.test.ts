/*
 * Pins down the messages that a student's answers get, the text in which percentages are sent, and
 * which degree is asked for next. The tables of answers start from a complete record, or from an
 * empty one for the school, and change a few members per row. `refusal` reduces a list of checks
 * to the one message that counts, so the rows depend on the order of the checks as well.
 */
import { describe, expect, test } from 'vitest';
import type { Check } from '../rules/checks';
import { nextRung } from './degree-ladder';
import { degreeChecks, detailsChecks, schoolChecks } from './student-checks';
import { completeDegree, completeSchool, noBacklogs, noDegree, noDetails, noSchool } from './student-records';

/**
 * Gives the message of the first check that does not hold, or undefined if all hold. A check has
 * its condition first and its message second, so when two checks fail, a row expects the earlier
 * message.
 */
const refusal = (checks: Check[]) => checks.find(([holds]) => !holds)?.[1];

// A rung is a level with a flag for the second degree of that level. If another one is wanted
// after a first PhD, the level stays and the flag turns true; after a second PhD the next rung is
// PG with the flag false. After Diploma and ITI a plain word can come in place of a rung.
test.each([
  ['PhD', false, true, { qualification: 'PhD', dgr2chk: true }],
  ['PhD', true, true, { qualification: 'PG', dgr2chk: false }],
  ['UG', false, false, { qualification: 'Diploma', dgr2chk: false }],
  ['Diploma', true, false, 'school'],
  ['ITI', false, true, { qualification: 'ITI', dgr2chk: true }],
  ['ITI', true, false, 'end'],
])('after %s (second: %s, another: %s) comes %j', (qualification, dgr2chk, another, next) => {
  expect(nextRung({ qualification, dgr2chk }, another)).toEqual(next);
});

describe('a student', () => {
  const details = {
    ...noDetails,
    ...noBacklogs,
    stdctg: '1',
    mgsname: 'Asha Devi',
    mgsemail: 'asha@example.com',
    mgsdbh: '2004-02-01',
    msgndr: 'Female',
    hstryrrs: 'yes',
  };
  const backlogs = { hstryrrs: 'no', hstrybcklg: ['UG'] };

  test.each([
    [{}, undefined],
    [{ mgsname: 'Asha2 Devi' }, 'Please check Name '],
    [{ mgsemail: `${'a'.repeat(53)}@example.com` }, ' Please check E-Mail Id '],
    [{ mgsemail: `${'a'.repeat(52)}@example.com` }, undefined],
    [{ hstryrrs: 'no' }, 'Please Select In which Qualification you had Backlog(s) '],
    [backlogs, 'Please answer Whether Do you have Backlog in Current Degree?'],
    [{ ...backlogs, crntlrrprsntdg: 'yes' }, 'Please check Total Number of Backlogs '],
    [{ ...backlogs, crntlrrprsntdg: 'no' }, undefined],
    [{ stdctg: '2' }, ' Please check Differently Abled '],
    [{ stdctg: '3' }, undefined],
    [{ rfrrlid: '91000' }, 'Please check Referral Mobile Number '],
    [{ rfrrlid: '9100000021' }, "Referral Mobile Number can't be same as your mobile Number "],
  ])('with %j gets the message "%s"', (answers, words) => {
    expect(refusal(detailsChecks({ ...details, ...answers }, 'UG', '9100000021'))).toBe(words);
  });
});

describe('a degree', () => {
  // Complete for a Diploma: `dgrtyp` and `dgrnm` stay empty from `noDegree`, and this level
  // accepts that.
  const degree = {
    ...noDegree,
    ...{ adddgr: '', addspz: '', dldgrck: '', clgstt: 'Kerala', unvrstynm: 'DoTE-TN', clgdstrct: 'Thrissur' },
    ...{ clgnm: 'Central Polytechnic', clglt: 10.5, clglng: 76.2, spclztn: 'Mechatronics', yrpsng: '2026' },
    ...{ percent: '85', prcnttill: '3rd' },
  };

  // An empty percentage passes only together with `prcntntrcv` 1. An empty `prcnttill` is refused
  // for the first degree and accepted for a further one.
  test.each([
    [{}, true, undefined],
    [{ clglng: '' as const }, true, 'Please Locate College!! '],
    [{ percent: '9' }, true, 'Please check Percentage '],
    [{ percent: '05' }, true, 'Please check Percentage '],
    [{ decimal: 'x' }, true, 'Please check Percentage '],
    [{ percent: '', prcnttill: '', prcntntrcv: 1 as const }, true, undefined],
    [{ prcnttill: '' }, true, 'Please Answer Till Which Semester You had Received Percentage? '],
    [{ prcnttill: '' }, false, undefined],
    [{ mblplcmntfcr: '91000' }, false, 'Please check Principal Mobile Number '],
  ])('with %j (the first: %s) gets the message "%s"', (answers, first, words) => {
    expect(refusal(degreeChecks({ ...degree, ...answers }, 'Diploma', first))).toBe(words);
  });

  test('travels with its percentage as one text, or with none', () => {
    expect(completeDegree(degree, 'Diploma')).toMatchObject({ dgrtyp: 'Diploma', prcnt: '85.00' });
    expect(completeDegree({ ...degree, decimal: '5' }, 'Diploma').prcnt).toBe('85.5');
    // The degree still holds 85 and `3rd` here, so this shows that old answers are blanked once no
    // percentage has been received.
    const waiting = completeDegree({ ...degree, prcntntrcv: 1 }, 'Diploma');
    expect(waiting).toMatchObject({ percent: '', decimal: '', prcnt: '', prcnttill: '' });
  });
});

test.each([
  [{}, 'Please Enter +2 and/or 10th Details'],
  [{ xllyrpsng: '2021' }, 'Please check 12th Percentage '],
  [{ xllpercent: '92' }, 'Please check 12th Year of Passing '],
  [{ percent: '92' }, 'Please check 10th Year of Passing '],
  [{ percent: '92', xyrpsng: '2019' }, undefined],
])('the school details %j get the message "%s"', (answers, words) => {
  expect(refusal(schoolChecks({ ...noSchool, ...answers }))).toBe(words);
});

test('the school travels with one text for each class that was given', () => {
  // The 12th class is left empty, so its text has to stay empty, too, and must not become a lone
  // decimal point.
  const school = completeSchool({ ...noSchool, percent: '92', decimal: '5' });
  expect(school).toMatchObject({ xprcnt: '92.5', xllprcnt: '' });
});
