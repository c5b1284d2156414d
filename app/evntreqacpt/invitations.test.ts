/*
 * Checks the rules for accepting an invitation with plain objects, without Angular or a server.
 * The tables build their events from a price flag, a payment policy and an approval flag, then
 * compare the ways offered and the exact texts.
 */
import { describe, expect, it } from 'vitest';
import type { CollegeEvent } from '../../api/college';
import { type AnswerWays, agreedTerms, answerWays, noticeText } from './invitations';

const account = { vntgglpynmbr: '9000000003' };
/**
 * Only the members these tests need are filled, hence the cast. The policy is '' for a free event.
 */
const event = (pdvnt: number, pymntmd: number | '', autoapprv: number) =>
  ({ ...account, pdvnt, pymntmd, autoapprv, active: '1', vntname: 'Drama Day' }) as CollegeEvent;

describe('an invitation', () => {
  // Approval changes the outcome: price 1 with policy 3 offers two ways if autoapprv is 1, but
  // only 'apply' if it is 0.
  it.each<[pdvnt: number, pymntmd: number | '', autoapprv: number, (keyof AnswerWays)[]]>([
    [0, '', 1, ['apply']],
    [1, 1, 1, ['payNow']],
    [1, 1, 0, ['apply']],
    [1, 2, 1, ['atEvent']],
    [1, 2, 0, ['atEvent']],
    [1, 3, 1, ['atEvent', 'payNow']],
    [1, 3, 0, ['apply']],
  ])('to an event with price %s, policy %s, approval %s is accepted by %s', (paid, policy, auto, ways) => {
    // The comparison includes the order, so expected ways follow the order in which answerWays
    // builds its object: atEvent, apply, payNow.
    const offered = Object.entries(answerWays(event(paid, policy, auto)));
    expect(offered.filter(([, open]) => open).map(([way]) => way)).toEqual(ways);
  });

  it('names the price of the chosen ticket class, or of each if none is chosen', () => {
    const classes = { tcktnm: 'Visitor', stamt: '50', tcktnm2: 'Participant', stamt2: '350' };
    const invitation = { ...event(1, 2, 1), vntdt: '2027-01-08', startdt: '10:00', ...classes };
    // The last argument is false because a student who pays now gets only the line with the date.
    const terms = (prcclss: string) => agreedTerms(invitation, prcclss, '2027-01-01', false).split('\n');
    expect(terms('tcktclss2')).toEqual(['08-Jan-2027 @ 10:00', '₹350/-']);
    expect(terms('')).toEqual(['08-Jan-2027 @ 10:00', 'Visitor: ₹50/-', 'Participant: ₹350/-']);
  });

  it.each<[CollegeEvent, keyof AnswerWays, string]>([
    [event(0, '', 1), 'apply', 'Devi Applied for this Event Drama Day'],
    [event(0, '', 0), 'apply', 'Devi Applied for this Event Drama Day. You yet to Approve'],
    [event(1, 2, 1), 'atEvent', 'Devi Applied  for this Event Drama Day.'],
    [event(1, 1, 0), 'apply', 'Devi Applied for this Event Drama Day. You yet to Approve'],
    [
      event(1, 1, 1),
      'payNow',
      'Devi Applied and Paid for this Event Drama Day. You yet to Approve the Payment ',
    ],
  ])('tells the officer of the answer', (invitation, way, text) => {
    // The comparison is exact, so the double blank and the blank at the end count.
    expect(noticeText('Devi', invitation, way)).toBe(text);
  });
});
