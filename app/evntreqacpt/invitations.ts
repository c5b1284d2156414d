import type { CollegeEvent } from '../../api/college';
import type { EventAnswer } from '../../api/students';
import { isGiven, same } from '../rules/codes';
import { dayText } from '../rules/dates';
import { applyWays } from '../rules/event-terms';
import { priceText } from '../rules/money';
import { policyCodes } from '../rules/payment';
import { joined, told } from '../rules/texts';
import { ticketClasses, ticketPrice } from '../rules/tickets';

export interface AnswerWays {
  /** Apply now, pay at the venue. */
  atEvent: boolean;
  apply: boolean;
  payNow: boolean;
}

/** How a student can accept an invitation. */
export function answerWays(event: CollegeEvent): AnswerWays {
  const { onSpot, apply, payNow } = applyWays(event);
  const atVenue = same(event.pdvnt, 1) && same(event.pymntmd, policyCodes.there);
  return { atEvent: onSpot || (apply && atVenue), apply: apply && !atVenue, payNow };
}

/**
 * What a student agrees to, for the question before he applies: when the event begins, and what it costs today. If he
 * hasn't chosen a ticket class, each one is named. If he pays now, the payment window shows the price.
 */
export function agreedTerms(event: CollegeEvent, prcclss: string, today: string, paysNow: boolean): string {
  const begin = joined([dayText(event.vntdt), event.startdt], ' @ ');
  if (paysNow || !same(event.pdvnt, 1)) return begin;
  const cost = (choice: string, name = '') => {
    const price = ticketPrice(event, choice, today);
    return isGiven(price) ? joined([name, `₹${priceText(price)}/-`], ': ') : '';
  };
  const classes = ticketClasses(event);
  const isChosen = !!prcclss || classes.length < 2;
  const costs = isChosen ? [cost(prcclss)] : classes.map(({ value, name }) => cost(value, name));
  return joined([begin, ...costs], '\n');
}

/** The text of the message that tells the placement officer of an application. */
export function noticeText(name: string, event: CollegeEvent, way: keyof AnswerWays): string {
  const { vntname = '' } = event;
  const atOnce = same(event.autoapprv, 1);
  if (way === 'payNow') {
    return told`${name} Applied and Paid for this Event ${vntname}. You yet to Approve the Payment `;
  }
  if (!atOnce) return told`${name} Applied for this Event ${vntname}. You yet to Approve`;
  // The two blanks and the full stop are meant to be in the text for a paid event.
  return same(event.pdvnt, 1)
    ? told`${name} Applied  for this Event ${vntname}.`
    : told`${name} Applied for this Event ${vntname}`;
}

/** An answer that names only the student and the event. All other members are empty. */
export function blankAnswer(
  { vntid }: CollegeEvent,
  student: Pick<EventAnswer, 'mgsid' | 'mgsphn'>,
): EventAnswer {
  return {
    vntid,
    ...student,
    ctg: '',
    autoapprv: '',
    ansr1: '',
    ansr2: '',
    ansr3: '',
    ansr4: '',
    ansr5: '',
    scrnsht: '',
    prcclss: '',
    paysts: '',
    pymtmd: '',
    pdprz: '',
    vntcusnm: '',
    text: '',
    plcphn: '',
  };
}
