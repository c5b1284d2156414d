import type { FirstTerms, Organised, OwnEvent } from '../../../api/organisers';
import type { PostLinks } from '../../../api/posts';
import type { PostTerms } from '../../../api/terms';
import { holds } from '../../rules/stored';
import { seatSum, tidied, wholeNumber } from './terms';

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
  const names = Object.keys(nothing) as (keyof Organised)[];
  return { ...nothing, ...Object.fromEntries(names.map((name) => [name, stored[name] ?? ''])) };
}

/**
 * Whether a post stands as it was sent, by what the server tells of it. Nobody can tell a new picture from the one
 * before: then this fails.
 */
export function hasArrived(stored: object, sent: object): boolean {
  const known = Object.entries(sent).filter(([name]) => name in stored);
  if (known.some(([, value]) => /^data:image/.test(String(value)))) throw new Error('There is a new picture');
  return holds(stored, Object.fromEntries(known));
}

const firstTerms: readonly string[] = [
  'pymntmdnw',
  'pymntmdnwaap',
  'pymntmdvnt',
  'prrgs',
  'prrdt',
  'pydt',
] satisfies FirstTerms[];

/** Seats and prices after a discount, of any ticket class. */
const counted = /^(nosts|erlybrdst|totalvalue)\d*$/;

/**
 * The changed terms as they are sent, in whole rupees; how participants pay was settled before. The two totals stay as
 * they are stored until a number of seats has changed.
 */
export function changedTerms(terms: PostTerms, stored: PostTerms): Omit<PostTerms, FirstTerms> {
  const members = Object.entries(tidied(terms, true))
    .filter(([name]) => !firstTerms.includes(name))
    .map(([name, value]) => [name, value && counted.test(name) ? wholeNumber(value) : (value ?? '')]);
  const isCounted = seatSum(terms) !== seatSum(stored) || terms.ovrllnosts !== stored.ovrllnosts;
  const totals = isCounted
    ? { ovrllnosts: wholeNumber(terms.ovrllnosts), ovralladded: seatSum(terms) }
    : { ovrllnosts: stored.ovrllnosts, ovralladded: stored.ovralladded };
  return { ...Object.fromEntries(members), ...totals, pymntmd: terms.pymntmd } as Omit<PostTerms, FirstTerms>;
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
