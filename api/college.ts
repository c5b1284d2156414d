import type { StudentPerson, OfficerPerson, Detail, Degree, Specialization } from './college-basics';
import type { NewNumber, OfficerRegistration } from './college-registration';
import type { Circle, Coordinate, Digit, EmailCheck, NumberChange, Unread } from './common';
import type { Answers, EventDetails, PostLinks, Refusal, Ticketed } from './posts';

/** Colleges: students, placement officers, companies and the master data of degrees. */
export interface CollegeApi {
  /** A new entry for the list of qualifications. */
  addqulfctn: Unread<Degree>;
  /** "plsoff" gives what companies may be asked for, "crp" the types of college, "vntplc" the kinds of event. */
  crplist: { sent: { ctg: 'plsoff' | 'crp' | 'vntplc' }; reply: { shopyData?: ListEntry[] } };
  /** Skills, languages or courses. */
  details: { sent: 'skllst' | 'lng' | 'crs'; reply: { detailDatas?: Detail[] } };
  dgrData: { sent: { dgrgrdt: string }; reply: { shopyData?: Degree[] } };
  dgrgrdtData: { sent: { clfictxt: string }; reply: { shopyData?: Qualification[] } };
  /** The specializations of the given degrees; all specializations if no degree is given. */
  dgrspclztnData: { sent: { clficspz: readonly Degree[] | '' }; reply: { shopyData?: Specialization[] } };
  emailvalidateplc: EmailCheck<{ plcmntfcrid: Digit; plcphn: string }>;
  emailvalidatestd: EmailCheck<{ mgsphn: string; mgsid: ''; pstrid: ''; ctg: ''; day: string }>;
  itvwdate: { sent: PostSearch; reply: { locations?: Post[] } };
  /** A post, and the student's application to it when there is one. */
  itvwdatepply: {
    sent: { pstrid: Digit; ctg: string; mgsphn: string };
    reply: { requestData?: [(CareerPost | CollegeEvent)?, { status: Digit }?] };
  };
  mgsregisterPush: Unread<{ mgsuuId: string; mgspushToken: string; mgsphn: string; mgsid: Digit }>;
  /** Signs a registered student in. */
  mgstdntsrgs: {
    sent: Omit<NewNumber, 'prcnttill'> & { prcnttill: undefined };
    reply: { userData?: StudentPerson };
  };
  plcchngphneno: NumberChange<
    { plcphn: string; plcprofiledited: ''; plcmntfcrid: Digit; ldplcphn: string },
    OfficerPerson
  >;
  /** A request to one company. `dctv` tells that somebody has taken the officer's place. */
  pclrqst: { sent: CompanyRequestRecord; reply: { success?: unknown; dctv?: unknown } };
  pclrqstall: {
    sent: CompanyRequestRecord & { crp: Company[] };
    reply: { success?: unknown; dctv?: unknown };
  };
  plclogin: { sent: { plcphn: string }; reply: { userData?: OfficerPerson } };
  /** Whether a number belongs to a placement officer. */
  plcmntffcr: { sent: OfficerRegistration | { plcphn: string }; reply: { plcmntData?: OfficerPerson } };
  plcregisterPush: Unread<{ plcuuId: string; plcpushToken: string; plcphn: string; plcmntfcrid: Digit }>;
  /** Sends a one-time password to an officer's new number. Without `usersData` in the reply, the number is taken. */
  plcupdotp: {
    sent: { plcphn: string; plcmntfcrid: Digit; hashcode: string };
    reply: { usersData?: { yourphone: string } };
  };
  plcview: { sent: CompanySearch; reply: { locations?: Company[] } };
  /** A student applies to a career or an event. */
  pplycrprequest: { sent: StudentApplication; reply: { success?: unknown } & Refusal };
  qulfctndtl: { sent: unknown; reply: { qulfctnData?: Degree[] } };
  /** Sends a one-time password for a sign-in, unless the number has the other role (`plcmntData`, `stdntData`). */
  regCheck: {
    sent: { cusphone: string; hashcode: string; ctgrys: Digit; ppl: Digit; stdctg: Digit };
    reply: { usersData?: { cusphone: string }; plcmntData?: object; stdntData?: object };
  };
  sendotp: { sent: { cusphone: string; hashcode: string }; reply: { usersData?: { cusphone: string } } };
  stdchngphneno: NumberChange<
    { mgsphn: string; stdprofiledited: ''; mgsid: Digit; ldmgsphn: string },
    StudentPerson
  >;
  /** Looks up the account of a student by phone number and kind of student. */
  stdlogin: { sent: { mgsphn: string; ctg: Digit }; reply: { userData?: StudentPerson } };
  /** Whether a number belongs to a student. */
  stdnt: { sent: NewNumber | { mgsphn: string }; reply: { stdntData?: StudentPerson } };
  /** Sends a one-time password to a student's new number. Without `usersData` in the reply, the number is taken. */
  stdupdotp: {
    sent: { mgsphn: string; mgsid: Digit; hashcode: string };
    reply: { usersData?: { yourphone: string } };
  };
  /** A student's application to an event. */
  vntppldrnt: { sent: StudentApplication; reply: { requestData?: Answers } };
  vntstdview: { sent: CollegeSearch; reply: { locations?: College[] } };
}

/** The criteria by which an officer searches for students. Without a choice, a list is sent as an empty text. */
export interface StudentQuestion {
  /** 1 students, 2 differently abled ones, 3 transgender ones. */
  stdctg?: Digit;
  msgndr?: readonly string[] | '';
  yrpsng?: readonly number[] | '';
  /** The levels of education. */
  dgrgrdt?: readonly string[] | '';
  // Degrees and their specializations. Students who fit the second pair (`dgr1`, `dgrspz1`) are found as well.
  dgr?: readonly Degree[] | '';
  dgrspz?: readonly Specialization[] | '';
  dgr1?: readonly Degree[] | '';
  dgrspz1?: readonly Specialization[] | '';
  /** "current" if the current degree must reach its percentage below, "overall" if every level must; else empty. */
  stdntpernm?: string;
  // The least percentage at each level, from the 10th to the doctorate.
  xprcnt?: number | '';
  xllprcnt?: number | '';
  dplmprcnt?: number | '';
  ugprcnt?: number | '';
  pgprcnt?: number | '';
  phdprcnt?: number | '';
  /** "overall" no backlog ever, "nocurrent" none in the current degree, "current" up to `crntlrrprsntdg` of them. */
  hstryrrs?: string;
  crntlrrprsntdg?: string | null;
}

export interface CollegeSearch extends Circle, StudentQuestion {
  /** The type of college; empty for all of them. */
  crprtctgtxt: string;
  plcphn: string;
}

/** A criterion of a post for students. The server checks it when a student applies. */
type Criterion =
  | 'srchkms'
  | 'dgrgrdt'
  | 'dgr'
  | 'dgrspz'
  | 'xprcnt'
  | 'xllprcnt'
  | 'dplmprcnt'
  | 'ugprcnt'
  | 'pgprcnt'
  | 'phdprcnt'
  | 'msgndr'
  | 'hstryrrs'
  | 'crntlrrprsntdg'
  | 'dgrtyp'
  | 'hgstdgr'
  | 'skllst'
  | 'course'
  | 'language'
  | 'seldgr'
  | 'ddgr1'
  | 'ddgr2'
  | 'dgrspz1'
  | 'dgrspz2'
  | 'pstrpublic'
  | 'prcnttill'
  | 'mgsdsblts'
  | 'lclty'
  | 'sbAdmnstrtvr'
  | 'addrdif';

export type Criteria = Partial<Record<Criterion, Digit | null>>;

interface PostOwner {
  jbid: Digit;
  /** The kind of student that the post is for, as in `studentKindCodes`; "0" for all. */
  stdctg: Digit;
  clgid: Digit;
  crpid: Digit;
  crpphone: string;
  /** The year of passing that the post requires. */
  stdntyop?: Digit | null;
  /** When it was sent out. */
  reqdt?: string | null;
}

export interface CareerPost extends PostOwner, Criteria {
  pstrid: Digit;
  ctg: PostKind;
  avatar: string;
  avatar1: string;
  avatar2: string;
  reqcontent: string;
  intrvwdt: string;
  startdt: string;
  enddt: string;
  // The salary, or "NA", and its period, such as "prmnth" for a month.
  slry: string;
  prmnthrwk: string;
  drtn: string;
  durmnthrwk: string;
  crpname: string;
  ntrvwvnu: string;
  /** 1 if students who accept are shortlisted at once. */
  autoapprv?: Digit;
}

export interface CollegeEvent extends PostOwner, Criteria, EventDetails {
  ctg: PostKind;
  vntname?: string;
  plcclgname: string;
  plcmntfcrid: Digit;
  plcphn: string;
  clgmplctn: string;
}

/** Members of the application that a student never fills. */
type Unused =
  | 'ctgry'
  | 'latt'
  | 'lngg'
  | 'crprtctgtxt'
  | 'itiyrpsng'
  | 'dplmyrpsng'
  | 'ugyrpsng'
  | 'pgyrpsng'
  | 'phdyrpsng'
  | 'stdntper'
  | 'stdntpernm';

export interface StudentApplication
  extends
    Answers,
    Criteria,
    Partial<PostLinks>,
    Partial<Omit<Ticketed, 'dscnttyp' | 'dscntprcntg' | 'dscntprz'>>,
    Record<Unused, ''> {
  stdctg: Digit;
  mgsphn: string;
  mgsid: Digit;
  pstrid: Digit;
  ctg: string;
  crpid: Digit;
  clgid: Digit;
  crpphone: string;
  yrpsng: Digit;
  srchaddtyp: 'CA';
  vntid: Digit;
  plcclgname: string;
  plcmntfcrid: Digit;
  plcphn: string;
  autoapprv: Digit;
  reqdt: Date | '';
  /** "0" without a payment, "2" with one that waits for approval. */
  paysts: '0' | '2';
  scrnsht: string;
  pymtmd: string;
  pdprz: Digit;
  prrgs: string;
  prrdt: string | null;
  /** The ticket class, "tcktclss1" to "tcktclss10". */
  prcclss: string;
}

export interface CompanyRequestRecord {
  pclimg: string;
  pclimg1: string;
  pclimg2: string;
  reqcntnt: string;
  stdfile: '';
  pclreqsentdate: Date;
  plcmntfcrid: Digit;
  plcphn: string;
  crpdtlid: Digit;
  /** What the company is asked for. */
  ctgtxt: string;
  crpphone: string;
  plcnm: string;
  clgnm: string;
  pclreqenddate: number;
  nosts: string;
  vntdt: string;
  starttm: string;
  endtm: string;
  clgmplctn: string;
  clglt: Coordinate;
  clglng: Coordinate;
  vntthrghfr: string;
  vntsbthrghfr: string;
  vntadmnstrtvr: string;
  vntctryNm: string;
  vntlclty: string;
  vntsbAdmnstrtvr: string;
  vntsbLclty: string;
  vntpstlCd: string;
}

/** A kind of career post, which a company offers students: internship, placement, project work or part-time job. */
export type CareerKind = 'ntrnshp' | 'plcmnt' | 'prjctwrk' | 'prtmjb';

/**
 * The kinds of college event: workshops, culturals, sports and symposiums. For each, `applicants` is the endpoint that
 * lists who applied, `states` the one that lists a student's applications, and `invitations` the name that the kind has
 * when an officer's invitations are loaded.
 */
export interface EventWords {
  wrkshp: { applicants: 'stdwrkshp'; states: 'mgswrkshpstt'; invitations: 'wrkshp' };
  cltrls: { applicants: 'stdcltrls'; states: 'mgscltrlstt'; invitations: 'cultrl' };
  sprts: { applicants: 'stdsprts'; states: 'mgssprtstt'; invitations: 'sprts' };
  sympsm: { applicants: 'stdsympsm'; states: 'mgssympsmstt'; invitations: 'sympsum' };
}

export type EventKind = keyof EventWords;

export type PostKind = CareerKind | EventKind;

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

/** An entry of `crplist`: a kind of request or event, or a type of college. */
export interface ListEntry {
  crprtctgtxt: string;
  /** The name of the icon's file. */
  crprtctgid: Digit;
  /** The code of a kind of request or event. */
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
