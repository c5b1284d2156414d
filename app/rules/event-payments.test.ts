/*
 * Checks how the payment policy, the state of the payment and a cancellation together decide
 * whether an applicant still has to pay and whether he gets in. The second table checks whether
 * the last day to pay stops new applications. Numbers and digit strings are mixed on purpose of
 * coverage, since both forms reach these rules.
 */
import { expect, test } from 'vitest';
import type { EventDetails } from '../../api/posts';
import { awaitsPayment, canPayLaterCheck, opensDoor } from './event-payments';

// Policy 3 allows both ways to pay. With a proof (vntpd 2) nothing is owed, so the payment counts
// as begun and the door stays shut until it is approved. After a refund (3) the money is owed
// again, so paying there is possible, unless the event is cancelled.
test.each([
  ['free', { pdvnt: '0', pymntmd: '', vntpd: 0 }, false, true],
  ['free, with a policy left from before', { pdvnt: '0', pymntmd: '3', vntpd: 0 }, false, true],
  ['paid before', { pymntmd: '1', vntpd: 0 }, true, false],
  ['paid before, without a code of the payment', { pymntmd: 1, vntpd: null }, true, false],
  ['paid before or there, without one', { pymntmd: 3, vntpd: null }, true, true],
  ['paid before, with a proof', { pymntmd: 1, vntpd: '2' }, false, false],
  ['paid before, and paid', { pymntmd: 1, vntpd: 1 }, false, true],
  ['paid there', { pymntmd: 2, vntpd: 0 }, false, true],
  ['paid before or there', { pymntmd: '3', vntpd: '0' }, true, true],
  ['paid before or there, with a proof', { pymntmd: 3, vntpd: 2 }, false, false],
  ['paid before, and refunded', { pymntmd: 1, vntpd: 3 }, false, false],
  ['paid before or there, and refunded', { pymntmd: 3, vntpd: 3 }, false, true],
  ['refunded because it is cancelled', { pymntmd: 3, vntpd: 3, active: 2 }, false, false],
  ['cancelled', { pymntmd: 1, vntpd: 0, active: '2' }, false, false],
])('an event that is %s (%j) awaits a payment: %s, and lets in: %s', (_, terms, pays, enters) => {
  // The row's terms are spread last, so they override the defaults of an open, paid event.
  const event = { active: 1, pdvnt: 1, ...terms } as Parameters<typeof opensDoor>[0];
  expect([awaitsPayment(event), opensDoor(event)]).toEqual([pays, enters]);
});

// Only the first ten characters of the last day are compared, as text, and the day itself still
// counts: 2021-05-07 passes on 7 May, 2021-05-06 doesn't. In the last row the day is over too, but
// the class Lawn costs 0, and one free class is enough while none is chosen.
test.each([
  ['paid once approved, by 6 May', {}, false],
  ['paid once approved, by 7 May', { pydt: '2021-05-07T00:00:00.000Z' }, true],
  ['paid once approved, without a last day', { pydt: null }, true],
  ['paid by those who apply', { autoapprv: '1' }, true],
  ['paid before or there', { pymntmd: '3' }, true],
  ['free, with a policy left from before', { pdvnt: '0' }, true],
  ['free in one class', { tcktnm: 'Balcony', stamt2: '0', tcktnm2: 'Lawn' }, true],
])('on 7 May, an event that is %s still takes applications: %s', (_, terms, isOpen) => {
  const event = { pdvnt: 1, pymntmd: 1, autoapprv: 0, stamt: '450', pydt: '2021-05-06', ...terms };
  expect(canPayLaterCheck(event as EventDetails, '2021-05-07')[0]).toBe(isOpen);
});
