import type { College } from '../../api/college';
import type { Digit } from '../../api/common';
import { same } from '../rules/codes';
import type { FoundColleges } from '../services/pages';

/** A college whose students may get the broadcast. */
export interface Listener {
  clgid: Digit;
  clgnm: string;
  count: number;
  selected: boolean;
}

const whole = (count: Digit | undefined): number => parseInt(String(count ?? 0), 10) || 0;

export function listeners({ mapdata, COUNT }: FoundColleges): Listener[] {
  const rows = Array.isArray(mapdata)
    ? (mapdata as readonly College[])
    : [{ ...(mapdata as College), COUNT }];
  return rows.map(({ clgid, clgnm, COUNT: count }) => ({
    clgid,
    clgnm,
    count: whole(count),
    selected: true,
  }));
}

/**
 * The colleges that still have matching students, with the new counts. The objects stay the same, so a college that the
 * officer has unticked stays unticked when the criteria change.
 */
export function narrowed(
  all: readonly Listener[],
  fitting: readonly { clgid: Digit; count: Digit }[],
): Listener[] {
  return fitting.flatMap(({ clgid, count }) =>
    all.filter((one) => same(clgid, one.clgid)).map((one) => Object.assign(one, { count: whole(count) })),
  );
}

export function reached(all: readonly Listener[]): number {
  return all.reduce((sum, { selected, count }) => sum + (selected ? count : 0), 0);
}

const beforeCountry = [
  'vntsbthrghfr',
  'vntthrghfr',
  'vntsbLclty',
  'vntlclty',
  'vntsbAdmnstrtvr',
  'vntadmnstrtvr',
  'vntpstlCd',
] as const;

/** The venue of a broadcast, as students read it; empty when nothing is known. */
export function venueText(parts: Record<(typeof beforeCountry)[number] | 'vntctryNm', string>): string {
  const known = beforeCountry.map((name) => parts[name]).filter(Boolean);
  return known.length || parts.vntctryNm ? `${[...known, parts.vntctryNm].join(',')}.` : '';
}
