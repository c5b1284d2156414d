import type { BloodRequest } from '../../api/blood';
import type { World } from '../world';
import { dayOf } from './events';
import { pick } from './pick';
import { address, places } from './places';

/** A blood request as the server keeps it; `bloodRequestRow` is what a search tells of it. */
export interface KeptBloodRequest extends BloodRequest {
  bldmplctn: string;
  /** Whether the patient pays the donor. */
  wllpay: '0' | '1';
}

/** Who may donate to whom. */
const donors: Record<string, string> = {
  'O+': 'O+,O-',
  'B+': 'B+,B-,O+,O-',
  'A+': 'A+,A-,O+,O-',
  'O-': 'O-',
  'AB+': 'A+,A-,B+,B-,AB+,AB-,O+,O-',
  'A-': 'A-,O-',
  'B-': 'B-,O-',
  'AB-': 'A-,B-,AB-,O-',
};

export function bloodRequests(world: World): KeptBloodRequest[] {
  const groups = Object.keys(donors);
  return places(world, 0.89, 44, 24).map(({ lat, lng }, index) => {
    const bldgrup = groups[index % groups.length];
    const start = 8 + ((index * 3) % 9);
    return {
      bldid: String(5001 + index),
      bldgrup,
      elbldgrup: donors[bldgrup],
      ctg: 'bld',
      blddt: world.day(dayOf(index)),
      startdt: `${String(start).padStart(2, '0')}:00`,
      enddt: `${start + 5}:30`,
      bldlt: lat,
      bldlng: lng,
      bldmplctn: address(index + 4),
      wllpay: index % 3 === 1 ? '1' : '0',
    };
  });
}

export function bloodRequestRow(request: KeptBloodRequest): BloodRequest {
  return pick(request, [
    'bldid',
    'bldgrup',
    'elbldgrup',
    'ctg',
    'blddt',
    'startdt',
    'enddt',
    'bldlt',
    'bldlng',
  ]);
}
