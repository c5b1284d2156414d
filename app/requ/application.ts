import type { CareerPost, CollegeEvent, StudentApplication } from '../../api/college';
import type { Answers } from '../../api/posts';

type Loaded = Partial<CareerPost & CollegeEvent>;

/** What the application repeats of the post, for the server to judge by. */
const repeated = [
  'srchkms',
  'dgrgrdt',
  'dgr',
  'dgrspz',
  'xprcnt',
  'xllprcnt',
  'dplmprcnt',
  'ugprcnt',
  'pgprcnt',
  'phdprcnt',
  'msgndr',
  'hstryrrs',
  'crntlrrprsntdg',
  'dgrtyp',
  'hgstdgr',
  'skllst',
  'course',
  'language',
  'seldgr',
  'ddgr1',
  'ddgr2',
  'dgrspz1',
  'dgrspz2',
  'pstrpublic',
  'erlybrdffr',
  'erlybrddt',
  'ffrtyp',
  'vntphtlnk',
  'vntphtlnk1',
  'vntvdlnk',
  'vntvdlnk1',
  'vntwbstlnk',
  'vntwbstlnk1',
] as const satisfies (keyof Loaded)[];

const classNumbers = ['', '2', '3', '4', '5', '6', '7', '8', '9', '10'];

export interface Student {
  mgsid: StudentApplication['mgsid'];
  mgsphn: string;
  stdctg: StudentApplication['stdctg'];
}

/** The record with which a student asks for, and applies to, a post. */
export function studentApplication(
  post: Loaded,
  student: Student,
  answers: Answers,
  own: Partial<StudentApplication> = {},
): StudentApplication {
  const record = post as Record<string, unknown>;
  const copy = (names: readonly string[]) =>
    Object.fromEntries(names.map((name) => [name, record[name] ?? ''])) as Partial<StudentApplication>;
  return {
    ...student,
    ctgry: '',
    crpid: post.crpid ?? '',
    ctg: post.ctg ?? '',
    pstrid: '',
    clgid: post.clgid ?? '',
    latt: '',
    lngg: '',
    crprtctgtxt: '',
    crpphone: post.crpphone ?? '',
    yrpsng: post.stdntyop ?? '',
    autoapprv: post.autoapprv ?? '',
    srchaddtyp: 'CA',
    vntid: post.vntid ?? '',
    plcclgname: post.plcclgname ?? '',
    plcmntfcrid: post.plcmntfcrid ?? '',
    plcphn: post.plcphn ?? '',
    itiyrpsng: '',
    reqdt: '',
    dplmyrpsng: '',
    ugyrpsng: '',
    pgyrpsng: '',
    phdyrpsng: '',
    stdntper: '',
    stdntpernm: '',
    ...answers,
    paysts: '0',
    scrnsht: '',
    pymtmd: '',
    pdprz: '',
    prrgs: post.prrgs ?? '',
    prrdt: post.prrdt ?? '',
    prcclss: '',
    ...copy(repeated),
    ...copy(classNumbers.flatMap((number) => [`totalvalue${number}`, `stamt${number}`, `stamt${number}1`])),
    ...Object.fromEntries(classNumbers.map((number) => [`tcktnm${number}`, ''])),
    ...own,
  };
}
