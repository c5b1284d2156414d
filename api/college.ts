import type { Circle, Digit, EmailCheck, Unread } from './common';

/** Colleges: students, placement officers, companies and the master data of degrees. */
export interface CollegeApi {
  /** A new entry for the list of qualifications. */
  addqulfctn: Unread<Degree>;
  /** "plsoff" gives what companies may be asked for, "crp" the types of college. */
  crplist: { sent: { ctg: 'plsoff' | 'crp' }; reply: { shopyData?: ListEntry[] } };
  /** Skills, languages or courses. */
  details: { sent: 'skllst' | 'lng' | 'crs'; reply: { detailDatas?: Detail[] } };
  dgrData: { sent: { dgrgrdt: string }; reply: { shopyData?: Degree[] } };
  dgrgrdtData: { sent: { clfictxt: string }; reply: { shopyData?: Qualification[] } };
  /** The specializations of the given degrees, without any all there are. */
  dgrspclztnData: { sent: { clficspz: Degree[] | '' }; reply: { shopyData?: Specialization[] } };
  emailvalidateplc: EmailCheck<{ plcmntfcrid: Digit; plcphn: string }>;
  emailvalidatestd: EmailCheck<{ mgsphn: string; mgsid: ''; pstrid: ''; ctg: ''; day: string }>;
  itvwdate: { sent: PostSearch; reply: { locations?: Post[] } };
  mgsregisterPush: Unread<{ mgsuuId: string; mgspushToken: string; mgsphn: string; mgsid: Digit }>;
  /** Signs a registered student in. */
  mgstdntsrgs: {
    sent: { mgsphn: string; stdctg: Digit | null; code: string };
    reply: { userData?: StudentPerson };
  };
  plclogin: { sent: { plcphn: string }; reply: { userData?: OfficerPerson } };
  /** Whether a number belongs to a placement officer. */
  plcmntffcr: { sent: { plcphn: string }; reply: { plcmntData?: OfficerPerson } };
  /** Signs a registered placement officer in. */
  plcmntffcrrgs: { sent: { plcphn: string; code: string }; reply: { userData?: OfficerPerson } };
  plcregisterPush: Unread<{ plcuuId: string; plcpushToken: string; plcphn: string; plcmntfcrid: Digit }>;
  /** A code to an officer's new number; without `usersData` the number is taken. */
  plcupdotp: {
    sent: { plcphn: string; plcmntfcrid: Digit; hashcode: string };
    reply: { usersData?: { yourphone: string } };
  };
  plcview: { sent: CompanySearch; reply: { locations?: Company[] } };
  qulfctndtl: { sent: unknown; reply: { qulfctnData?: Degree[] } };
  /** A code for a sign-in. The reply names the other role when the number is registered there. */
  regCheck: {
    sent: { cusphone: string; hashcode: string; ctgrys: Digit; ppl: Digit; stdctg: Digit };
    reply: { usersData?: { cusphone: string }; plcmntData?: object; stdntData?: object };
  };
  sendotp: { sent: { cusphone: string; hashcode: string }; reply: { usersData?: { cusphone: string } } };
  /** The student account of a number under the given kind of student. */
  stdlogin: { sent: { mgsphn: string; ctg: Digit }; reply: { userData?: StudentPerson } };
  /** Whether a number belongs to a student. */
  stdnt: { sent: { mgsphn: string }; reply: { stdntData?: StudentPerson } };
  /** A code to a student's new number; without `usersData` the number is taken. */
  stdupdotp: {
    sent: { mgsphn: string; mgsid: Digit; hashcode: string };
    reply: { usersData?: { yourphone: string } };
  };
  vntstdview: { sent: CollegeSearch; reply: { locations?: College[] } };
}

/** Which students an officer looks for. Several choices travel as a list, none as empty text. */
export interface StudentQuestion {
  /** 1 students, 2 differently abled ones, 3 transgender ones. */
  stdctg?: Digit;
  msgndr?: string[] | '';
  yrpsng?: number[] | '';
  /** The levels of education. */
  dgrgrdt?: string[] | '';
  // A second combination of degrees and their specializations widens the first.
  dgr?: Degree[] | '';
  dgrspz?: Specialization[] | '';
  dgr1?: Degree[] | '';
  dgrspz1?: Specialization[] | '';
  // The least percentage at each level, from the 10th to the doctorate.
  xprcnt?: number | '';
  xllprcnt?: number | '';
  dplmprcnt?: number | '';
  ugprcnt?: number | '';
  pgprcnt?: number | '';
  phdprcnt?: number | '';
  /** "overall" no backlog ever, "nocurrent" none in the current degree, "current" as many as the next member says. */
  hstryrrs?: string;
  crntlrrprsntdg?: string | null;
}

export interface CollegeSearch extends Circle, StudentQuestion {
  /** The type of college; empty for all of them. */
  crprtctgtxt: string;
  plcphn: string;
}

/** Careers at companies, then events of colleges. */
export type PostKind =
  'ntrnshp' | 'plcmnt' | 'prjctwrk' | 'prtmjb' | 'cltrls' | 'sympsm' | 'wrkshp' | 'sprts';

export interface PostSearch extends Circle {
  curday: string;
  /** Midnight UTC of the chosen date; empty for all days. */
  day: string;
  mgsphn: string;
  /** 1 all posts, 2 events only, 3 careers only. */
  filterctg: Digit;
  time: string;
}

export interface Post {
  pstrid: Digit;
  ctg: PostKind;
  /** The company or the college. */
  crpname: string;
  intrvwdt: string;
  startdt: string;
  enddt: string;
  intrvwlat: number;
  intrvwlng: number;
}

/** A kind of request, or a type of college. */
export interface ListEntry {
  crprtctgtxt: string;
  /** Names its icon. */
  crprtctgid: Digit;
  /** The code of a kind of request. */
  ctgvlu?: string;
  /** The short name of a type of college. */
  crpshrt?: string;
}

export interface CompanySearch extends Circle {
  /** The `ctgvlu` of what the officer wants to ask for; empty for all companies. */
  ctgtxt: string;
  plcphn: string;
}

export interface Company {
  crpdtlid: Digit;
  crpnm: string;
  address: string;
  crpphone: string;
  crplat: number;
  crplng: number;
}

export interface College {
  clgid: Digit;
  clgnm: string;
  /** How many of its students fit the search. */
  COUNT: Digit;
  clglt: number;
  clglng: number;
}

/** A level of education: "UG", "PG" and so on. */
export interface Qualification {
  dgrgrdt: string;
}

export interface Degree {
  dgr: string;
}

export interface Specialization {
  dgrspclztn: string;
}

export interface Detail {
  Value: string;
}

export interface StudentPerson {
  mgsid: Digit;
  mgsphn: string;
  mgsname: string;
  mgsemail: string;
  stdctg: Digit;
  rgstnmbr: string;
}

export interface OfficerPerson {
  plcmntfcrid: Digit;
  plcphn: string;
  plcnm: string;
  plcemail: string;
  clgnm: string;
}
