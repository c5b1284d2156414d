import type { Digit } from '../../../api/common';
import type { PostTerms, Sent } from '../../../api/terms';
import { same } from '../../rules/codes';
import { paise } from '../../rules/money';
import { appMembers, noAccounts, policyCodes } from '../../rules/payment';

export const classNumbers = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
export type ClassNumber = (typeof classNumbers)[number];

type ClassMember = 'tcktnm' | 'nosts' | 'stamt' | 'erlybrdst' | 'totalvalue';
type Later = Exclude<ClassNumber, 1>;

/** The name under which a record holds something of a ticket class: `nosts` of the first, `nosts2` of the second. */
export function member<Name extends ClassMember>(name: Name, number: ClassNumber): Name | `${Name}${Later}` {
  return number === 1 ? name : `${name}${number}`;
}

/** A new event is free, and nothing of its price is known. */
export function noTerms(): PostTerms {
  const classes = (['tcktnm', 'nosts', 'stamt', 'erlybrdst', 'totalvalue'] as const).flatMap((name) =>
    classNumbers.map((number) => [member(name, number), ''] as const),
  );
  return {
    ...Object.fromEntries(classes),
    pdvnt: 0,
    autoapprv: 0,
    pymntmdnw: 0,
    pymntmdnwaap: 0,
    pymntmdvnt: 0,
    pymntmd: 0,
    pydt: '',
    prrgs: '',
    prrdt: '',
    prcclss: '',
    ovrllnosts: '',
    ovralladded: '',
    erlybrdffr: 0,
    ffrtyp: '',
    erlybrddt: '',
    dscnttyp: '',
    dscntprcntg: '',
    dscntprz: '',
    ...noAccounts(),
    vntcnfrmaccno: '',
  };
}

export function isPaid({ pdvnt }: Pick<PostTerms, 'pdvnt'>): boolean {
  return same(pdvnt, 1);
}

/** The ticket classes that the organiser fills in; free events have none. */
export function usedClasses(terms: PostTerms): readonly ClassNumber[] {
  return isPaid(terms) ? classNumbers.slice(0, Number(terms.prcclss)) : [];
}

export function hasClasses(terms: PostTerms): boolean {
  return usedClasses(terms).length > 1;
}

/** The number at the beginning of a text; 0 without one. */
export function wholeNumber(text: Digit | null | undefined): number {
  return parseInt(String(text ?? ''), 10) || 0;
}

/** The seats of all classes, or of an event without any. */
export function seatSum(terms: PostTerms): number {
  const numbers = hasClasses(terms) ? usedClasses(terms) : ([1] as const);
  return numbers.reduce<number>((sum, number) => sum + wholeNumber(terms[member('nosts', number)]), 0);
}

/** Participants pay beforehand at once, or once they are approved: the one of the two boxes that is offered counts. */
export function paysBefore(terms: PostTerms): boolean {
  return isPaid(terms) && same(same(terms.autoapprv, 1) ? terms.pymntmdnw : terms.pymntmdnwaap, 1);
}

/** Whether all are to pay between their approval and the event: then there is a last day for it. */
export function asksPayDay(terms: PostTerms): boolean {
  return paysBefore(terms) && !same(terms.autoapprv, 1) && !same(terms.pymntmdvnt, 1);
}

/** Turns the price, approval or a way of paying on or off. Who pays before the event registers before it. */
export function switchPayment(
  terms: PostTerms,
  name: 'pdvnt' | 'autoapprv' | 'pymntmdnw' | 'pymntmdnwaap' | 'pymntmdvnt',
): void {
  terms[name] = same(terms[name], 1) ? 0 : 1;
  if (!same(terms.pymntmdvnt, 1) && (paysBefore(terms) || name === 'pymntmdnw')) terms.prrgs = 'Yes';
}

/** 0 when there is nothing to pay. */
function paymentPolicy(terms: PostTerms): 0 | 1 | 2 | 3 {
  const atEvent = isPaid(terms) && same(terms.pymntmdvnt, 1);
  if (paysBefore(terms)) return atEvent ? policyCodes.either : policyCodes.before;
  return atEvent ? policyCodes.there : 0;
}

export function hasOffer(terms: PostTerms): boolean {
  return isPaid(terms) && same(terms.erlybrdffr, 1);
}

/**
 * The early-bird price of a class, which is both shown and sent; absent without an offer, a price or a discount. Events
 * that are changed later have it in whole rupees.
 */
export function afterDiscount(terms: PostTerms, number: ClassNumber, whole = false): number | undefined {
  const price = terms[member('stamt', number)];
  const { dscnttyp, dscntprcntg, dscntprz } = terms;
  if (!hasOffer(terms) || !price || !dscnttyp) return undefined;
  const discount = dscnttyp === 'prz' ? Number(dscntprz) : Number(price) * (Number(dscntprcntg) / 100);
  const amount = paise(Number(price) - discount);
  if (isNaN(amount)) return undefined;
  return whole ? Math.trunc(amount) : amount;
}

/** Days that lie after the event, because its days have changed, are chosen anew. */
export function keepDaysBefore(terms: PostTerms, firstDay: string, lastDay: string): void {
  if (terms.pydt && terms.pydt > firstDay) terms.pydt = '';
  if (terms.prrdt && terms.prrdt > firstDay) terms.prrdt = '';
  if (terms.erlybrddt && terms.erlybrddt > lastDay) terms.erlybrddt = '';
}

/** The terms of an event that is there already. It has as many classes as the last one with a name tells. */
export function storedTerms(stored: Partial<Sent<PostTerms>>): PostTerms {
  const known = Object.entries(noTerms()).map(([name, nothing]) => [
    name,
    stored[name as keyof PostTerms] ?? nothing,
  ]);
  const terms = Object.fromEntries(known) as PostTerms;
  const named = classNumbers.filter((number) => terms[member('tcktnm', number)]);
  // A server may give the number as one; what is typed over it is text.
  const vntaccno = String(terms.vntaccno);
  return {
    ...terms,
    prcclss: named.at(-1) ?? 1,
    ovralladded: terms.ovrllnosts,
    vntaccno,
    vntcnfrmaccno: vntaccno,
  };
}

/**
 * What is sent: a copy without anything that the form doesn't show, and with what it works out. An event that is only
 * changed has its prices in whole rupees, and keeps the name of its one class.
 */
export function tidied(terms: PostTerms, changed = false): Sent<PostTerms> {
  const paid = isPaid(terms);
  const classes = hasClasses(terms);
  const offer = hasOffer(terms);
  const { ffrtyp, dscnttyp } = terms;
  const sent: Sent<PostTerms> = {
    ...terms,
    pymntmdnw: paid && same(terms.autoapprv, 1) ? terms.pymntmdnw : 0,
    pymntmdnwaap: paid && !same(terms.autoapprv, 1) ? terms.pymntmdnwaap : 0,
    pymntmdvnt: paid ? terms.pymntmdvnt : 0,
    pymntmd: paymentPolicy(terms),
    pydt: asksPayDay(terms) ? terms.pydt : null,
    prrdt: terms.prrgs === 'Yes' ? terms.prrdt : null,
    ovrllnosts: classes ? terms.ovrllnosts : '',
    ovralladded: seatSum(terms),
    erlybrdffr: offer ? 1 : 0,
    ffrtyp: offer ? ffrtyp : null,
    erlybrddt: offer && ffrtyp === 'date' ? terms.erlybrddt : null,
    dscnttyp: offer ? dscnttyp : null,
    dscntprcntg: offer && dscnttyp === 'prcntg' ? terms.dscntprcntg : null,
    dscntprz: offer && dscnttyp === 'prz' ? terms.dscntprz : null,
  };
  const used = usedClasses(terms);
  for (const number of classNumbers) {
    const isUsed = used.includes(number);
    if (!isUsed || !(classes || changed)) sent[member('tcktnm', number)] = null;
    if (!isUsed) sent[member('stamt', number)] = null;
    if (!isUsed && number > 1) sent[member('nosts', number)] = null;
    if (!isUsed || !offer || ffrtyp !== 'seat') sent[member('erlybrdst', number)] = null;
    sent[member('totalvalue', number)] = isUsed ? (afterDiscount(terms, number, changed) ?? null) : null;
  }
  if (!paid) {
    for (const name of [...appMembers, 'vntaccno', 'vntcnfrmaccno', 'vntifsc'] as const) sent[name] = null;
  }
  return sent;
}
