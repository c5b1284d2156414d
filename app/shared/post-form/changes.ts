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

/** What of a stored event the organiser can change, apart from its terms. */
export function organised(stored: OwnEvent): Organised {
  return taken(nothing, stored);
}

/** The members of a form's record, as the server has them. */
export function taken<Form extends object>(nothing: Form, stored: { [Name in keyof Form]?: unknown }): Form {
  return Object.fromEntries(
    Object.entries(nothing).map(([name, none]) => [name, name in stored ? stored[name as keyof Form] : none]),
  ) as Form;
}

/** The terms of an event that is there already. It has as many classes as the last one with a name tells. */
export function storedTerms(stored: Partial<Sent<PostTerms>>): PostTerms {
  const terms = taken(noTerms(), stored);
  const named = classNumbers.filter((number) => terms[member('tcktnm', number)]);
  // A server may give the number as one; what is typed over it is text.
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
 * A changed event as it counts. What the form doesn't show is as it was loaded, above all classes without a name: people may
 * hold tickets of them. So are the totals, until a number of seats has changed; then they are those of all ten classes.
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

/** What stands below a link that isn't one. */
export const linkLines: Record<keyof PostLinks, string> = {
  vntphtlnk: 'Please provide the Photo drive link 1 with http/https Prefix.',
  vntphtlnk1: 'Please provide the Photo drive link 2 with http/https Prefix.',
  vntvdlnk: 'Please provide the Video drive link 1 with http/https Prefix.',
  vntvdlnk1: 'Please provide the Video drive link 2 with http/https Prefix.',
  vntwbstlnk: 'Please provide the Website link with http/https Prefix',
  vntwbstlnk1: 'Please provide the Website link 2 with http/https Prefix.',
};

/** What is said of it when the event is saved. */
export function linkFault(name: keyof PostLinks): string {
  const which = { vntwbstlnk: 'Website link', vntwbstlnk1: 'Website link 2' }[name as string] ?? 'link';
  return `Please provide the ${which} with http/https Prefix`;
}
