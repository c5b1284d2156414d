import type { Food, PostLinks } from '../../../api/posts';
import type { NewTerms, PostTerms } from '../../../api/terms';
import type { Check } from '../../rules/checks';
import { isGiven, same } from '../../rules/codes';
import { appMembers, policyCodes } from '../../rules/payment';
import {
  accountNumber,
  branchCode,
  hasOnlyDigits,
  keeps,
  mobileNumber,
  sharedLink,
  upiId,
} from '../../rules/typed';
import { withHidden } from './changes';
import {
  type ClassNumber,
  asksPayDay,
  hasSeveralClasses,
  hasOffer,
  isPaidEvent,
  member,
  asksToPayBefore,
  seatSum,
  usedClasses,
  wholeNumber,
} from './terms';

/*
 * What the forms for posts check, in groups. A form lists the groups that it needs in its own order, between the checks
 * of its own fields, and hands all to `passes`.
 */

type LinkName = keyof PostLinks;

const linkNames: readonly LinkName[] = [
  'vntphtlnk',
  'vntphtlnk1',
  'vntvdlnk',
  'vntvdlnk1',
  'vntwbstlnk',
  'vntwbstlnk1',
];

/**
 * `words` gives the toast for each invalid link. `prefixed` is false for stored events, whose links may lack the
 * "http".
 */
export function linkChecks(links: PostLinks, words: (name: LinkName) => string, prefixed = true): Check[] {
  return linkNames.map((name) => {
    const link = links[name];
    const fits = !link || (keeps(link, sharedLink) && (!prefixed || link.startsWith('http')));
    return [fits, words(name), name];
  });
}

/**
 * The checks of a changed event's tickets and accounts. Ticket classes can't lose seats, or their name or price,
 * because people may hold tickets of them. What an older event lacks may stay missing.
 */
export function changedTermsChecks(terms: PostTerms, stored: PostTerms): Check[] {
  // The first of several classes may have been free from the start, so its old price always passes.
  const isPriced = Number(terms.stamt) > 0 || (hasSeveralClasses(stored) && terms.stamt === stored.stamt);
  const raised = (number: ClassNumber) => {
    const name = member('nosts', number);
    return wholeNumber(terms[name]) >= wholeNumber(stored[name]);
  };
  const lowered = 'Please Fill No. of Seats Higher than Previously Provided';
  return [
    [!!wholeNumber(terms.nosts), 'Please Fill number of Seats', 'nosts'],
    [raised(1), lowered, 'nosts'],
    ...offerChecks(terms, stored),
    [!isPaidEvent(terms) || isPriced, 'Please Fill Seat Amount', 'stamt'],
    ...usedClasses(terms)
      .slice(1)
      .map((number): Check => [
        raised(number),
        `${lowered} for Ticket Class (${number})!!`,
        member('nosts', number),
      ]),
    ...classChecks(terms, stored),
    seatSumCheck(withHidden(terms, stored)),
    ...changedPayeeChecks(terms, stored),
  ];
}

/**
 * An organiser who is paid only at the event needs no account, and one with a payment app needs no bank account. The
 * format of a stored bank account isn't checked until somebody changes it.
 */
function changedPayeeChecks(terms: PostTerms, stored: PostTerms): Check[] {
  if (!isPaidEvent(terms)) return [];
  const { vntaccno, vntcnfrmaccno, vntifsc, pymntmd } = terms;
  const atEvent = same(pymntmd, policyCodes.there);
  const isOptional = atEvent || appMembers.some((name) => terms[name]);
  const isTyped = accountMembers.some((name) => terms[name] !== stored[name]);
  return [
    [isOptional || (!!vntaccno && !!vntcnfrmaccno && !!vntifsc), 'Please Check Payment Method', 'payee'],
    [isOptional || vntaccno === vntcnfrmaccno, 'Please Check Account Details', 'vntcnfrmaccno'],
    ...(isTyped ? accountChecks(terms, atEvent) : []),
    ...upiChecks(terms, {
      vntgglpyupi: 'Please check Google Pay UPI ID',
      vntgglpynmbr: 'Please check Google Pay Phone Number',
      vntphnpeupi: 'Please check PhonePe UPI ID',
      vntphnpenmbr: 'Please check PhonePe Phone Number',
      vntpytmupi: 'Please check Paytm UPI ID',
      vntpytmnmbr: 'Please check Paytm Phone Number',
    }),
  ];
}

/** The checks of a new event's registration, tickets, food and payment. */
export function termsChecks(terms: NewTerms, food: Food): Check[] {
  return [
    ...paymentChecks(terms),
    ...ticketChecks(terms),
    foodCheck(food),
    ...payeeChecks(terms),
    ...offerChecks(terms),
    seatSumCheck({ ...terms, ovralladded: seatSum(terms) }),
  ];
}

function paymentChecks(terms: NewTerms): Check[] {
  const payable = asksToPayBefore(terms) || same(terms.pymntmdvnt, 1);
  return [
    [!isPaidEvent(terms) || payable, 'Please Select Payment mode for the users to pay!!', 'pymntmd'],
    [!asksPayDay(terms) || !!terms.pydt, 'Please Check Pay on or Before Date!!', 'pydt'],
    [!!terms.prrgs, 'Please Check Prior registration!!', 'prrgs'],
    [terms.prrgs !== 'Yes' || !!terms.prrdt, 'Please Select Prior date to register!!', 'prrdt'],
  ];
}

function ticketChecks(terms: PostTerms): Check[] {
  const paid = isPaidEvent(terms);
  const several = hasSeveralClasses(terms);
  return [
    [!paid || !!usedClasses(terms).length, 'Please Select Number of Classes for Ticket Pricing!!', 'prcclss'],
    [
      !several || !!wholeNumber(terms.ovrllnosts),
      'Please Enter Overall Number of Seat Count!!',
      'ovrllnosts',
    ],
    [
      !paid || several || (hasPrice(terms, 1) && Number(terms.stamt) > 0),
      'Please Enter Ticket Price!!',
      'stamt',
    ],
    [several || wholeNumber(terms.nosts) > 0, 'Please Check Number of Seats!!', 'nosts'],
    ...classChecks(terms),
  ];
}

/**
 * Checks that every ticket class has a name, seats and a price. What a stored class lacks may stay missing, until the
 * class gets a name.
 */
function classChecks(terms: PostTerms, stored?: PostTerms): Check[] {
  if (!hasSeveralClasses(terms)) return [];
  const before = stored && hasSeveralClasses(stored) ? usedClasses(stored) : [];
  return usedClasses(terms).map((number) => {
    const name = member('tcktnm', number);
    const seats = member('nosts', number);
    const isNew = !before.includes(number) || (!stored?.[name] && !!terms[name]);
    const isAsBefore = (field: keyof PostTerms) =>
      !isNew && String(terms[field] || '') === String(stored?.[field] || '');
    const complete =
      (!!terms[name] || isAsBefore(name)) &&
      (!!wholeNumber(terms[seats]) || isAsBefore(seats)) &&
      (hasPrice(terms, number) || isAsBefore(member('stamt', number)));
    const which = number === 1 ? 'for Class1' : `Class${number}`;
    return [complete, `Please Enter Ticket Name, Quantity and Ticket Price ${which}!!`, name];
  });
}

function hasPrice(terms: PostTerms, number: ClassNumber): boolean {
  const price = String(terms[member('stamt', number)] ?? '');
  return !!price && hasOnlyDigits(price);
}

export function foodCheck({ ntapplcbl, brkfst, lnch, dnnr, cffsncks }: Food): Check {
  const answered = [ntapplcbl, brkfst, lnch, dnnr, cffsncks].some((flag) => same(flag, 1));
  return [answered, 'Please Check Food & Refreshment Availability Details!!', 'food'];
}

/** Checks the accounts that participants pay to. An organiser who is paid only at the event needs none. */
function payeeChecks(terms: NewTerms): Check[] {
  if (!isPaidEvent(terms)) return [];
  const atEvent = same(terms.pymntmdvnt, 1);
  return [
    ...accountChecks(terms, atEvent && !asksToPayBefore(terms)),
    ...upiChecks(
      terms,
      {
        vntgglpyupi: 'Please Check Google Pay UPI ID!!',
        vntgglpynmbr: 'Please Check Google Pay Number!!',
        vntpytmnmbr: 'Please Check Paytm Number ID!!',
        vntpytmupi: 'Please Check Paytm UPI ID!!',
        vntphnpenmbr: 'Please Check PhonePe Number!!',
        vntphnpeupi: 'Please Check PhonePe UPI ID!!',
      },
      atEvent,
    ),
  ];
}

const accountMembers = ['vntaccno', 'vntcnfrmaccno', 'vntifsc'] as const;

/**
 * Checks the bank account. If it `isOptional`, parts may be missing, but an invalid account number is still refused.
 */
function accountChecks(terms: PostTerms, isOptional: boolean): Check[] {
  const { vntaccno, vntcnfrmaccno, vntifsc } = terms;
  const upi = appMembers.some((name) => terms[name]);
  return [
    [
      isOptional || !!vntaccno || (upi && !vntcnfrmaccno && !vntifsc),
      'Please Enter Account Number or UPI ID/Number!!',
      'payee',
    ],
    [keeps(vntaccno, accountNumber), 'Please Check Account Number!!', 'vntaccno'],
    [
      isOptional || vntaccno === vntcnfrmaccno || (!vntaccno && !vntifsc),
      'Please Enter Matching Account Number!!',
      'vntcnfrmaccno',
    ],
    [
      isOptional || (!!vntifsc && keeps(vntifsc, branchCode)) || (!vntaccno && !vntcnfrmaccno),
      'Please Enter IFSC Code!!',
      'vntifsc',
    ],
  ];
}

/**
 * Checks the accounts in payment apps, in the order of `words`. If users can pay `atEvent`, only a text that is too
 * long is refused.
 */
function upiChecks(
  terms: PostTerms,
  words: Readonly<Record<(typeof appMembers)[number], string>>,
  atEvent = false,
): Check[] {
  return (Object.keys(words) as (keyof typeof words)[]).map((name) => {
    const rule = name.endsWith('upi') ? upiId : mobileNumber;
    return [keeps(terms[name], atEvent ? { most: rule.most } : rule), words[name], name];
  });
}

/**
 * Checks the early-bird offer, if there is one. The prices of a `stored` event are compared in whole rupees, as they
 * are sent, and its old discount always passes.
 */
function offerChecks(terms: PostTerms, stored?: PostTerms): Check[] {
  if (!hasOffer(terms)) return [];
  const { ffrtyp, dscnttyp } = terms;
  const bySeat = ffrtyp === 'seat';
  const [, ...later] = usedClasses(terms);
  const earlySeats = (number: ClassNumber) => wholeNumber(terms[member('erlybrdst', number)]);
  const seatsLeft = (number: ClassNumber) =>
    !bySeat || earlySeats(number) < wholeNumber(terms[member('nosts', number)]);
  const discountField = dscnttyp === 'prz' ? 'dscntprz' : 'dscntprcntg';
  const discount = String(terms[discountField] ?? '');
  const amount = (number: ClassNumber) => {
    const amount = terms[member('totalvalue', number)];
    return stored ? wholeNumber(amount) : Number(amount);
  };
  // Compares numbers in place of texts, because the server may send "20.00".
  const isAsStored = (name: keyof PostTerms) =>
    isGiven(stored?.[name]) && Number(terms[name]) === Number(stored[name]);
  // A later class may be free already, or lack a price after the discount. The discount must not make it free.
  const mayBeFree = (number: ClassNumber) =>
    number > 1 && (!Number(terms[member('stamt', number)]) || !isGiven(terms[member('totalvalue', number)]));
  const isFair = (number: ClassNumber) => amount(number) > 0 || (!amount(number) && mayBeFree(number));
  const isKept = (number: ClassNumber) =>
    isAsStored(discountField) && isAsStored(member('totalvalue', number));
  return [
    [!!ffrtyp, 'Please Enter Offer Type!!', 'ffrtyp'],
    [
      bySeat ? !!earlySeats(1) : !!terms.erlybrddt,
      'Please Enter Offer Till (Or) Number of Seats!!',
      bySeat ? 'erlybrdst' : 'erlybrddt',
    ],
    ...later.map((number): Check => [
      !bySeat || !!earlySeats(number),
      `Please Enter EarlyBird Seat Count for Ticket Class (${number})!!`,
      member('erlybrdst', number),
    ]),
    [
      seatsLeft(1),
      'EarlyBird Seat Count is Greater than (Or) Equal to Total Seat!!',
      bySeat ? 'erlybrdst' : 'erlybrddt',
    ],
    ...later.map((number): Check => [
      seatsLeft(number),
      `EarlyBird Seat Count for Class(${number}) is Greater than (Or) Equal to Total Seat!!`,
      member('erlybrdst', number),
    ]),
    [!!dscnttyp, 'Please Enter Discount Type!!', 'dscnttyp'],
    [
      !!discount && (hasOnlyDigits(discount) || isAsStored(discountField)),
      'Please Check Discount Detail!!',
      discountField,
    ],
    [
      ([1, ...later] as const).every((number) => isFair(number) || isKept(number)),
      'Please Check Discount Amount, It seems Greater than Actual Price!!',
      discountField,
    ],
  ];
}

function seatSumCheck(terms: PostTerms): Check {
  const fits = !hasSeveralClasses(terms) || wholeNumber(terms.ovrllnosts) === wholeNumber(terms.ovralladded);
  return [fits, "Total Number of Seat Doesn't Match with Number of Seats in Classes", 'ovrllnosts'];
}
