/*
 * Follows a stored degree through the functions of the page: from JSON parameters to an opened
 * degree, into the form, through the checks and back to the change that is sent. The cases share
 * one sample degree, over which each lays its own changes. An expected value that a case doesn't
 * set, such as 81.00 or 5th, therefore comes from that sample.
 */
import { expect, test } from 'vitest';
import { sampleStudent } from '../../server/data/college-people';
import { degreeChange, degreeChecks, openedDegree, startingForm } from './degree';

const [row] = sampleStudent().degrees;

function open(changes: object, parameters: Record<string, string> = {}) {
  const stdvluqlfndt = JSON.stringify([{ ...row, ...changes }]);
  // The parameter says PG although the row is a UG degree, so a case can tell which of the two
  // levels was taken.
  const opened = openedDegree({ stdvluqlfndt, dgrgrdt: 'PG', adddgrflg: 'edtdgrflg', ...parameters })!;
  return { opened, form: startingForm(opened) };
}

/**
 * These changes are form values, laid over the form after it is filled. The result is the message
 * of the first check that fails, so the order of the checks decides which of several faults is
 * named.
 */
const refusal = (changes: object, level = 'UG') =>
  degreeChecks({ ...open({}).form, ...changes }, level).find(([holds]) => !holds)?.[1];

test('the page opens with a degree only, and an edited one keeps its level', () => {
  // None of these yields a row with an id: empty or broken text doesn't parse, an index into
  // `null` throws, and the others have no first element or no id in it.
  for (const stdvluqlfndt of [undefined, '', '[]', '[{}]', '{"a":1}', 'null', 'oops']) {
    expect(openedDegree({ stdvluqlfndt, dgrgrdt: 'UG' })).toBeUndefined();
  }
  expect(open({}).opened.dgrgrdt).toBe('UG');
  expect(open({ prcnt: '72.5' }).form).toMatchObject({ percent: '72', decimal: '5' });
  // Stored numbers must reach the form as text, since the percentage is split at its dot.
  const numbers = { prcnt: 72.5, yrpsng: 2027 };
  expect(open(numbers).form).toMatchObject({ percent: '72', decimal: '5', yrpsng: '2027' });
  expect(open({ prcnt: '00', prcntntrcv: 1 }).form.percent).toBe('');
});

test('a degree gets the message for its first missing or wrong detail', () => {
  expect(refusal({})).toBeUndefined();
  expect(refusal({ clgstt: '', clgnm: '' })).toBe('Please Choose State Name');
  expect(refusal({ clgnm: '', clglt: '' })).toBe('Please Choose College Name');
  expect(refusal({ clglng: '' })).toBe('Please Locate College!! ');
  // Only degrees of universities have a type of college, and those of UG and PG a name.
  const unnamed = { dgrtyp: '', dgrnm: '', spclztn: '' };
  expect(refusal(unnamed)).toBe('Please check College Type ');
  expect(refusal({ ...unnamed, dgrtyp: 'Arts' }, 'PhD')).toBe('Please check Degree Specialization ');
  expect(refusal(unnamed, 'ITI')).toBe('Please check Degree Specialization ');
  for (const percent of ['', '9', '07', 'x1']) {
    expect(refusal({ percent })).toBe('Please check Percentage ');
  }
  expect(refusal({ curt_dgrgrdt: true, prcnttill: '' })).toContain('Till Which Semester');
  // With both flags set `isReceived` is false, so neither the percentage nor its semester is
  // required.
  expect(refusal({ curt_dgrgrdt: true, prcntntrcv: true, percent: '', prcnttill: '' })).toBeUndefined();
  // Only the present degree may lack a percentage.
  expect(refusal({ curt_dgrgrdt: false, prcntntrcv: true, percent: '' })).toBe('Please check Percentage ');
  expect(refusal({ mblplcmntfcr: '123456789' })).toBe('Please check  Placement Officer Mobile Number ');
});

test('the present degree can be put right while its percentage is still to come', () => {
  const { opened, form } = open({ curt_dgrgrdt: '1', prcntntrcv: '1', prcnt: '00', prcnttill: '' });
  const changed = { ...form, yrpsng: '2028' };
  expect(degreeChecks(changed, 'UG').filter(([holds]) => !holds)).toEqual([]);
  expect(degreeChange(changed, opened, false)).toMatchObject({
    ...{ yrpsng: '2028', curt_dgrgrdt: '1' },
    ...{ prcntntrcv: '1', prcnt: '00', percent: '00', decimal: '', prcnttill: '' },
  });
});

test('an edited degree keeps what the page does not ask, a new one brings none of it', () => {
  const backlogs = { hstryrrs: 'yes', hstrybcklg: 'UG', crntlrrprsntdg: 'no', ttlnmbrrs: '2' };
  const edited = open({ ...backlogs, unvtyp: 'state', dldgrck: '1' });
  expect(degreeChange({ ...edited.form, decimal: '' }, edited.opened, false)).toMatchObject({
    prcnt: '81.00',
    decimal: '00',
    prcnttill: '5th',
    unvtyp: 'state',
    dldgrck: '1',
    curt_dgrgrdt: 1,
    clgmplctn: row.clgmplctn,
    location: '',
    hstryrrs: 'yes',
    hstrybcklg: null,
    crntlrrprsntdg: null,
    ttlnmbrrs: null,
  });
  const added = open(backlogs, { adddgrflg: 'adddgrflg', dgrgrdt: 'UG', stddgr: 'PG,UG' });
  const form = { ...added.form, curt_dgrgrdt: true, prcntntrcv: true, location: 'Here' };
  const change = degreeChange(form, added.opened, true);
  expect(change).toMatchObject({ prcnt: '00', percent: '00', decimal: '', prcnttill: '', prcntntrcv: '1' });
  expect(change).toMatchObject({ dldgrck: '1', curt_dgrgrdt: 1, hstryrrs: '', clgid: '', location: 'Here' });
  // The count covers properties that the matches above don't name, so adding or dropping one fails
  // here.
  expect(Object.keys(change)).toHaveLength(33);
});
