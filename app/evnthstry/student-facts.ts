import type { Digit } from '../../api/common';
import type { StudentDegree, StudentDetails } from '../../api/officers';
import { same } from '../rules/codes';

export interface StudentFact {
  label: string;
  value: Digit;
  /** Makes the value a link, which calls or writes to it. */
  link?: 'tel:' | 'mailto:';
}

/** The details of a degree. Missing ones have no line. */
export function degreeFacts(degree: StudentDegree): StudentFact[] {
  const received = same(degree.prcntntrcv, 0);
  const facts: StudentFact[] = [
    { label: 'College Type :', value: degree.dgrtyp },
    { label: 'Degree Name :', value: degree.dgrnm },
    { label: 'Specialization :', value: degree.spclztn },
    { label: 'Percentage :', value: Number(degree.prcnt) > 0 ? degree.prcnt : '' },
    { label: 'Percentage Till :', value: received && degree.prcnttill ? `${degree.prcnttill} Sem` : '' },
    { label: 'Percentage :', value: same(degree.prcntntrcv, 1) ? 'Percentage Not Yet Received.' : '' },
    { label: 'Year Of Passing :', value: degree.yrpsng },
    { label: 'Placement Officer :', value: degree.plcmntfcr },
    { label: 'Placement Officer Mobile Number:', value: degree.mblplcmntfcr, link: 'tel:' },
    { label: 'Placement Officer Mail ID:', value: degree.mldplcmntfcr, link: 'mailto:' },
    { label: 'University :', value: degree.unvrstynm },
    { label: 'College Name :', value: degree.clgnm },
    { label: 'College Location :', value: [degree.clgdstrct, degree.clgstt].filter(Boolean).join(',') },
  ];
  return facts.filter(({ value }) => value);
}

/** The results of the 10th and the 12th class, with "N/A" for a missing one. */
export function schools({ xprcnt, xyrpsng, xllprcnt, xllyrpsng }: StudentDetails) {
  return [school('10th Details', xprcnt, xyrpsng), school('12th Details', xllprcnt, xllyrpsng)];
}

function school(heading: string, percent: Digit, year: Digit) {
  return { heading, percentage: Number(percent) > 0 ? percent : 'N/A', year: year || 'N/A' };
}
