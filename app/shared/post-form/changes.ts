import type { Organised, OwnEvent } from '../../../api/organisers';
import type { PostLinks } from '../../../api/posts';
import type { PostTerms, Sent } from '../../../api/terms';
import { same } from '../../rules/codes';
import {
  classMembers,
  classNumbers,
  hasSeveralClasses,
  member,
  noTerms,
  ofAllClasses,
  seatSum,
  usedClasses,
  wholeNumber,
} from './terms';

const nothing: Organised = {
  vntname: '',
  vntsid: '',
  avatar: '',
  avatar1: '',
  avatar2: '',
  reqcontent: '',
  vntphtlnk: '',
  vntphtlnk1: '',
  vntvdlnk: '',
  vntvdlnk1: '',
  vntwbstlnk: '',
  vntwbstlnk1: '',
  qust1: '',
  qust2: '',
  qust3: '',
  qust4: '',
  qust5: '',
};

/** The texts, pictures, links and questions of a stored event, which its organiser can change. */
export function organised(stored: OwnEvent): Organised {
  return pickStored(nothing, stored);
}

/**
 * Picks a form's members out of a stored record. `defaults` has all of them, with the values for those that are
 * missing.
 */
export function pickStored<Form extends object>(
  defaults: Form,
  stored: { [Name in keyof Form]?: unknown },
): Form {
  return Object.fromEntries(
    Object.entries(defaults).map(([name, none]) => [
      name,
      name in stored ? stored[name as keyof Form] : none,
    ]),
  ) as Form;
}

/** The terms of a stored event, as a form holds them. The last ticket class with a name gives the number of classes. */
export function storedTerms(stored: Partial<Sent<PostTerms>>): PostTerms {
  const terms = pickStored(noTerms(), stored);
  const named = classNumbers.filter((number) => terms[member('tcktnm', number)]);
  // A text, even if the server sends a number: the two account numbers are compared by `===`, and typed ones are texts.
  const vntaccno = String(terms.vntaccno ?? '');
  return {
    ...terms,
    prcclss: named.at(-1) ?? 1,
    ovralladded: terms.ovrllnosts,
    vntaccno,
    vntcnfrmaccno: vntaccno,
  };
}

/**
 * Adds what the form doesn't show to a changed event, as it was loaded. Above all, these are ticket classes without a
 * name, because people may hold tickets of them. The two totals also stay as loaded, until a number of seats changes;
 * then the sum counts all ten classes.
 */
export function withHidden(terms: PostTerms, stored: PostTerms): PostTerms {
  const hidden = classNumbers.slice(usedClasses(terms).length || 1);
  const unseen = hidden.flatMap((number) => classMembers.map((name) => member(name, number)));
  const kept = [...unseen, ...(hasSeveralClasses(terms) ? [] : (['tcktnm', 'ovrllnosts'] as const))];
  const whole = { ...terms, ...Object.fromEntries(kept.map((name) => [name, stored[name]])) };
  const ovrllnosts = wholeNumber(whole.ovrllnosts);
  const ovralladded = seatSum(whole, classNumbers);
  const isCounted =
    ovralladded !== seatSum(stored, classNumbers) || ovrllnosts !== wholeNumber(stored.ovrllnosts);
  return { ...whole, ...(isCounted && { ovrllnosts, ovralladded }) };
}

const counted = new Set<string>(
  (['nosts', 'erlybrdst', 'totalvalue'] as const).flatMap((name) => ofAllClasses(name)),
);

/** The terms that a changed event is sent with. Seats and prices after the discount are whole numbers. */
export function changedTerms(terms: PostTerms, stored: PostTerms): PostTerms {
  const { ffrtyp, dscnttyp } = terms;
  const offer = same(terms.erlybrdffr, 1);
  const sent = {
    ...withHidden(terms, stored),
    ...(!offer && { ffrtyp: '', dscnttyp: '' }),
    ...(!(offer && ffrtyp === 'date') && { erlybrddt: '' }),
    ...(!(offer && ffrtyp === 'seat') && { erlybrdst: '' }),
    ...(!(offer && dscnttyp === 'prcntg') && { dscntprcntg: '' }),
    ...(!(offer && dscnttyp === 'prz') && { dscntprz: '' }),
  };
  const whole = Object.entries(sent).map(([name, value]) => [
    name,
    value && counted.has(name) ? wholeNumber(value) : value,
  ]);
  return Object.fromEntries(whole) as PostTerms;
}

/** The error texts below links that aren't valid. */
export const linkLines: Record<keyof PostLinks, string> = {
  vntphtlnk: 'Please provide the Photo drive link 1 with http/https Prefix.',
  vntphtlnk1: 'Please provide the Photo drive link 2 with http/https Prefix.',
  vntvdlnk: 'Please provide the Video drive link 1 with http/https Prefix.',
  vntvdlnk1: 'Please provide the Video drive link 2 with http/https Prefix.',
  vntwbstlnk: 'Please provide the Website link with http/https Prefix',
  vntwbstlnk1: 'Please provide the Website link 2 with http/https Prefix.',
};

/** The toast for an invalid link when the event is saved. */
export function linkFault(name: keyof PostLinks): string {
  const which = { vntwbstlnk: 'Website link', vntwbstlnk1: 'Website link 2' }[name as string] ?? 'link';
  return `Please provide the ${which} with http/https Prefix`;
}
