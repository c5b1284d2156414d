import type { Digit, PayeeAccounts } from './common';

type Later = 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10;

/** A member for each ticket class: `nosts` for the first, `nosts2` to `nosts10` for the others. */
type Classes<Name extends string> = Partial<Record<Name | `${Name}${Later}`, Digit | null>>;

/** The regular price while early-bird seats of the class are left: `stamt1`, `stamt21` … `stamt101`. */
type SeatPrices = Partial<Record<`stamt${'' | Later}1`, Digit | null>>;

/** Up to ten ticket classes: name, seats, regular price, early-bird seats, price after discount. */
export interface Ticketed
  extends
    Classes<'tcktnm'>,
    Classes<'nosts'>,
    Classes<'stamt'>,
    Classes<'erlybrdst'>,
    Classes<'totalvalue'>,
    SeatPrices {
  /** 1 when there is an early-bird offer. */
  erlybrdffr: Digit;
  /** Whether the offer ends after a day (`erlybrddt`) or with its last seat. */
  ffrtyp: 'date' | 'seat' | '';
  erlybrddt: string | null;
  dscnttyp: 'prcntg' | 'prz' | '';
  dscntprcntg: Digit;
  dscntprz: Digit;
}

/** "1" for each meal that is provided, or for `ntapplcbl` if there is no food. */
export interface Food {
  brkfst: Digit;
  lnch: Digit;
  dnnr: Digit;
  cffsncks: Digit;
  ntapplcbl: Digit;
}

export interface Questions {
  qust1: string;
  qust2: string;
  qust3: string;
  qust4: string;
  qust5: string;
}

export interface Answers {
  ansr1: string;
  ansr2: string;
  ansr3: string;
  ansr4: string;
  ansr5: string;
}

export interface PostLinks {
  vntphtlnk: string;
  vntphtlnk1: string;
  vntvdlnk: string;
  vntvdlnk1: string;
  vntwbstlnk: string;
  vntwbstlnk1: string;
}

/** The details that college events and those of other organisers share. */
export interface EventDetails extends Ticketed, PayeeAccounts, Food, Questions, PostLinks {
  vntid: Digit;
  // Flags: each is empty if there is no such poster picture.
  avatar: string;
  avatar1: string;
  avatar2: string;
  reqcontent: string;
  vntdt: string;
  startdt: string;
  enddt: string;
  /** "2" once the organiser has cancelled the event. */
  active: Digit;
  /** 0 free, 1 paid. */
  pdvnt: Digit;
  /** When participants pay: 1 before the event, 2 at the venue, 3 either. */
  pymntmd: Digit;
  /** 1 applications are approved at once, 0 the organiser looks at each. */
  autoapprv: Digit;
  // Whether participants have to register before the event, and until when.
  prrgs: 'Yes' | 'No' | '';
  prrdt: string | null;
  /** The last day to pay. */
  pydt: string | null;
}

/** Why an application is refused: "applied", "noteligible", "seats filled". */
export interface Refusal {
  error?: { text: string };
}
