import type { Digit } from './common';
import type { EventDetails, Food, PostLinks, Questions } from './posts';
import type { EventDay, NewTerms, PostTerms, Sent } from './terms';

/** The events that organisers create and change. */
export interface OrganisersApi {
  /** The types of event to choose from. The server ignores what is sent. */
  vntctglst: { sent: unknown; reply: { shopyData?: EventType[] } };
  vntdetailsupd: { sent: ChangedEvent; reply: { sucess?: unknown } };
  /** An event, for the form in which its organiser changes it. */
  vntfulldetails: {
    sent: { vntid: Digit; cusphone: string; vntcusid: Digit };
    reply: { vntData?: OwnEvent };
  };
  vntpstr: { sent: NewEvent; reply: { success?: unknown } };
}

export interface EventType {
  nvtctgtxt: string;
}

/** The texts, pictures, links and questions of an event. Its organiser can change them later. */
export interface Organised extends PostLinks, Questions {
  vntname: string;
  /** The organiser's own id for the event. */
  vntsid: string;
  avatar: string;
  avatar1: string;
  avatar2: string;
  reqcontent: string;
}

/** The record of the form for a new event. */
export interface EventDraft extends Organised, Food, NewTerms {
  vntcusid: Digit;
  vntcusphn: string;
  vntprsnnm: string;
  vntprsnml: string;
  // The type of event, in both members.
  vnttyp: string;
  ctg: string;
  // The venue: its address in one line, its position, and the address in parts.
  vntmplctn: string;
  vntlt: number | '';
  vntlng: number | '';
  vntsbthrghfr: string;
  vntthrghfr: string;
  vntsbLclty: string;
  vntlclty: string;
  vntsbAdmnstrtvr: string;
  vntadmnstrtvr: string;
  vntpstlCd: string;
  vntctryNm: string;
  // The criteria for participants. Lists are sorted and joined with ","; an empty one lets everybody in.
  elgblagestrt: Digit | null;
  elgblagend: Digit | null;
  elgblgndr: string;
  elgblccptn: string;
  elgblspclnds: string;
  reqdt: Date | '';
  // Always empty: the server expects them because other posts have them.
  vntdt: '';
  startdt: '';
  enddt: '';
  addrdif: '';
  payment_id: '';
}

export interface NewEvent extends Omit<EventDraft, keyof NewTerms>, Sent<NewTerms> {
  reqdt: Date;
  mgsphn: '';
  rows: EventDay[];
}

/** An event as its organiser loads it. `avatar` holds "avatar" if the server has that picture; so do the other two. */
export type OwnEvent = Organised &
  Pick<EventDetails, 'pdvnt' | 'pymntmd' | 'autoapprv'> &
  Partial<Sent<PostTerms>>;

export interface ChangedEvent extends Organised, PostTerms {
  vntid: Digit;
  cusphone: string;
}
