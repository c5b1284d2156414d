import type { Degree, Specialization } from './college-basics';
import type { Coordinate, Digit, Unread } from './common';

/** The lists from which users choose a college (by state, university and district), and what users add to them. */
export interface CollegeChoiceApi {
  /** The position of a college for which the server has none. */
  addlctn: Unread<CollegeLocation>;
  /** A new college with its position. The reply has its id. */
  addnewclg: { sent: CollegePlace; reply: { success?: { clgid: Digit } } };
  /** A new university or college. */
  addunv: Unread<NewCollege>;
  clgdtl: { sent: CollegeQuestion; reply: { clgData?: CollegeRow[] } };
  /** The types of college; "All ITI" and "All Diploma" have no universities of their own. */
  crplist1: { sent: ListQuestion; reply: { shopyData?: { crprtctgtxt: string }[] } };
  /** The types of college, for users who are registered. */
  dgtyp: { sent: ListQuestion; reply: { dgrtypData?: { dgrtyp: string }[] } };
  distdtl: { sent: CollegeQuestion; reply: { distData?: CollegeRow[] } };
  /** The position of a college, in the first row of the reply. */
  dstrct: {
    sent: CollegeQuestion;
    reply: { clgData?: ({ clgid: Digit; clgdstrct: string } & Position)[] };
  };
  // The districts of a state that have Diploma colleges or ITIs. `unvrstynm` is the authority that these belong to.
  dplmunvrstydtl: { sent: CollegeQuestion; reply: { distData?: CollegeRow[] } };
  itiunvrstydtl: { sent: CollegeQuestion; reply: { distData?: CollegeRow[] } };
  // The specializations of each level.
  dplm: { sent: ListQuestion; reply: { dplmData?: Specialization[] } };
  iti: { sent: ListQuestion; reply: { itiData?: Specialization[] } };
  ndrgrdt: { sent: ListQuestion; reply: { ndrgrdtData?: Specialization[] } };
  phd: { sent: ListQuestion; reply: { phdData?: Specialization[] } };
  pstgrdt: { sent: ListQuestion; reply: { psgrdtData?: Specialization[] } };
  /** The names of degrees, of "PG" or "UG". */
  pgdgrunq: { sent: ListQuestion; reply: { psdgrData?: Degree[] } };
  statedtl: { sent: ListQuestion; reply: { unvrstyData?: CollegeRow[] } };
  unvrstydtl: { sent: CollegeQuestion; reply: { unvrstyData?: CollegeRow[] } };
}

export interface ListQuestion {
  dgrtyp: string;
  dgrgrdt: string;
}

/** What the user has chosen so far, from the state down to the college; the rest is empty. */
export interface CollegeQuestion {
  sttnm: string;
  unvrstynm: string;
  dist: string;
  clgnm: string;
  clgid: Digit;
}

/** An entry of one of the lists. Its name is in the member for its kind: state, university, district or college. */
export interface CollegeRow {
  clgstt?: string;
  unvrstynm?: string;
  dstrct?: string;
  clgnm?: string;
  clgid?: Digit;
}

interface Position {
  clglt: Coordinate | null;
  clglng: Coordinate | null;
  /** The address in one line. */
  clgmplctn: string | null;
}

/** A college as records of degrees and officers name it. */
export interface CollegePlace {
  clgstt: string;
  unvrstynm: string;
  clgdstrct: string;
  clgnm: string;
  /** The address in one line. */
  location: string;
  clglt: Coordinate;
  clglng: Coordinate;
}

/** The college of a degree or of an officer. */
export interface ChosenCollege extends CollegePlace {
  /** Empty for one that a user has added. */
  clgid: Digit;
}

export interface CollegeLocation extends Omit<CollegePlace, 'location'> {
  clgmplctn: string;
}

/** The degrees that the app sends with a new university: the same for each. */
export interface UniversityDegrees {
  dgrspclztn4: string;
  dgrgrdt4: string;
  dgrtyp4: string;
  dgr4: string;
  dgrspclztn: string;
  dgrgrdt: string;
  dgrtyp: string;
  dgr: string;
  dgrspclztn1: string;
  dgrgrdt1: string;
  dgrgrdtfll1: string;
  dgrtyp1: string;
  dgrfll1: string;
  dgr1: string;
  dgrspclztn2: string;
  dgrgrdt2: string;
  dgrgrdtfll2: string;
  dgrtyp2: string;
  dgrfll2: string;
  dgr2: string;
  dgrspclztn3: string;
  dgrgrdt3: string;
  dgrtyp3: string;
  dgr3: string;
  dgrpg: string;
  dgrspclztnpg: string;
  dgrug: string;
}

export interface NewCollege extends UniversityDegrees, Omit<CollegePlace, 'location'> {
  clgtyp: string;
  // Always empty.
  pgdgrtyp2: string;
  ugdgrtyp2: string;
  dgrspclztnug: string;
  dgrspclztnphd: string;
  dgrspclztndplm: string;
  dgrspclztniti: string;
  clglct: string;
}
