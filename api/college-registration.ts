import type { Detail, Language, OfficerPerson, StudentPerson } from './college-basics';
import type { ChosenCollege, CollegeQuestion } from './college-choice';
import type { DegreeChange } from './college-profile';
import type { Digit, Unread } from './common';

/** How students and placement officers register. */
export interface CollegeRegistrationApi {
  // New entries for the lists of what students know.
  addcrss: Unread<{ crss: string[] }>;
  addlngs: Unread<{ lngs: string[] }>;
  addsklls: Unread<{ skll: string[] }>;
  /** The officers of a college, from whom a new one chooses the predecessor. */
  getrplcmnt: { sent: CollegeQuestion; reply: { plcData?: OfficerName[] } };
  languagelist: { sent: 'lng'; reply: { lngsData?: Language[] } };
  /** Registers a student with the first degree. */
  newmgstdntsrgs: { sent: StudentRegistration; reply: { userData?: StudentPerson } };
  /** Signs in a registered placement officer, by number and one-time password alone, or registers a new one. */
  plcmntffcrrgs: { sent: OfficerRegistration; reply: { userData?: OfficerPerson } };
  /** A further degree of a registered student, from the registration or from the profile. */
  svqlfctn: { sent: StudentRegistration | DegreeChange; reply: { userData?: StudentPerson } };
  /** The student's results of the 10th and the 12th class. */
  tensubmit: { sent: StudentRegistration; reply: { success?: unknown } };
}

export type OfficerName = Pick<OfficerPerson, 'plcmntfcrid' | 'plcphn' | 'plcnm'>;

/** What students tell of themselves. */
export interface StudentDetails {
  /** The picture of the ID card; empty when there is none. */
  idcardimg: string;
  mgsname: string;
  mgsemail: string;
  mgsdbh: string;
  msgndr: string;
  /** 1 a student, 2 a differently abled one, 3 a transgender one. */
  stdctg: Digit;
  dffrntlyabld: string;
  // Empty until something is chosen.
  language: readonly Language[] | '';
  skillset: readonly Detail[] | '';
  course: readonly Detail[] | '';
  /** The phone number of the person who recommended the app. */
  rfrrlid?: string;
}

export interface Backlogs {
  /** "yes" when all exams were passed at the first attempt. */
  hstryrrs: string;
  /** The levels with backlogs, with "twel" and "ten" for school. */
  hstrybcklg: readonly string[] | '';
  /** "yes" when there is a backlog in the present degree. */
  crntlrrprsntdg: string;
  ttlnmbrrs: string;
}

export interface DegreeRecord extends ChosenCollege {
  /** The type of college. */
  dgrtyp: string;
  dgrnm: string;
  spclztn: string;
  // The whole number and the decimals of the percentage, and both as one text.
  percent: string;
  decimal: string;
  prcnt: string;
  /** 1 when there is no percentage yet. */
  prcntntrcv: 0 | 1;
  /** The semester up to which the percentage counts. */
  prcnttill: string;
  yrpsng: string;
  // The college's placement officer: name, mobile number and e-mail address.
  plcmntfcr: string;
  mblplcmntfcr: string;
  mldplcmntfcr: string;
  // The name of the degree and the specialization, if the student has added them to the lists.
  adddgr: string;
  addspz: string;
  /** True if the student has another degree of the same level to enter. */
  dgr2: boolean | 0;
  /** "1" for the second degree of a level; empty for the very first one. */
  dldgrck: string;
}

export interface SchoolRecord {
  // The 12th class.
  xllpercent: string;
  xlldecimal: string;
  xllprcnt: string;
  xllyrpsng: string;
  // The 10th class. The two parts of its percentage have the same names as those of a degree.
  percent: string;
  decimal: string;
  xprcnt: string;
  xyrpsng: string;
}

export interface StudentRegistration extends StudentDetails, Backlogs, DegreeRecord, SchoolRecord {
  mgsid: Digit;
  mgsphn: string;
  code: string;
  /** The level of the degree, or "ten" for the results of the 10th and the 12th class. */
  qualification: string;
  link: string;
}

/** The registration record of a number, before the student has filled in anything. */
export type NewNumber = Omit<StudentRegistration, 'link'>;

export interface OfficerRegistration extends ChosenCollege {
  regdt: Date | '';
  /** The one-time password of the officer, or that of the predecessor who was chosen from the list. */
  code: string;
  plcphn: string;
  plcnm: string;
  plcdbh: string;
  plcemail: string;
  /** The month of joining. */
  plcdjng: string;
  plcprnname: string;
  plcprnmbl: string;
  plcprnmld: string;
  clgtyp: string;
  /** "yes" when the officer took over from somebody. */
  rplcmnt: string;
  plcrepid: Digit;
  rplcmntnm: string;
  /** The predecessor's name if it was typed, and not chosen from the list. */
  rplcmntnmothr: string;
  link: string;
}
