import type { CareerKind, EventKind, EventWords } from '../../api/college';

interface Kind {
  /** The name that students read for a post of this kind. */
  name: string;
  /** A picture of assets/imgs. */
  img: string;
}

export const careers: Record<CareerKind, Kind> = {
  ntrnshp: { name: 'Internship', img: 'intern' },
  plcmnt: { name: 'Placement', img: 'placement' },
  prjctwrk: { name: 'Project', img: 'project' },
  prtmjb: { name: 'Part Time', img: 'parttime' },
};

/** The events of colleges: `label` stands over a list of them, and `link` is the type of a link that opens one. */
export const collegeEvents = {
  wrkshp: {
    name: 'Workshop',
    label: 'Workshop',
    img: 'intern',
    link: 'po_wrkshp',
    applicants: 'stdwrkshp',
    states: 'mgswrkshpstt',
    invitations: 'wrkshp',
  },
  cltrls: {
    name: 'Cultural',
    label: 'Culturals',
    img: 'cltrls',
    link: 'po_cltrls',
    applicants: 'stdcltrls',
    states: 'mgscltrlstt',
    invitations: 'cultrl',
  },
  sprts: {
    name: 'Sport',
    label: 'Sports',
    img: 'spts',
    link: 'po_sprts',
    applicants: 'stdsprts',
    states: 'mgssprtstt',
    invitations: 'sprts',
  },
  sympsm: {
    name: 'Symposium',
    label: 'Symposium',
    img: 'project',
    link: 'po_sympsm',
    applicants: 'stdsympsm',
    states: 'mgssympsmstt',
    invitations: 'sympsum',
  },
} as const satisfies { [K in EventKind]: Kind & EventWords[K] & { label: string; link: string } };

export const careerKinds = Object.keys(careers) as CareerKind[];
export const eventKinds = Object.keys(collegeEvents) as EventKind[];

const kinds: Record<string, Kind | undefined> = { ...careers, ...collegeEvents };

export function kindName(kind: string): string | undefined {
  return kinds[kind]?.name;
}

/** True if posts of this kind come from companies, and not from colleges. */
export function isCareer(kind: string): boolean {
  return Object.hasOwn(careers, kind);
}
