import type { CareerPost } from '../../api/college';
import type { Digit } from '../../api/common';
import { isOneOf, same } from './codes';

const salaryUnits: Record<string, string> = {
  prwk: 'Per Week',
  prhr: 'Per Hour',
  prdy: 'Per Day',
  prnm: 'Per Annum',
  prmnth: 'Per Month',
};

/** Who may see a company's poster. */
export function postedAs({ pstrpublic }: Pick<CareerPost, 'pstrpublic'>): string {
  return same(pstrpublic, 1) ? 'Public' : same(pstrpublic, '0') ? 'Protected' : '';
}

/** What students read for a salary. */
export function salaryText({ slry, prmnthrwk }: Pick<CareerPost, 'slry' | 'prmnthrwk'>): string {
  if (slry === 'NA') return 'Not Applicable';
  return slry && salaryUnits[prmnthrwk] ? `${slry} ${salaryUnits[prmnthrwk]}` : '';
}

/** What placement officers read for a salary. */
export function salaryOffer({ slry, prmnthrwk }: Pick<CareerPost, 'slry' | 'prmnthrwk'>): string {
  if (!slry) return '';
  return slry === 'NA' ? 'N/A' : `₹${slry}/- ${salaryUnits[prmnthrwk] ?? ''}`;
}

/** How far a student's application to a career has come. */
export const careerCodes = {
  waiting: 0,
  applied: 1,
  cancelled: 2,
  shortlisted: 3,
  rejected: 4,
  attended: 5,
  selected: 6,
  notSelected: 7,
} as const;

const careerTexts: [code: number, status: CareerStatus][] = [
  [careerCodes.waiting, { text: 'Waiting', tone: 'waiting' }],
  [careerCodes.applied, { text: 'Applied', tone: 'good' }],
  [careerCodes.cancelled, { text: 'Cancelled', tone: 'bad' }],
  [careerCodes.shortlisted, { text: 'Shortlisted', tone: 'good' }],
  [careerCodes.rejected, { text: 'Rejected', tone: 'bad' }],
  [careerCodes.attended, { text: 'Attended', tone: 'good' }],
  [careerCodes.selected, { text: 'Selected', tone: 'good' }],
  [careerCodes.notSelected, { text: 'Rejected', tone: 'bad' }],
];

export interface CareerStatus {
  text: string;
  tone: 'waiting' | 'good' | 'bad' | 'over';
}

/** The text for the status of an application. After the interview, everything but a decision has expired. */
export function careerStatus(status: Digit, ended: boolean): CareerStatus | undefined {
  const decided = isOneOf(status, [careerCodes.rejected, careerCodes.selected, careerCodes.notSelected]);
  if (ended && !decided) return { text: 'Expired', tone: 'over' };
  return careerTexts.find(([code]) => same(status, code))?.[1];
}
