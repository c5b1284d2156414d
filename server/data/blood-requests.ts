/*
 * Makes up sample blood requests and gives the short form in which a search shows them.
 * bloodRequests takes a list of places and lets sampleRequest fill in one request for each, with
 * values derived from the index, the id and the day. The kept form has contact and ward details
 * that bloodRequestRow leaves out.
 */
import type { BloodRequest, BloodRequestRecord } from '../../api/blood';
import type { Digit } from '../../api/common';
import { same } from '../../app/rules/codes';
import { bloodRequestCodes } from '../../app/rules/donation-states';
import { dayOf } from './events';
import { type Ground, type Place, daysAgo } from './ground';
import { pick } from './pick';
import { address, places } from './places';
import { noQuestions } from './questions';
import { food } from './terms';

/** A blood request as the server keeps it; `bloodRequestRow` is what a search tells of it. */
export interface KeptBloodRequest extends BloodRequestRecord {
  /** When it was cancelled or completed. */
  deldate?: string;
  srchkms?: Digit;
}

/** The groups that may donate to each blood group. */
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

export function bloodRequests(ground: Ground): KeptBloodRequest[] {
  // The ids count up from 5001 in the order of the places, so odd and even ids alternate.
  return places(ground, 0.89, 44, 24).map((place, index) =>
    sampleRequest(ground, index, 5001 + index, place, dayOf(index)),
  );
}

/**
 * The index decides group, hours and payment, while the id decides questions, ward, units and
 * telephone number. Index 1 with id 5002 gives B+, 11:00 to 16:30, paid, without questions.
 */
export function sampleRequest(
  ground: Ground,
  index: number,
  id: number,
  { lat, lng }: Place,
  day: number,
): KeptBloodRequest {
  const groups = Object.keys(donors);
  const bldgrup = groups[index % groups.length];
  // Gives 8, 11 or 14, so the end five and a half hours later is on the same day and its hour has
  // two digits.
  const start = 8 + ((index * 3) % 9);
  const paid = index % 3 === 1;
  // The request was sent at least a day ago, and two days ahead if its day has come: day 5 gives 1
  // day ago, day -3 gives 5.
  return {
    ...food(id),
    ...noQuestions,
    ...(id % 2 && { qust1: 'When did you last donate?', qust3: 'Do you take any medicine?' }),
    bldid: String(id),
    bldgrup,
    elbldgrup: donors[bldgrup],
    ctg: 'bld',
    active: '1',
    blddt: ground.day(day),
    startdt: `${String(start).padStart(2, '0')}:00`,
    enddt: `${start + 5}:30`,
    bldlt: lat,
    bldlng: lng,
    bldmplctn: address(index + 4),
    wllpay: paid ? '1' : '0',
    reqcontent: 'Surgery on that day. Please eat before you come.',
    bldpnm: `Ward ${1 + (id % 9)}, Bed ${1 + (id % 24)}`,
    nounts: String(1 + (id % 4)),
    bldperunt: paid ? '500' : '',
    pydt: null,
    reqdt: daysAgo(ground, Math.max(1, 2 - day)),
    bldprsnnm: 'Saravanan Pillai',
    bldcusphn: String(9840080000 + (id % 100)),
    bldcrpphn: null,
    bldcusid: `8${id}`,
    usractive: '1',
  };
}

export function isOpen({ active }: KeptBloodRequest): boolean {
  // Only the code counts here, not whether the day has passed.
  return same(active, bloodRequestCodes.open);
}

export function bloodRequestRow(request: KeptBloodRequest): BloodRequest {
  // A member that is added to the kept request stays out of searches until it is named here.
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
