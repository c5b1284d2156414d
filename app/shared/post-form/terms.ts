import type { Digit } from '../../../api/common';
import type { NewTerms, PostTerms, Sent } from '../../../api/terms';
import { same } from '../../rules/codes';
import { roundToPaise } from '../../rules/money';
import { appMembers, noAccounts, policyCodes } from '../../rules/payment';

export const classNumbers = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
export type ClassNumber = (typeof classNumbers)[number];

export const classMembers = ['tcktnm', 'nosts', 'stamt', 'erlybrdst', 'totalvalue'] as const;
type ClassMember = (typeof classMembers)[number];
type Later = Exclude<ClassNumber, 1>;

/** The name under which a record holds something of a ticket class: `nosts` of the first, `nosts2` of the second. */
export function member<Name extends ClassMember>(name: Name, number: ClassNumber): Name | `${Name}${Later}` {
  return number === 1 ? name : `${name}${number}`;
}

export function ofAllClasses<Name extends ClassMember>(name: Name): (Name | `${Name}${Later}`)[] {
  return classNumbers.map((number) => member(name, number));
}

/** One member of all ten ticket classes, empty: no names, no seats, ... */
export function ofNoClass<Name extends ClassMember>(name: Name): Record<Name | `${Name}${Later}`, ''> {
  return Object.fromEntries(ofAllClasses(name).map((name) => [name, ''])) as ReturnType<
    typeof ofNoClass<Name>
  >;
}

/** The terms that a new form starts with: a free event, and nothing else filled in. */
export function noTerms(): PostTerms {
  return {
    autoapprv: '0',
    prcclss: '',
    ...ofNoClass('tcktnm'),
    ...ofNoClass('nosts'),
    ...ofNoClass('stamt'),
    ...ofNoClass('totalvalue'),
    ovrllnosts: '',
    ovralladded: '',
    pdvnt: '0',
    erlybrdffr: '0',
    ffrtyp: '',
    ...ofNoClass('erlybrdst'),
    erlybrddt: '',
    dscnttyp: '',
    dscntprcntg: '',
    dscntprz: '',
    ...noAccounts(),
    vntcnfrmaccno: '',
    pymntmd: '0',
  };
}

export function isPaidEvent({ pdvnt }: Pick<PostTerms, 'pdvnt'>): boolean {
  return same(pdvnt, 1);
}

/** The ticket classes that the organiser fills in; free events have none. */
export function usedClasses(terms: PostTerms): readonly ClassNumber[] {
  return isPaidEvent(terms) ? classNumbers.slice(0, Number(terms.prcclss)) : [];
}

export function hasSeveralClasses(terms: PostTerms): boolean {
  return usedClasses(terms).length > 1;
}

/** The number at the beginning of a text; 0 without one. */
export function wholeNumber(text: Digit | null | undefined): number {
  return parseInt(String(text ?? ''), 10) || 0;
}

/**
 * The sum of the seats in these ticket classes. By default, the classes that the form shows; without classes, the only
 * number of seats.
 */
export function seatSum(
  terms: PostTerms,
  numbers: readonly ClassNumber[] = hasSeveralClasses(terms) ? usedClasses(terms) : [1],
): number {
  return numbers.reduce<number>((sum, number) => sum + wholeNumber(terms[member('nosts', number)]), 0);
}

/**
 * True if participants can pay before the event. There is one tick box for it with automatic approval, and one without;
 * only the box that is shown counts.
 */
export function asksToPayBefore(terms: NewTerms): boolean {
  return isPaidEvent(terms) && same(same(terms.autoapprv, 1) ? terms.pymntmdnw : terms.pymntmdnwaap, 1);
}

/** True if everybody has to pay between approval and event, so the form asks for the last day to pay. */
export function asksPayDay(terms: NewTerms): boolean {
  return asksToPayBefore(terms) && !same(terms.autoapprv, 1) && !same(terms.pymntmdvnt, 1);
}

/**
 * Toggles automatic approval or a way of paying. Participants who have to pay before the event also have to register.
 */
export function switchPayment(
  terms: NewTerms,
  name: 'autoapprv' | 'pymntmdnw' | 'pymntmdnwaap' | 'pymntmdvnt',
): void {
  terms[name] = same(terms[name], 1) ? 0 : 1;
  if (!same(terms.pymntmdvnt, 1) && (asksToPayBefore(terms) || name === 'pymntmdnw')) terms.prrgs = 'Yes';
}

/** The code for when participants pay. It stays as it was if no way of paying is chosen. */
function paymentPolicy(terms: NewTerms): Digit {
  const atEvent = isPaidEvent(terms) && same(terms.pymntmdvnt, 1);
  if (asksToPayBefore(terms)) return atEvent ? policyCodes.either : policyCodes.before;
  return atEvent ? policyCodes.there : terms.pymntmd;
}

export function hasOffer(terms: PostTerms): boolean {
  return isPaidEvent(terms) && same(terms.erlybrdffr, 1);
}

/**
 * Updates the prices after the discount, once the discount or a ticket price has changed. A class without a price keeps
 * its old amount.
 */
export function applyDiscount(terms: PostTerms, numbers: readonly ClassNumber[] = classNumbers): void {
  const { dscnttyp, dscntprcntg, dscntprz } = terms;
  if (!dscnttyp) return;
  for (const number of numbers) {
    const price = terms[member('stamt', number)];
    if (!price) continue;
    const discount = dscnttyp === 'prz' ? Number(dscntprz) : Number(price) * (Number(dscntprcntg) / 100);
    // What costs nothing stays free, whatever the discount.
    const amount = roundToPaise(Number(price) && Number(price) - discount);
    terms[member('totalvalue', number)] = isNaN(amount) ? '' : amount;
  }
}

/**
 * Clears the last days to pay, to register and of the offer that lie after the event now, because its days have
 * changed.
 */
export function clearLateDays(terms: NewTerms, firstDay: string, lastDay: string): void {
  if (terms.pydt && terms.pydt > firstDay) terms.pydt = '';
  if (terms.prrdt && terms.prrdt > firstDay) terms.prrdt = '';
  if (terms.erlybrddt && terms.erlybrddt > lastDay) terms.erlybrddt = '';
}

/**
 * A copy of a new event's record, ready to be sent. Members that its own options rule out are null; ticket classes and
 * ways of paying that the form doesn't show are empty or 0.
 */
export function tidied<Terms extends NewTerms>(terms: Terms): Omit<Terms, keyof NewTerms> & Sent<NewTerms> {
  const paid = isPaidEvent(terms);
  const classes = hasSeveralClasses(terms);
  const approved = same(terms.autoapprv, 1);
  const ffrtyp = hasOffer(terms) && terms.ffrtyp;
  const dscnttyp = hasOffer(terms) && terms.dscnttyp;
  const sent: Omit<Terms, keyof NewTerms> & Sent<NewTerms> = { ...terms };

  const hidden = paid ? classNumbers.slice(usedClasses(terms).length) : [];
  const unseen = hidden.flatMap((number) => classMembers.map((name) => member(name, number)));
  for (const name of [...unseen, ...(paid && !classes ? (['tcktnm'] as const) : [])]) {
    if (sent[name]) sent[name] = '';
  }
  if (sent.pydt && !asksPayDay(terms)) sent.pydt = '';

  const ruledOut: [boolean, (keyof NewTerms)[]][] = [
    [approved || (paid && same(terms.pymntmdvnt, 1)), ['pydt']],
    [terms.prrgs === 'No', ['prrdt']],
    [!paid, ['vntaccno', 'vntcnfrmaccno', 'vntifsc', ...appMembers]],
    [!paid, [...ofAllClasses('nosts').slice(1), ...ofAllClasses('tcktnm'), ...ofAllClasses('stamt')]],
    [!hasOffer(terms), ['ffrtyp', 'dscnttyp']],
    [ffrtyp !== 'date', ['erlybrddt']],
    [ffrtyp !== 'seat', ofAllClasses('erlybrdst')],
    [dscnttyp !== 'prcntg', ['dscntprcntg']],
    [dscnttyp !== 'prz', ['dscntprz']],
  ];
  for (const name of ruledOut.flatMap(([isSo, names]) => (isSo ? names : []))) sent[name] = null;

  const box = (name: 'pymntmdnw' | 'pymntmdnwaap' | 'pymntmdvnt', shows: boolean) =>
    paid && (shows || !same(terms[name], 1)) ? terms[name] : 0;
  return Object.assign(sent, {
    erlybrdffr: paid ? terms.erlybrdffr : 0,
    pymntmdnw: box('pymntmdnw', approved),
    pymntmdnwaap: box('pymntmdnwaap', !approved),
    pymntmdvnt: box('pymntmdvnt', true),
    pymntmd: paymentPolicy(terms),
    ovrllnosts: wholeNumber(terms.ovrllnosts),
    ovralladded: seatSum(terms),
  });
}
