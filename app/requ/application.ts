/*
 * Turns a loaded post, a student and the student's answers into the flat record that the server
 * takes as an application. Members that the server judges by are copied from the post under the
 * same names, the student's own come from `student` and `answers`, and the others start blank or
 * with a fixed value.
 */
import type { CareerPost, CollegeEvent, StudentApplication } from '../../api/college';
import type { Answers } from '../../api/posts';

/**
 * Joins both kinds of post and makes each member optional, so one builder serves either. A member
 * that the given post lacks becomes ''.
 */
type Loaded = Partial<CareerPost & CollegeEvent>;

/** The endings of the members for each ticket class: `stamt`, `stamt2` to `stamt10`. */
const classSuffixes = ['', '2', '3', '4', '5', '6', '7', '8', '9', '10'] as const;

/**
 * The part of the record that identifies the applicant; `studentApplication` copies it unchanged.
 */
export interface Student {
  mgsid: StudentApplication['mgsid'];
  mgsphn: string;
  stdctg: StudentApplication['stdctg'];
}

/** The record for applying to a post, and for looking up an earlier application to it. */
export function studentApplication(
  post: Loaded,
  student: Student,
  answers: Answers,
  own: Partial<StudentApplication> = {},
): StudentApplication {
  /** Copies members of the post, because the server judges the application by them. */
  const copy = <Name extends keyof Loaded & keyof StudentApplication>(...names: Name[]) =>
    Object.fromEntries(names.map((name) => [name, post[name] ?? ''])) as Pick<StudentApplication, Name>;
  // Later members win, so `own` must stay last to replace defaults such as `paysts` '0'. The
  // suffixes build the names for the ticket classes: '' gives `stamt` and `stamt1`, '2' gives
  // `stamt2` and `stamt21`, and '10' gives `stamt10` and `stamt101`.
  return {
    stdctg: student.stdctg,
    mgsphn: student.mgsphn,
    ctgry: '',
    ...copy('crpid', 'ctg'),
    pstrid: '',
    mgsid: student.mgsid,
    ...copy('clgid'),
    latt: '',
    lngg: '',
    crprtctgtxt: '',
    ...copy('crpphone', 'srchkms', 'dgrgrdt'),
    yrpsng: post.stdntyop ?? '',
    ...copy(
      'dgr',
      'dgrspz',
      'xprcnt',
      'xllprcnt',
      'dplmprcnt',
      'ugprcnt',
      'autoapprv',
      'pgprcnt',
      'phdprcnt',
    ),
    ...copy('msgndr', 'hstryrrs', 'crntlrrprsntdg', 'dgrtyp'),
    srchaddtyp: 'CA',
    ...copy('vntid', 'plcclgname', 'plcmntfcrid', 'plcphn'),
    itiyrpsng: '',
    reqdt: '',
    dplmyrpsng: '',
    ugyrpsng: '',
    pgyrpsng: '',
    phdyrpsng: '',
    stdntper: '',
    stdntpernm: '',
    ansr5: answers.ansr5,
    ansr4: answers.ansr4,
    ansr3: answers.ansr3,
    ansr2: answers.ansr2,
    ansr1: answers.ansr1,
    paysts: '0',
    scrnsht: '',
    pymtmd: '',
    pdprz: '',
    ...copy('prrgs', 'prrdt', 'erlybrdffr', 'erlybrddt', 'ffrtyp'),
    ...copy(...classSuffixes.map((suffix) => `totalvalue${suffix}` as const)),
    ...copy(...classSuffixes.map((suffix) => `stamt${suffix}` as const)),
    ...copy(...classSuffixes.map((suffix) => `stamt${suffix}1` as const)),
    ...Object.fromEntries(classSuffixes.map((suffix) => [`tcktnm${suffix}`, ''])),
    prcclss: '',
    ...copy('hgstdgr', 'skllst', 'course', 'language', 'seldgr', 'ddgr2', 'ddgr1', 'dgrspz1', 'dgrspz2'),
    ...copy('vntphtlnk', 'vntphtlnk1', 'vntvdlnk', 'vntvdlnk1', 'vntwbstlnk', 'vntwbstlnk1', 'pstrpublic'),
    ...own,
  };
}
