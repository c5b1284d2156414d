import type { Digit, PayeeAccounts } from './common';
import type { EventDetails, Ticketed } from './posts';

/** Prices, places and accounts of an event, as the forms for events hold them. An account may be absent until it is typed. */
export interface PostTerms
  extends Ticketed, Partial<PayeeAccounts>, Pick<EventDetails, 'pdvnt' | 'autoapprv' | 'pymntmd'> {
  /** The number of ticket classes, 1 to 10. */
  prcclss: Digit;
  /** The number of all tickets as it was typed, and as the classes add up to it. */
  ovrllnosts: Digit;
  ovralladded: Digit;
  /** The account number once more. */
  vntcnfrmaccno?: string;
}

/** What is settled once and for all when an event is created. */
export interface NewTerms extends PostTerms, Partial<Pick<EventDetails, 'prrgs' | 'prrdt' | 'pydt'>> {
  // How participants may pay, 1 for each: before the event, before it but after approval, at the event.
  pymntmdnw: Digit;
  pymntmdnwaap: Digit;
  pymntmdvnt: Digit;
}

/** A record as it is sent: what does not apply is null. */
export type Sent<Form> = { [Member in keyof Form]: Form[Member] | null };

/** One day of an event. */
export interface EventDay {
  /** As 2021-05-07, its times as 10:15. */
  vntdt: string;
  strtdt1: string;
  enddt1: string;
}
