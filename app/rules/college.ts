import type {
  ChosenCollege,
  CollegeLocation,
  CollegePlace,
  CollegeQuestion,
  CollegeRow,
  NewCollege,
  UniversityDegrees,
} from '../../api/college-choice';

/** A college is chosen from its state down. Each choice decides what the steps below it offer. */
export const collegeSteps = ['clgstt', 'unvrstynm', 'clgdstrct', 'clgnm'] as const;

export type CollegeStep = (typeof collegeSteps)[number];

/** ITIs and Diploma colleges stand under an authority of their state in place of a university. */
export type CollegeKind = 'general' | 'ITI' | 'Diploma';

export function collegeKindOf(level: string): CollegeKind {
  return level === 'ITI' || level === 'Diploma' ? level : 'general';
}

/** The kind of a college by its type. */
export function collegeKindOfType(type: string): CollegeKind {
  return type === 'All ITI' ? 'ITI' : type === 'All Diploma' ? 'Diploma' : 'general';
}

/** The authorities that students send, whatever the state. Officers send those that the server names. */
export const studentAuthorities: Partial<Record<CollegeKind, string>> = { ITI: 'DET-TN', Diploma: 'DoTE-TN' };

/** The member that names an entry in the list of each step. */
export const rowMembers = {
  clgstt: 'clgstt',
  unvrstynm: 'unvrstynm',
  clgdstrct: 'dstrct',
  clgnm: 'clgnm',
} as const satisfies Record<CollegeStep, keyof CollegeRow>;

export const noCollege: ChosenCollege = {
  clgstt: '',
  unvrstynm: '',
  clgdstrct: '',
  clgnm: '',
  clgid: '',
  location: '',
  clglt: '',
  clglng: '',
};

/** Empties a step and all below it. A position belongs to its college, so it goes too. */
export function emptyFrom(step: CollegeStep, college: ChosenCollege): void {
  for (const lower of stepsFrom(step)) college[lower] = '';
  Object.assign(college, { clgid: '', location: '', clglt: '', clglng: '' });
}

export function stepsFrom(step: CollegeStep): CollegeStep[] {
  return collegeSteps.slice(collegeSteps.indexOf(step));
}

export function collegeQuestion(college: ChosenCollege): CollegeQuestion {
  const { clgstt: sttnm, unvrstynm, clgdstrct: dist, clgnm, clgid } = college;
  return { sttnm, unvrstynm, clgnm, dist, clgid };
}

export function hasCollegePosition({ clglt, clglng }: ChosenCollege): boolean {
  return !!clglt && !!clglng;
}

/** A district tells the server that the college is new, not only its university. */
export function newCollege(college: ChosenCollege, clgtyp: string, isNew: boolean): NewCollege {
  const { clgstt, unvrstynm, clgdstrct, clgnm, clglt, clglng } = college;
  return {
    ...universityDegrees,
    unvrstynm,
    clgstt,
    clgnm,
    clgtyp,
    pgdgrtyp2: '',
    ugdgrtyp2: '',
    dgrspclztnug: '',
    clgdstrct: isNew ? clgdstrct : '',
    clglct: '',
    clglt,
    clglng,
    dgrspclztnphd: '',
    dgrspclztndplm: '',
    dgrspclztniti: '',
  };
}

export function collegePlace(college: ChosenCollege): CollegePlace {
  const { clgstt, unvrstynm, clgnm, clgdstrct, location, clglt, clglng } = college;
  return { clgstt, unvrstynm, clgnm, clgdstrct, location, clglt, clglng };
}

export function collegeLocation(college: ChosenCollege): CollegeLocation {
  const { clgstt, unvrstynm, clgdstrct, clgnm, clglt, clglng, location: clgmplctn } = college;
  return { clglt, clglng, clgmplctn, unvrstynm, clgnm, clgstt, clgdstrct };
}

const universityDegrees: UniversityDegrees = {
  dgrspclztn4: '',
  dgrgrdt4: 'ITI',
  dgrtyp4: 'ITI',
  dgr4: 'ITI',
  dgrspclztn: '',
  dgrgrdt: 'Diploma',
  dgrtyp: 'Diploma',
  dgr: 'Diploma',
  dgrspclztn1: '',
  dgrgrdt1: 'UG',
  dgrgrdtfll1: 'Under Graduate',
  dgrtyp1: '',
  dgrfll1: '',
  dgr1: '',
  dgrspclztn2: '',
  dgrgrdt2: 'PG',
  dgrgrdtfll2: 'Post Graduate',
  dgrtyp2: '',
  dgrfll2: '',
  dgr2: '',
  dgrspclztn3: '',
  dgrgrdt3: 'Fellowship',
  dgrtyp3: 'Fellowship',
  dgr3: 'Ph.D',
  dgrpg: '',
  dgrspclztnpg: '',
  dgrug: '',
};
