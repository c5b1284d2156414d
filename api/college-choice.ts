import type { Degree, Specialization } from './college-basics';
import type { Coordinate, Digit, Unread } from './common';

/** How users name a college: from its state down, with what they add to the lists on the way. */
export interface CollegeChoiceApi {
  /** The position of a college that the server couldn't place. */
  addlctn: Unread<CollegeLocation>;
  /** A new college with its position, at once with an id. */
  addnewclg: { sent: CollegePlace; reply: { success?: { clgid: Digit } } };
  /** A new university or college. */
  addunv: Unread<NewCollege>;
  clgdtl: { sent: CollegeQuestion; reply: { clgData?: CollegeRow[] } };
  /** The types of college; "All ITI" and "All Diploma" have no universities of their own. */
  crplist1: { sent: ListQuestion; reply: { shopyData?: { crprtctgtxt: string }[] } };
  /** The same types, for those who are registered. */
  dgtyp: { sent: ListQuestion; reply: { dgrtypData?: { dgrtyp: string }[] } };
  distdtl: { sent: CollegeQuestion; reply: { distData?: CollegeRow[] } };
  /** Where a college stands, in the first row. */
  dstrct: {
    sent: CollegeQuestion;
    reply: { clgData?: ({ clgid: Digit; clgdstrct: string } & Position)[] };
  };
  // The districts of a state that have Diploma colleges or ITIs, each with the authority in place of a university.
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

/** What is chosen by now; the rest is empty. */
export interface CollegeQuestion {
  sttnm: string;
  unvrstynm: string;
  dist: string;
  clgnm: string;
  clgid: Digit;
}

/** A state, university, district or college, each under its own name. */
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

/** The degrees that a new university is entered with. They are the same for all of them. */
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
