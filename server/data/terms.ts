/*
 * Composes the terms of an event from its index: remainders choose the price, food, questions and
 * links, so neighbouring events differ. `terms` spreads the parts into one object, where later
 * parts replace earlier ones. The day passed in also becomes the registration or payment date of
 * some events.
 */
import type { Food, PostLinks, Questions, Ticketed } from '../../api/posts';
import type { EventDetails } from '../../api/posts';
import { noAccounts, payeeAccounts } from '../../app/rules/payment';
import { accountsOf } from './accounts';
import type { Ground } from './ground';
import { noQuestions } from './questions';

/**
 * Names the members that `terms` doesn't build. Any other required member of `EventDetails` must
 * come from one of the parts, or the compiler complains.
 */
type Terms = Omit<
  EventDetails,
  'avatar' | 'avatar1' | 'avatar2' | 'vntid' | 'vntdt' | 'startdt' | 'enddt' | 'reqcontent'
>;
/**
 * Each price has to state `pymntmd` and `autoapprv`; the rest is optional.
 */
type Price = Partial<Ticketed> & Pick<EventDetails, 'pymntmd' | 'autoapprv'>;

/**
 * Spread before the price, so that a price names only the offer members it needs and a free event
 * has no offer.
 */
const noOffer: Ticketed = {
  erlybrdffr: '0',
  ffrtyp: '',
  erlybrddt: null,
  dscnttyp: '',
  dscntprcntg: '',
  dscntprz: '',
};

/** How events charge: with and without classes and offers, under every way of paying. */
const prices: ((ground: Ground, day: string) => Price)[] = [
  () => ({ stamt: '150', nosts: '80', pymntmd: '1', autoapprv: '1' }),
  (ground, day) => ({
    tcktnm: 'Balcony',
    nosts: '60',
    stamt: '300',
    totalvalue: '270',
    tcktnm2: 'Front Rows',
    nosts2: '40',
    stamt2: '500',
    totalvalue2: '450',
    tcktnm3: 'Sofa',
    nosts3: '10',
    stamt3: '1200',
    totalvalue3: '1080',
    erlybrdffr: '1',
    ffrtyp: 'date',
    erlybrddt: [day, ground.day(2)].sort()[0],
    dscnttyp: 'prcntg',
    dscntprcntg: '10',
    pymntmd: '3',
    autoapprv: '1',
  }),
  () => ({
    tcktnm: 'Early Entry',
    nosts: '50',
    // Early-bird seats of this class are left, those of the next one are gone.
    stamt: '400',
    stamt1: '400',
    erlybrdst: '15',
    totalvalue: '350',
    tcktnm2: 'Regular',
    nosts2: '100',
    stamt2: '250',
    erlybrdst2: '20',
    totalvalue2: '200',
    erlybrdffr: '1',
    ffrtyp: 'seat',
    dscnttyp: 'prz',
    dscntprz: '50',
    pymntmd: '1',
    autoapprv: '1',
  }),
  (ground) => ({
    tcktnm: 'General',
    nosts: '120',
    stamt: '99',
    totalvalue: '79',
    erlybrdffr: '1',
    ffrtyp: 'date',
    erlybrddt: ground.day(-3),
    dscnttyp: 'prz',
    dscntprz: '20',
    pymntmd: '2',
    autoapprv: '1',
  }),
  () => ({
    tcktnm: 'Visitor',
    nosts: '200',
    stamt: '50',
    tcktnm2: 'Participant',
    nosts2: '40',
    stamt2: '350',
    pymntmd: '3',
    autoapprv: '0',
  }),
];

/** The terms of an event on this day: price, accounts, food, questions and so on. Payments go to this phone number. */
export function terms(ground: Ground, index: number, paid: boolean, phone: string, day: string): Terms {
  // A paid event with index 12 takes price 6 % 5 = 1, the one with three classes, and as 12 % 5 is
  // 2 it also needs registration by `day`. Two neighbouring indexes, such as 12 and 13, share a
  // price.
  const registers = index % 5 === 2;
  return {
    active: index % 17 === 0 ? '2' : '1',
    pdvnt: paid ? '1' : '0',
    ...noOffer,
    ...(paid
      ? prices[Math.floor(index / 2) % prices.length](ground, day)
      : { nosts: '100', pymntmd: '', autoapprv: index % 4 === 3 ? '0' : '1' }),
    ...(paid ? payeeAccounts(accountsOf(phone, index)) : noAccounts()),
    ...food(index),
    ...questions(index),
    ...links(index),
    prrgs: registers ? 'Yes' : 'No',
    prrdt: registers ? day : null,
    pydt: paid && index % 5 === 0 ? day : null,
  };
}

export function food(index: number): Food {
  // Gives "1" if the index's remainder by four is among the days. Index 5 has remainder 1, hence
  // `brkfst` and `lnch`. Remainder 0 sets `ntapplcbl` alone, so it never appears together with a
  // meal.
  const served = (...days: number[]) => (days.includes(index % 4) ? '1' : '');
  return {
    brkfst: served(1),
    lnch: served(1, 2),
    dnnr: '',
    cffsncks: served(2, 3),
    ntapplcbl: served(0),
  };
}

function questions(index: number): Questions {
  if (index % 4 === 1) return { ...noQuestions, qust1: 'How did you hear of us?' };
  // Index 10 gets here, index 6 doesn't. `qust2` stays empty between two questions, so readers
  // can't stop at the first empty one.
  if (index % 8 === 2) return { ...noQuestions, qust1: 'Do you need parking?', qust3: 'Your T-shirt size?' };
  return noQuestions;
}

function links(index: number): PostLinks {
  // The links vary in form: without a scheme, with http and with https. Index 1 has the first two,
  // index 9 the last two, and index 2 none.
  return {
    vntphtlnk: index % 3 === 1 ? 'photos.example.com/last-year' : '',
    vntphtlnk1: '',
    vntvdlnk: index % 4 === 1 ? 'http://videos.example.com/trailer' : '',
    vntvdlnk1: '',
    vntwbstlnk: index % 3 ? '' : 'https://events.example.com',
    vntwbstlnk1: '',
  };
}
