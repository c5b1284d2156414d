import type { ChosenCollege } from '../../api/college-choice';
import type { DegreeChange, DegreeRow } from '../../api/college-profile';
import type { Check } from '../rules/checks';
import { same } from '../rules/codes';
import { collegeKindOf, hasCollegePosition, noCollege, studentAuthorities } from '../rules/college';
import { collegeMail, digits, forTyping, keeps, mobileNumber, percentage, personName } from '../rules/typed';
import type { Opened } from '../services/pages';
import { type FormField, fieldChecks } from '../shared/fields/form-field';
import { mailLines, nameLines } from '../shared/profile/profile-texts';

/** The degree that the page was opened for. */
export interface OpenedDegree {
  /** The degree to change. For a new degree, the one from which the student came; it has no id if there is none yet. */
  row: DegreeRow;
  adds: boolean;
  /** The level of the degree. */
  dgrgrdt: string;
  /** The levels that the student has degrees of. */
  stddgr: readonly string[];
}

/** Reads the page's parameters. Gives undefined if there is no degree to start from. */
export function openedDegree(parameters: Opened): OpenedDegree | undefined {
  const { stdvluqlfndt = '', dgrgrdt = '', adddgrflg, stddgr = '' } = parameters;
  const row = firstRow(stdvluqlfndt);
  const adds = adddgrflg !== 'edtdgrflg';
  if (row?.stdqlftndtlsid === undefined || (adds && !dgrgrdt)) return undefined;
  return { row, adds, dgrgrdt: adds ? dgrgrdt : row.dgrgrdt, stddgr: stddgr.split(',') };
}

function firstRow(text: string): DegreeRow | undefined {
  try {
    return JSON.parse(text)[0];
  } catch {
    return undefined;
  }
}

/** The values of the form for a degree. */
export interface DegreeForm extends ChosenCollege {
  /** The type of college. */
  dgrtyp: string;
  dgrnm: string;
  spclztn: string;
  /** Ticked for the degree that the student is at now. */
  curt_dgrgrdt: boolean;
  /** Ticked while there is no percentage yet. Only the present degree can do without. */
  prcntntrcv: boolean;
  percent: string;
  decimal: string;
  prcnttill: string;
  yrpsng: string;
  plcmntfcr: string;
  mblplcmntfcr: string;
  mldplcmntfcr: string;
}

export function startingForm({ row: stored, adds, dgrgrdt }: OpenedDegree): DegreeForm {
  const row = forTyping(stored);
  const prcntntrcv = same(row.prcntntrcv, 1);
  if (adds) return { ...noCollege, ...nothing, prcntntrcv };
  // Until it is received, zeros stand for the percentage.
  const [percent, decimal = ''] = prcntntrcv || !Number(row.prcnt) ? [''] : row.prcnt.split('.');
  return {
    clgstt: row.clgstt ?? '',
    unvrstynm: studentAuthorities[collegeKindOf(dgrgrdt)] ?? row.unvrstynm ?? '',
    clgdstrct: row.clgdstrct ?? '',
    clgnm: row.clgnm ?? '',
    clgid: row.clgid ?? '',
    location: row.clgmplctn ?? '',
    clglt: row.clglt ?? '',
    clglng: row.clglng ?? '',
    dgrtyp: row.dgrtyp ?? '',
    dgrnm: row.dgrnm ?? '',
    spclztn: row.spclztn ?? '',
    curt_dgrgrdt: same(row.curt_dgrgrdt, 1),
    prcntntrcv,
    percent,
    decimal,
    prcnttill: row.prcnttill ?? '',
    yrpsng: row.yrpsng ?? '',
    plcmntfcr: row.plcmntfcr ?? '',
    mblplcmntfcr: row.mblplcmntfcr ?? '',
    mldplcmntfcr: row.mldplcmntfcr ?? '',
  };
}

const nothing = {
  dgrtyp: '',
  dgrnm: '',
  spclztn: '',
  curt_dgrgrdt: false,
  percent: '',
  decimal: '',
  prcnttill: '',
  yrpsng: '',
  plcmntfcr: '',
  mblplcmntfcr: '',
  mldplcmntfcr: '',
};

export function isReceived({ curt_dgrgrdt, prcntntrcv }: DegreeForm): boolean {
  return !curt_dgrgrdt || !prcntntrcv;
}

/** The fields for the placement officer of the college. */
export const helper: FormField<DegreeForm>[] = [
  {
    name: 'plcmntfcr',
    label: 'Placement Officer/HOD Name (Optional)',
    hint: 'Placement Officer/HOD Name',
    capitals: true,
    rule: personName,
    lines: nameLines,
    refusal: 'Please check Placement Officer/HOD Name ',
  },
  {
    name: 'mblplcmntfcr',
    label: 'Placement Officer/HOD Mobile (Optional)',
    hint: 'Placement Officer/HOD Mobile',
    type: 'tel',
    rule: mobileNumber,
    lines: {
      short: 'Mobile number should be 10 digits.',
      long: 'Mobile number should be 10 digits.',
      pattern: 'Special symbols are NOT allowed.',
    },
    refusal: 'Please check  Placement Officer Mobile Number ',
  },
  {
    name: 'mldplcmntfcr',
    label: 'Placement Officer/HOD EmailID (Optional)',
    hint: 'Placement Officer/HOD E-Mail',
    type: 'email',
    rule: collegeMail,
    lines: mailLines(64),
    refusal: 'Please check  Placement Officer E-Mail Id ',
  },
];

export function degreeChecks(form: DegreeForm, level: string): Check[] {
  const general = collegeKindOf(level) === 'general';
  const isNamed = level === 'PG' || level === 'UG';
  const received = isReceived(form);
  const fits = keeps(form.percent, percentage) && keeps(form.decimal, digits);
  return [
    [!!form.clgstt, 'Please Choose State Name', 'clgstt'],
    // The authority of an ITI or a Diploma college comes with its district, so that field is marked.
    [!!form.unvrstynm, 'Please Choose University Name', general ? 'unvrstynm' : 'clgdstrct'],
    [!!form.clgdstrct, 'Please check District ', 'clgdstrct'],
    [!!form.clgnm, 'Please Choose College Name', 'clgnm'],
    [hasCollegePosition(form), 'Please Locate College!! ', 'location'],
    [!general || !!form.dgrtyp, 'Please check College Type ', 'dgrtyp'],
    [!isNamed || !!form.dgrnm, 'Please check Degree Name ', 'dgrnm'],
    [!!form.spclztn, 'Please check Degree Specialization ', 'spclztn'],
    [!received || (!!form.percent && fits), 'Please check Percentage ', 'prcnt'],
    [
      !form.curt_dgrgrdt || !received || !!form.prcnttill,
      'Please Answer Till Which Semester You had Received Percentage? ',
      'prcnttill',
    ],
    [!!form.yrpsng, 'Please check Year Of Passing ', 'yrpsng'],
    ...fieldChecks(helper, form),
  ];
}

/** The degree as it is sent. `located` is true if the student has just pinned its college on the map. */
export function degreeChange(form: DegreeForm, opened: OpenedDegree, located: boolean): DegreeChange {
  const { row, adds, dgrgrdt, stddgr } = opened;
  const { prcnt, percent, decimal, prcnttill, prcntntrcv } = percentageOf(form);
  const { hstryrrs, hstrybcklg, crntlrrprsntdg, ttlnmbrrs } = adds ? noBacklogs : backlogsOf(row);
  const present = adds ? '' : row.curt_dgrgrdt;
  return {
    stdqlftndtlsid: row.stdqlftndtlsid,
    mgsid: row.mgsid,
    dgrgrdt,
    dgrtyp: form.dgrtyp,
    dgrnm: form.dgrnm,
    spclztn: form.spclztn,
    prcnt,
    yrpsng: form.yrpsng,
    hstryrrs,
    hstrybcklg,
    prcnttill,
    prcntntrcv,
    crntlrrprsntdg,
    ttlnmbrrs,
    plcmntfcr: form.plcmntfcr,
    mblplcmntfcr: form.mblplcmntfcr,
    mldplcmntfcr: form.mldplcmntfcr,
    clgid: form.clgid,
    active: row.active,
    percent,
    decimal,
    unvtyp: adds ? '' : row.unvtyp,
    unvrstynm: form.unvrstynm,
    clgsrtnm: '',
    clgnm: form.clgnm,
    clgstt: form.clgstt,
    clgdstrct: form.clgdstrct,
    clgmplctn: form.location,
    clglt: form.clglt,
    clglng: form.clglng,
    location: located ? form.location : '',
    dldgrck: adds ? (stddgr.includes(dgrgrdt) ? '1' : '0') : row.dldgrck,
    curt_dgrgrdt: form.curt_dgrgrdt && !same(present, 1) ? 1 : present,
  };
}

function percentageOf(form: DegreeForm) {
  if (!isReceived(form)) return { prcntntrcv: '1', prcnt: '00', percent: '00', decimal: '', prcnttill: '' };
  const { percent, decimal: typed, prcnttill } = form;
  const decimal = typed || '00';
  return { prcntntrcv: '0', prcnt: `${percent}.${decimal}`, percent, decimal, prcnttill };
}

const noBacklogs = { hstryrrs: '', hstrybcklg: '', crntlrrprsntdg: '', ttlnmbrrs: '' };

/**
 * The stored answers about backlogs, which the page doesn't show. Those that another answer makes pointless are null.
 */
function backlogsOf({ hstryrrs, hstrybcklg, crntlrrprsntdg, ttlnmbrrs }: DegreeRow) {
  if (hstryrrs === 'yes') return { hstryrrs, hstrybcklg: null, crntlrrprsntdg: null, ttlnmbrrs: null };
  const isOver = hstryrrs === 'no' && crntlrrprsntdg === 'no';
  return { hstryrrs, hstrybcklg, crntlrrprsntdg, ttlnmbrrs: isOver ? null : ttlnmbrrs };
}
