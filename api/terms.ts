import type { Digit, PayeeAccounts } from './common';
import type { EventDetails, Ticketed } from './posts';

/** An event's prices, seats and payment accounts, as forms hold them. An account may be absent until it is typed. */
export interface PostTerms
  extends Ticketed, Partial<PayeeAccounts>, Pick<EventDetails, 'pdvnt' | 'autoapprv' | 'pymntmd'> {
  /** The number of ticket classes, 1 to 10. */
  prcclss: Digit;
  // The total number of seats: as the organiser typed it, and as the sum of all ticket classes.
  ovrllnosts: Digit;
  ovralladded: Digit;
  /** The bank account number, typed a second time to confirm it. */
  vntcnfrmaccno?: string;
}

/** The terms of a new event. Those that `PostTerms` lacks can't be changed later. */
export interface NewTerms extends PostTerms, Partial<Pick<EventDetails, 'prrgs' | 'prrdt' | 'pydt'>> {
  // 1 for each way in which participants may pay: when they apply, once they are approved, at the event.
  pymntmdnw: Digit;
  pymntmdnwaap: Digit;
  pymntmdvnt: Digit;
}

/** A form's record as it is sent: a member that doesn't apply is null. */
export type Sent<Form> = { [Member in keyof Form]: Form[Member] | null };

/** One day of an event. */
export interface EventDay {
  /** As 2021-05-07, its times as 10:15. */
  vntdt: string;
  strtdt1: string;
  enddt1: string;
}
