import type { Degree, Detail, Specialization } from '../../api/college';
import type { Digit } from '../../api/common';
import type { SpecialNeed } from '../../api/events';
import type { Several } from './filter.records';

/** Which students an event is for, under the names that the search filter uses. */
export interface StudentCriteria {
  /** 1 students, 2 differently abled ones, 3 transgender ones. */
  stdctg: Digit;
  events: string;
  srchaddtyp: string;
  yrpsng: Several<number>;
  stdntgrdt: Several<string>;
  stdntyop: string;
  // Degrees and their specializations. A second combination counts while `seldgr` is "Dual".
  stdntd: Several<Degree>;
  stdntd1: Several<Degree>;
  stdntd2: Several<Degree>;
  stdnts: Several<Specialization>;
  stdnts1: Several<Specialization>;
  stdnts2: Several<Specialization>;
  skllst: Several<Detail>;
  lngs: Several<Detail>;
  crs: Several<Detail>;
  // The least percentage at each level, from the 10th to the doctorate.
  sslcper: number | '';
  hscper: number | '';
  dplmper: number | '';
  ugper: number | '';
  pgper: number | '';
  phdper: number | '';
  /** "overall" no backlog ever, "nocurrent" none in the current degree, "current" as many as `stdntar` says. */
  stdntarnm: string;
  stdntar: string | null;
  stdntg: Several<string>;
  ctgry: string;
  mgsdsblts: Several<SpecialNeed>;
  itiyrpsng: string;
  dplmyrpsng: string;
  ugyrpsng: string;
  pgyrpsng: string;
  phdyrpsng: string;
  stdntper: number | '';
  /** What `stdntper` is measured by: "current" the current degree, "overall" every level from the 10th. */
  stdntpernm: string;
  /** The semester up to which the percentage counts. */
  prcnttill: string;
  /** 1 when the chosen qualifications must be the highest that a student has. */
  hgstdgr: Digit;
  seldgr: string;
}
