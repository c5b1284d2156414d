import type { Degree, Detail, Specialization } from '../../api/college-basics';
import type { Digit } from '../../api/common';
import type { SpecialNeed } from '../../api/events';

/** Several choices: a list, or empty text while nothing is chosen. */
export type Several<Choice> = readonly Choice[] | '';

/** Which students an event is for, under the names that the search filter uses. */
export class StudentCriteria {
  /** 1 students, 2 differently abled ones, 3 transgender ones. */
  stdctg: Digit = '';
  events = '';
  srchaddtyp = '';
  yrpsng: Several<number> = '';
  /** The names of the qualifications. Event users keep the event types here, blood users the blood groups. */
  stdntgrdt: Several<string> = '';
  stdntyop = '';
  // Degrees and their specializations. A second combination counts while `seldgr` is "Dual".
  stdntd: Several<Degree> = '';
  stdntd1: Several<Degree> = '';
  stdntd2: Several<Degree> = '';
  stdnts: Several<Specialization> = '';
  stdnts1: Several<Specialization> = '';
  stdnts2: Several<Specialization> = '';
  skllst: Several<Detail> = '';
  lngs: Several<Detail> = '';
  crs: Several<Detail> = '';
  // The least percentage at each level, from the 10th to the doctorate.
  sslcper: number | '' = '';
  hscper: number | '' = '';
  dplmper: number | '' = '';
  ugper: number | '' = '';
  pgper: number | '' = '';
  phdper: number | '' = '';
  /** "overall" no backlog ever, "nocurrent" none in the current degree, "current" as many as `stdntar` says. */
  stdntarnm = '';
  stdntar: string | null = '';
  stdntg: Several<string> = '';
  ctgry = '';
  mgsdsblts: Several<SpecialNeed> = '';
  itiyrpsng = '';
  dplmyrpsng = '';
  ugyrpsng = '';
  pgyrpsng = '';
  phdyrpsng = '';
  stdntper: number | '' = 0;
  /** What `stdntper` is measured by: "current" the current degree, "overall" every level from the 10th. */
  stdntpernm = '';
  /** The semester up to which the percentage counts. */
  prcnttill = '';
  /** 1 when the chosen qualifications must be the highest that a student has. */
  hgstdgr: Digit = '';
  seldgr = '';
}
