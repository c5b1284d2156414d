/*
 * Feeds event terms and links to the checks and looks at which of them fail. A check is a tuple
 * that starts with whether it holds and its message, so a refused record is recognised by the
 * message of its first failing tuple. The base records build on one another by spreading, from a
 * free event up to a stored one with an offer, so a value changed in an early record reaches the
 * later ones too. New events go straight to `termsChecks`; stored ones pass through `storedTerms`
 * first, and `changedTermsChecks` compares the changed copy with that result.
 */
import { expect, test } from 'vitest';
import type { NewTerms, PostTerms } from '../../../api/terms';
import { storedTerms } from './changes';
import { changedTermsChecks, linkChecks, termsChecks } from './checks';
import { applyDiscount, noTerms } from './terms';

const free: NewTerms = {
  ...noTerms(),
  ...{ pymntmdnw: '0', pymntmdnwaap: '0', pymntmdvnt: '0' },
  prrgs: 'No',
  nosts: 50,
};
/**
 * `pymntmdnw` counts as a way to pay only together with `autoapprv`: the row "a box that is gone"
 * sets the latter to 0 and is refused, although `pymntmdnw` is still 1.
 */
const paid: NewTerms = {
  ...free,
  pdvnt: 1,
  autoapprv: 1,
  pymntmdnw: 1,
  prcclss: '1',
  stamt: '100',
  vntgglpynmbr: '9000000003',
};
/**
 * The seats add up to the total, 10 + 20 + 30 = 60. A row that drops a class must lower
 * `ovrllnosts` as well, as "two of three classes" does with 30, or the sum check refuses it.
 */
const classes: NewTerms = {
  ...paid,
  prcclss: '3',
  ovrllnosts: 60,
  ...{ tcktnm: 'A', nosts: 10, stamt: '300' },
  ...{ tcktnm2: 'B', nosts2: 20, stamt2: '200' },
  ...{ tcktnm3: 'C', nosts3: 30, stamt3: '100' },
};
/**
 * The early seats, 9 per class, stay below the smallest class with its 10 seats, and a discount of
 * 50 leaves 50 of the lowest price, 100. The rows with 10 early seats or a discount of 100 hit the
 * limits exactly, which is already refused.
 */
const offer: NewTerms = {
  ...classes,
  erlybrdffr: 1,
  ffrtyp: 'seat',
  ...{ erlybrdst: 9, erlybrdst2: 9, erlybrdst3: 9 },
  dscnttyp: 'prz',
  dscntprz: '50',
};
const bank = { vntaccno: '123456789', vntcnfrmaccno: '123456789', vntifsc: 'KELU0000412' };
/**
 * One flag at 1 is enough for `foodCheck`, so food adds no message to the rows that use this
 * record.
 */
const noFood = { ntapplcbl: 1, brkfst: 0, lnch: 0, dnnr: 0, cffsncks: 0 };

// A row has its name, a base record, the members that differ and the first message, or `undefined`
// if every check holds. Where `pymntmdvnt` is 1, `upiChecks` keeps only the upper limit of a
// number: 9 digits pass, 11 are refused.
test.each<[string, NewTerms, Partial<NewTerms>, string | undefined]>([
  ['a free event', free, {}, undefined],
  ['free without registration', free, { prrgs: '' }, 'Please Check Prior registration!!'],
  ['free without its last day', free, { prrgs: 'Yes' }, 'Please Select Prior date to register!!'],
  ['free without seats', free, { nosts: 0 }, 'Please Check Number of Seats!!'],
  ['free, three classes chosen before', free, { nosts: 0, prcclss: '3' }, 'Please Check Number of Seats!!'],
  ['free, a hidden account number', free, { vntaccno: '12', vntgglpyupi: 'x' }, undefined],

  ['one price', paid, {}, undefined],
  ['no way to pay', paid, { pymntmdnw: 0 }, 'Please Select Payment mode for the users to pay!!'],
  ['a box that is gone', paid, { autoapprv: 0 }, 'Please Select Payment mode for the users to pay!!'],
  ['paying after approval', paid, { autoapprv: 0, pymntmdnwaap: 1 }, 'Please Check Pay on or Before Date!!'],
  ['paying after approval or there', paid, { autoapprv: 0, pymntmdnwaap: 1, pymntmdvnt: 1 }, undefined],
  ['no classes', paid, { prcclss: '' }, 'Please Select Number of Classes for Ticket Pricing!!'],
  ['a price of nothing', paid, { stamt: '0' }, 'Please Enter Ticket Price!!'],
  ['a price with a letter', paid, { stamt: '10a' }, 'Please Enter Ticket Price!!'],

  ['three classes', classes, {}, undefined],
  ['no total', classes, { ovrllnosts: 0 }, 'Please Enter Overall Number of Seat Count!!'],
  [
    'the second class without a name',
    classes,
    { tcktnm2: '' },
    'Please Enter Ticket Name, Quantity and Ticket Price Class2!!',
  ],
  [
    'the first class without seats',
    classes,
    { nosts: 0 },
    'Please Enter Ticket Name, Quantity and Ticket Price for Class1!!',
  ],
  ['two of three classes', classes, { prcclss: '2', ovrllnosts: 30, tcktnm3: '' }, undefined],
  [
    'another total',
    classes,
    { ovrllnosts: 50 },
    "Total Number of Seat Doesn't Match with Number of Seats in Classes",
  ],

  ['no account', paid, { vntgglpynmbr: '' }, 'Please Enter Account Number or UPI ID/Number!!'],
  ['no account, paying there', paid, { vntgglpynmbr: '', pymntmdnw: 0, pymntmdvnt: 1 }, undefined],
  ['a code alone', paid, { vntifsc: 'KELU0000412' }, 'Please Enter Account Number or UPI ID/Number!!'],
  ['a bank', paid, { ...bank, vntgglpynmbr: '' }, undefined],
  ['a short account', paid, { ...bank, vntaccno: '12345678' }, 'Please Check Account Number!!'],
  ['two accounts', paid, { ...bank, vntaccno: '123456780' }, 'Please Enter Matching Account Number!!'],
  ['a short code', paid, { ...bank, vntifsc: 'KELU0004' }, 'Please Enter IFSC Code!!'],
  ['a short number', paid, { vntpytmnmbr: '900000000' }, 'Please Check Paytm Number ID!!'],
  ['a short number, paying there', paid, { vntpytmnmbr: '900000000', pymntmdvnt: 1 }, undefined],
  [
    'a number that is too long, paying there',
    paid,
    { vntpytmnmbr: '90000000001', pymntmdvnt: 1 },
    'Please Check Paytm Number ID!!',
  ],
  ['a short UPI id', paid, { vntphnpeupi: 'anita@ab' }, 'Please Check PhonePe UPI ID!!'],
  ['a UPI id', paid, { vntphnpeupi: 'anita@kelupay' }, undefined],

  ['an offer by seats', offer, {}, undefined],
  ['an offer of no kind', offer, { ffrtyp: '' }, 'Please Enter Offer Type!!'],
  [
    'by seats, a day chosen before',
    offer,
    { erlybrddt: '2021-05-01', erlybrdst2: '' },
    'Please Enter EarlyBird Seat Count for Ticket Class (2)!!',
  ],
  ['by date', offer, { ffrtyp: 'date', erlybrddt: '2021-05-01', erlybrdst: 99 }, undefined],
  ['by date without one', offer, { ffrtyp: 'date' }, 'Please Enter Offer Till (Or) Number of Seats!!'],
  [
    'all seats of the first class',
    offer,
    { erlybrdst: 10 },
    'EarlyBird Seat Count is Greater than (Or) Equal to Total Seat!!',
  ],
  [
    'all seats of the third class',
    offer,
    { erlybrdst3: 30 },
    'EarlyBird Seat Count for Class(3) is Greater than (Or) Equal to Total Seat!!',
  ],
  ['no kind of discount', offer, { dscnttyp: '' }, 'Please Enter Discount Type!!'],
  ['no discount', offer, { dscntprz: '' }, 'Please Check Discount Detail!!'],
  [
    'the whole price of the last class',
    offer,
    { dscntprz: '100' },
    'Please Check Discount Amount, It seems Greater than Actual Price!!',
  ],
  ['a last class that was free before', offer, { stamt3: '0' }, undefined],
])('a new event is accepted, or refused with the right message: %s', (_, terms, given, words) => {
  // A copy, because `applyDiscount` works on the record it is given and the base records are
  // shared by many rows.
  const record = { ...terms, ...given };
  applyDiscount(record);
  // Only the first failing check is compared, so the rows depend on the order of the checks as
  // well as on their results.
  const fault = termsChecks(record, noFood).find(([holds]) => !holds);
  expect(fault?.[1]).toBe(words);
});

/**
 * Seats and prices are texts here, and the discounted prices fit the discount of 50: 300 gives
 * 250, 200 gives 150 and 100 gives 50. The fourth class has no name, so it isn't counted as a
 * class.
 */
const asStored = {
  ...offer,
  ...{ ffrtyp: 'date' as const, erlybrddt: '2021-05-01', dscntprz: '50' },
  ...{ nosts: '10', nosts2: '20', nosts3: '30', ovrllnosts: '60', pymntmd: '1' },
  ...{ totalvalue: '250', totalvalue2: '150', totalvalue3: '50' },
  ...{ tcktnm4: '', nosts4: null, stamt4: null, vntgglpynmbr: '9000000003' },
};
/**
 * Takes away the only payment app. Without one, and unless `pymntmd` is '2', the bank account is
 * no longer optional and its number, repetition and code must be there.
 */
const noApp = { vntgglpynmbr: '' };

// The members given here are spread over the stored event. The same wrong repetition of an account
// number gives two messages: without an app `changedPayeeChecks` refuses it itself, while beside
// an app that check is optional and `accountChecks` refuses it, because the account was changed.
test.each<[string, Partial<PostTerms>, string | undefined]>([
  ['nothing', {}, undefined],
  ['more seats', { nosts2: 25, ovrllnosts: 65 }, undefined],
  ['no seats', { nosts: 0 }, 'Please Fill number of Seats'],
  ['fewer seats', { nosts: 9 }, 'Please Fill No. of Seats Higher than Previously Provided'],
  [
    'fewer seats of the third class',
    { nosts3: 29 },
    'Please Fill No. of Seats Higher than Previously Provided for Ticket Class (3)!!',
  ],
  ['another total', { nosts2: 25 }, "Total Number of Seat Doesn't Match with Number of Seats in Classes"],
  ['a fourth class', { prcclss: '4', tcktnm4: 'D', nosts4: 1, stamt4: '60', ovrllnosts: 61 }, undefined],
  [
    'a fourth class without a price',
    { prcclss: '4', tcktnm4: 'D', nosts4: 1, ovrllnosts: 61 },
    'Please Enter Ticket Name, Quantity and Ticket Price Class4!!',
  ],
  [
    'the name of a class is gone',
    { tcktnm2: '' },
    'Please Enter Ticket Name, Quantity and Ticket Price Class2!!',
  ],
  // 90 paise are left to pay, which is nothing in whole rupees.
  [
    'nearly the whole price',
    { dscnttyp: 'prcntg', dscntprcntg: '99', stamt: '90' },
    'Please Check Discount Amount, It seems Greater than Actual Price!!',
  ],
  [
    'the whole price of the last class',
    { dscntprz: '100' },
    'Please Check Discount Amount, It seems Greater than Actual Price!!',
  ],
  ['no discount', { dscntprz: '' }, 'Please Check Discount Detail!!'],
  ['no price', { erlybrdffr: 0, stamt: '0' }, 'Please Fill Seat Amount'],
  ['no account', noApp, 'Please Check Payment Method'],
  ['no account, paying there', { ...noApp, pymntmd: '2' }, undefined],
  ['a bank', { ...noApp, ...bank }, undefined],
  ['a bank beside an app', bank, undefined],
  ['a short account', { ...bank, vntaccno: '12a', vntcnfrmaccno: '12a' }, 'Please Check Account Number!!'],
  ['an account typed once', { ...noApp, ...bank, vntcnfrmaccno: '12' }, 'Please Check Account Details'],
  ['two accounts beside an app', { ...bank, vntcnfrmaccno: '12' }, 'Please Enter Matching Account Number!!'],
  ['a bank without a code', { ...noApp, ...bank, vntifsc: '' }, 'Please Check Payment Method'],
  ['a short number', { vntgglpynmbr: '900000000' }, 'Please check Google Pay Phone Number'],
])('a change to an event is accepted, or refused with the right message: %s', (_, given, words) => {
  const stored = storedTerms(asStored);
  expect(stored.prcclss).toBe(3);
  const terms = { ...stored, ...given };
  // Brings the discounted prices in line with the change before they are checked. With a discount
  // of 100, nothing is left of the third class's price, and as the discount differs from the
  // stored one, the old price can't excuse it.
  applyDiscount(terms);
  const fault = changedTermsChecks(terms, stored).find(([holds]) => !holds);
  expect(fault?.[1]).toBe(words);
});

// Old events that break a rule for new input but must still be savable when nothing was changed.
// In the row with a gap, for instance, the classes have 10 + 30 seats and the total says 60; it
// passes because both totals stay as loaded until a number of seats changes.
test.each<[string, Partial<PostTerms>]>([
  ['whose total counts seats of a class without a name', { nosts4: '15', ovrllnosts: '75' }],
  ['whose first class costs nothing', { stamt: '0', erlybrdffr: '0' }],
  ['whose price has paise', { stamt2: '200.00' }],
  ['with a gap between its classes', { tcktnm2: '', nosts2: null, stamt2: null, ovrllnosts: '60' }],
  ['whose discount is nothing', { dscntprz: '0' }],
  ['whose discount came with paise', { dscntprz: '50.00' }],
  ['that costs early birds nothing', { dscnttyp: 'prcntg', dscntprcntg: '100', totalvalue: '0.00' }],
  ['without a price after the discount', { totalvalue2: '' }],
  ['whose account is none', { ...noApp, ...bank, vntaccno: '12a' }],
  ['whose account number came as a number', { ...noApp, ...bank, vntaccno: 123456789 as unknown as string }],
])('an event %s can be saved', (_, given) => {
  const stored = storedTerms({ ...asStored, ...given });
  // `applyDiscount` isn't called, so the stored prices are judged as they came. The list of all
  // failing checks must be empty, not just the first message.
  expect(changedTermsChecks({ ...stored }, stored).filter(([holds]) => !holds)).toEqual([]);
});

test('seats that the form does not show stay in the total, and a gap that is filled needs a price', () => {
  const faults = (given: Partial<PostTerms>, change: Partial<PostTerms>) => {
    // The offer is switched off, which leaves `offerChecks` without any checks, so the lists below
    // hold only messages about seats, names and prices.
    const stored = storedTerms({ ...asStored, erlybrdffr: '0', ...given });
    return changedTermsChecks({ ...stored, ...change }, stored).flatMap(([holds, words]) =>
      holds ? [] : [words],
    );
  };
  const fourth = { nosts4: '15', ovrllnosts: '75' };
  expect(faults(fourth, { nosts2: 25, ovrllnosts: 80 })).toEqual([]);
  // The shown classes do add up to 60, but the 15 seats of the nameless fourth class count too,
  // which makes 75.
  expect(faults(fourth, { ovrllnosts: 60 })).toEqual([
    "Total Number of Seat Doesn't Match with Number of Seats in Classes",
  ]);
  // Class 2 lacks everything while class 3 has a name, so the form still shows three classes. Once
  // class 2 gets a name, `classChecks` treats it as new and its missing price is no longer
  // excused; the seats fit, 10 + 20 + 30 = 60.
  const gap = { tcktnm2: '', nosts2: null, stamt2: null, ovrllnosts: '40' };
  expect(faults(gap, { tcktnm2: 'B', nosts2: 20, ovrllnosts: 60 })).toEqual([
    'Please Enter Ticket Name, Quantity and Ticket Price Class2!!',
  ]);
});

test('the messages for a new event come in order: money, food, accounts, offer, seats', () => {
  const terms = { ...offer, pymntmdnw: 0, vntgglpynmbr: '', ffrtyp: '' as const, ovrllnosts: 50 };
  const food = { ...noFood, ntapplcbl: 0 };
  const faults = termsChecks(terms, food).flatMap(([holds, words]) => (holds ? [] : [words]));
  // Only four are compared, because an offer without a type also lacks its last day, and that
  // message comes next.
  expect(faults.slice(0, 4)).toEqual([
    'Please Select Payment mode for the users to pay!!',
    'Please Check Food & Refreshment Availability Details!!',
    'Please Enter Account Number or UPI ID/Number!!',
    'Please Enter Offer Type!!',
  ]);
  // The sum check stands last in `termsChecks`: the total says 50, the classes have 60 seats.
  expect(faults.at(-1)).toBe("Total Number of Seat Doesn't Match with Number of Seats in Classes");
});

// A row has a link, whether a new post accepts it and whether a stored one does. Only the second
// differs, as it lacks the prefix but is a web address otherwise. The last link has over 10,000
// characters and fails at its final percent sign, so a pattern that backtracks heavily would show
// here.
test.each([
  ['https://photos.example.com/a?b=c', true, true],
  ['photos.example.com/a', false, true],
  ['http://photos', false, false],
  ['https://photos.example.com/my album', false, false],
  ['https://photos.example.com/a%20b', false, false],
  ['HTTP://photos.example.com', false, false],
  [`https://${'a.'.repeat(5000)}%`, false, false],
])('case %#: a link must be a web address, and needs "http" only in a new post', (link, isNew, isOld) => {
  const links = {
    ...{ vntphtlnk: '', vntphtlnk1: '', vntvdlnk: link },
    ...{ vntvdlnk1: '', vntwbstlnk: '', vntwbstlnk1: '' },
  };
  // The link under test is in `vntvdlnk`, the third name in the list that `linkChecks` goes
  // through, hence index 2; a new order there would make this read an empty link, which always
  // fits.
  const holds = (prefixed: boolean) => linkChecks(links, (name) => name, prefixed)[2][0];
  expect([holds(true), holds(false)]).toEqual([isNew, isOld]);
});
