import type { Detail, Language } from './college-basics';
import type { CollegePlace } from './college-choice';
import type { AddressParts, Coordinate, Digit } from './common';
import type { AccountDeletion, ProfileSave } from './profiles';

/** The profiles of students and placement officers. */
export interface CollegeProfileApi {
  stntsdata: {
    sent: StudentIdentity;
    reply: { stntsdata?: StudentProfile & { emailvalidator: Digit } };
  };
  stntsdataqlfn: { sent: StudentIdentity; reply: { stntsdata?: DegreeRow[] } };
  fysprof: ProfileSave<StudentChange | StudentVisibility, 'fysprfData', { active?: Digit }>;
  /** Changes a degree. */
  stdvludt: { sent: DegreeChange; reply: { stntsdata?: unknown } };
  std_deleteac: AccountDeletion<StudentIdentity>;

  plcmntdata: {
    sent: { plcphn: string; plcmntfcrid: Digit; clgnm: ''; plcemail: ''; plcnm: '' };
    reply: { plcfcrData?: OfficerProfile & { emailvalidator: Digit } };
  };
  plcprof: ProfileSave<OfficerChange, 'plcprfData'>;
  plc_deleteac: AccountDeletion<{ plcmntfcrid: Digit; plcphn: string }>;
}

interface StudentIdentity {
  mgsid: Digit;
  mgsphn: string;
}

/** A student's answers about backlogs (failed exams). Null where an earlier answer leaves nothing to ask. */
export interface StoredBacklogs {
  /** "yes" when all exams were passed at the first attempt. */
  hstryrrs: string | null;
  /** The levels with backlogs, joined by commas. */
  hstrybcklg: string | null;
  /** "yes" when there is a backlog in the present degree. */
  crntlrrprsntdg: string | null;
  ttlnmbrrs: string | null;
}

/** An address of a student: in parts, in one line, and as a position. */
type Address<Prefix extends string, Line extends string> = {
  [Part in keyof AddressParts as `${Prefix}${Part}`]?: string;
} & Partial<Record<Line, string>> &
  Partial<Record<`${Prefix}lat` | `${Prefix}lng`, Coordinate>>;

/** The home address, and where the student would like to work. */
export type StudentAddresses = Address<'hm', 'hmaddrs'> & Address<'pr', 'praddrs'>;

/** The student's addresses, under the names that they have in a loaded profile. */
export type LoadedAddresses = Address<'stdhm', 'stdhmaddress'> & Address<'stdpr', 'stdpraddress'>;

/** What a student's profile shows. Lists of names are joined by commas. */
export interface StudentProfile extends StoredBacklogs, LoadedAddresses {
  /** A flag, empty if there is no picture of the ID card. */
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
  /** "1" while companies see the profile. */
  active: Digit;
  prcnttill: string;
  prcntntrcv: string;
  rfrrlid: string;
}

/** One changed field of a student's profile. The addresses and the answers about backlogs are always sent with it. */
export interface StudentChange extends StudentIdentity, Omit<StoredBacklogs, 'hstryrrs'>, StudentAddresses {
  mgsprfdt: Date;
  /** The name of the field, and its value. */
  varnm: string;
  varc: string | readonly Language[] | readonly Detail[];
  idcardimg: string;
  /** The first five letters of the name; empty unless the name was changed. */
  acronym: string;
  prcnttill: string;
  prcntntrcv: string;
  hgstdgrprcnt: '';
  dffrntlyabld: string;
  /** The page that confirms an e-mail address. */
  link?: string;
}

/** Whether companies see the profile. */
export interface StudentVisibility extends StudentIdentity {
  varnm: 'active';
  varc: '0' | '1';
  mgsprfdt: Date;
}

/** One degree of a student. */
export interface DegreeRow extends StoredBacklogs, Omit<CollegePlace, 'location'> {
  stdqlftndtlsid: Digit;
  mgsid: Digit;
  /** The level. */
  dgrgrdt: string;
  /** "1" for a second degree of its level. */
  dldgrck: string;
  /** 1 for the present degree. */
  curt_dgrgrdt: Digit;
  /** The type of college. */
  dgrtyp: string;
  dgrnm: string;
  spclztn: string;
  prcnt: string;
  /** "1" when there is no percentage yet. */
  prcntntrcv: string;
  /** The semester up to which the percentage counts. */
  prcnttill: string;
  yrpsng: string;
  clgid: Digit;
  /** The address of the college in one line. */
  clgmplctn: string;
  unvtyp: string;
  // The college's placement officer: name, mobile number and e-mail address.
  plcmntfcr: string;
  mblplcmntfcr: string;
  mldplcmntfcr: string;
  active: Digit;
}

/** A degree as the student saves it. A new one has the id of the degree from which the student opened the form. */
export interface DegreeChange extends DegreeRow {
  // The percentage: its whole number, and its decimals.
  percent: string;
  decimal: string;
  clgsrtnm: '';
  /** The address of a college that the student has just located. */
  location: string;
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
  clgid: Digit;
}

/** One changed field of an officer's profile. The college is always sent with it. */
export interface OfficerChange extends Omit<CollegePlace, 'location' | 'clglt' | 'clglng'> {
  plcprfdt: Date;
  /** The name of the field, and its value. */
  vara: string;
  varb: Digit;
  clgid: Digit;
  id: Digit;
  phn: string;
  clgtyp: string;
  link?: string;
}
