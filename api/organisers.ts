import type { Digit } from './common';
import type { EventDetails, Food, PostLinks, Questions } from './posts';
import type { EventDay, NewTerms, PostTerms, Sent } from './terms';

/** What organisers do with their events. */
export interface OrganisersApi {
  /** The types of event to choose from. Callers send what they hold; nothing of it counts. */
  vntctglst: { sent: unknown; reply: { shopyData?: EventType[] } };
  vntdetailsupd: { sent: ChangedEvent; reply: { sucess?: unknown } };
  /** An event as its organiser changes it. */
  vntfulldetails: {
    sent: { vntid: Digit; cusphone: string; vntcusid: Digit };
    reply: { vntData?: OwnEvent };
  };
  vntpstr: { sent: NewEvent; reply: { success?: unknown } };
}

export interface EventType {
  nvtctgtxt: string;
}

/** What an organiser can tell of an event at any time. */
export interface Organised extends PostLinks, Questions {
  vntname: string;
  /** The organiser's own id for the event. */
  vntsid: string;
  avatar: string;
  avatar1: string;
  avatar2: string;
  reqcontent: string;
}

/** A new event as its form begins and fills it. */
export interface EventDraft extends Organised, Food, NewTerms {
  vntcusid: Digit;
  vntcusphn: string;
  vntprsnnm: string;
  vntprsnml: string;
  /** The type of event, twice. */
  vnttyp: string;
  ctg: string;
  // The venue: one line, the place on the map, and the parts of the address.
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
  // Who may come; the lists are sorted and joined with ",", and empty for everybody.
  elgblagestrt: Digit | null;
  elgblagend: Digit | null;
  elgblgndr: string;
  elgblccptn: string;
  elgblspclnds: string;
  reqdt: Date | '';
  // The server knows these names from other posts.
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

/** Each picture by its own name while the server has it. */
export type OwnEvent = Organised &
  Pick<EventDetails, 'pdvnt' | 'pymntmd' | 'autoapprv'> &
  Partial<Sent<PostTerms>>;

export interface ChangedEvent extends Organised, PostTerms {
  vntid: Digit;
  cusphone: string;
}
