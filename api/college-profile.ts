import type { Digit } from './common';
import type { Backlogs } from './college-registration';

/** What a student's profile shows. Lists of names are joined by commas. */
export interface StudentProfile extends Omit<Backlogs, 'hstrybcklg'> {
  /** Set when there is a picture of the ID card. */
  idcardimg: string;
  mgsname: string;
  mgsdbh: string;
  mgsemail: string;
  msgndr: string;
  stdctg: Digit;
  mgsdsblts: string;
  /** The level of the present degree. */
  dgrgrdt: string;
  language: string;
  skllst: string;
  course: string;
  xprcnt: string;
  xyrpsng: string;
  xllprcnt: string;
  xllyrpsng: string;
  hstrybcklg: string;
  /** "1" while companies see the profile. */
  active: string;
  prcnttill: string;
  prcntntrcv: string;
  rfrrlid: string;
}

/** One degree of a student. */
export interface DegreeRow extends Omit<Backlogs, 'hstrybcklg'> {
  stdqlftndtlsid: string;
  mgsid: string;
  /** The level. */
  dgrgrdt: string;
  /** "1" for a second degree of its level. */
  dldgrck: string;
  /** 1 for the present degree. */
  curt_dgrgrdt: Digit;
  dgrtyp: string;
  dgrnm: string;
  spclztn: string;
  prcnt: string;
  prcntntrcv: string;
  prcnttill: string;
  yrpsng: string;
  clgstt: string;
  unvrstynm: string;
  clgdstrct: string;
  clgnm: string;
  clgid: string;
  clgmplctn: string;
  clglt: Digit;
  clglng: Digit;
  unvtyp: string;
  hstrybcklg: string;
  plcmntfcr: string;
  mblplcmntfcr: string;
  mldplcmntfcr: string;
  active: string;
}

/** What a placement officer's profile shows. */
export interface OfficerProfile {
  plcnm: string;
  plcgndr: string;
  plcemail: string;
  plcdbh: string;
  plcdjng: string;
  plcprnname: string;
  plcprnmbl: string;
  plcprnmld: string;
  clgtyp: string;
  clgstt: string;
  unvrstynm: string;
  clgdstrct: string;
  clgnm: string;
  clgid: string;
}
