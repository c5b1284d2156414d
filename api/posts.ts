import type { Digit, PayeeAccounts } from './common';

type Later = 2 | 3 | 4 | 5 | 6 | 7 | 8 | 9 | 10;

/** A member of the first ticket class, and its namesakes of the classes 2 to 10. */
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
  /** Whether it runs to a last day or to a last seat. */
  ffrtyp: 'date' | 'seat' | '';
  erlybrddt: string | null;
  dscnttyp: 'prcntg' | 'prz' | '';
  dscntprcntg: Digit;
  dscntprz: Digit;
}

/** "1" for what is provided; `ntapplcbl` when food does not apply. */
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

/** What an organiser tells of an event, wherever it takes place. */
export interface EventDetails extends Ticketed, PayeeAccounts, Food, Questions, PostLinks {
  vntid: Digit;
  // Set for each poster picture.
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
  /** 1 pay before, 2 at the venue, 3 either. */
  pymntmd: Digit;
  /** 1 applications are approved at once, 0 the organiser looks at each. */
  autoapprv: Digit;
  /** Whether one has to register before, and until when. */
  prrgs: 'Yes' | 'No' | '';
  prrdt: string | null;
  /** The last day to pay. */
  pydt: string | null;
}

/** Why an application is refused: "applied", "noteligible", "seats filled". */
export interface Refusal {
  error?: { text: string };
}
