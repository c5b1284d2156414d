/*
 * Builds applications to donate blood, both new ones and the samples that the server starts with.
 * Each of them goes through `donation`, which draws an id, sets the starting values and lets the
 * caller's changes win. The samples come in two groups: what the sample user has applied for, and
 * what guests have sent in answer to the user's own requests. `donations` makes both sets of
 * requests anew to link to them, which works because their ids are fixed numbers.
 */
import type { BloodApplication } from '../../api/blood';
import type { Digit } from '../../api/common';
import type { Answers } from '../../api/posts';
import { type KeptBloodRequest, sampleRequest } from './blood-requests';
import { type Ground, doorCode } from './ground';
import { type Guest, guests } from './guests';
import { answersOf, answersTo, noAnswers } from './questions';

/** An application to donate, and what became of it; `donationCodes` has the codes. */
export interface Donation extends Answers {
  bldpstrdataid: string;
  bldid: string;
  // The donor.
  bldcusid: string;
  bldcusphn: string;
  pernm: string;
  permail: string;
  usractive: Digit;
  status: Digit;
  /**
   * Made from the application's id by default: 7001 gives 640919. A guest brings another one, the
   * last six digits of the mobile number.
   */
  otp: string;
  /** Why the donor has cancelled. */
  reason: string;
  rating: Digit | null;
  ratetext: string | null;
  datefdbck: string | null;
}

/**
 * `changes` comes last and so replaces any default, even the id or the door code.
 */
function donation(ground: Ground, bldid: Digit, changes: Partial<Donation>): Donation {
  const bldpstrdataid = ground.id();
  return {
    bldpstrdataid,
    bldid: String(bldid),
    bldcusid: '',
    bldcusphn: '',
    pernm: '',
    permail: '',
    usractive: '1',
    status: 1,
    otp: doorCode(bldpstrdataid),
    reason: '',
    rating: null,
    ratetext: null,
    datefdbck: null,
    ...noAnswers,
    ...changes,
  };
}

export function newDonation(ground: Ground, sent: BloodApplication): Donation {
  return donation(ground, sent.bldid, {
    ...answersOf(sent),
    bldcusphn: sent.bldcusphn,
    bldcusid: String(sent.bldcusid),
    pernm: sent.bldcusnm,
    permail: sent.bldcusmail ?? '',
  });
}

/** The application of a donor without an account on this server. */
export function guestDonation(
  ground: Ground,
  request: KeptBloodRequest,
  { id, cusphone, cusname, cusemail, usractive, otp }: Guest,
  changes: Partial<Donation> = {},
): Donation {
  // The guest's `otp` has to be passed on here, or the code made from the id would stay. `changes`
  // can still override the guest's details and the answers.
  return donation(ground, request.bldid, {
    ...{ bldcusid: id, bldcusphn: cusphone, pernm: cusname, permail: cusemail, usractive, otp },
    ...answersTo(request),
    ...changes,
  });
}

type Sample = [day: number, request: Partial<KeptBloodRequest>, donation: Partial<Donation>];

/** The sample donor's applications, in every state. */
const samples: Sample[] = [
  [3, {}, { status: 1 }],
  [0, { startdt: '00:00', enddt: '23:59' }, { status: 1 }],
  [5, {}, { status: 2 }],
  [-4, {}, { status: 3 }],
  [-20, {}, { status: 4, rating: 5, ratetext: 'They took good care of me.' }],
  [6, {}, { status: 5, reason: 'I have caught a cold.' }],
  [4, { active: '2' }, { status: 1 }],
  [-2, { active: '4' }, { status: 3 }],
  [-1, {}, { status: 1 }],
  [7, { usractive: '3' }, { status: 1 }],
];

/** The blood requests of these applications. They are too far away for a first search to find. */
export function donationRequests(ground: Ground): KeptBloodRequest[] {
  // `donations` finds the matching donation by the same index, so the order has to stay that of
  // `samples`. The ids run from 8901, apart from those of `ownRequests`, which start at 9101.
  return samples.map(([day, changes], index) => ({
    ...sampleRequest(ground, index, 8901 + index, ground.place(index - 6, 28), day),
    ...changes,
  }));
}

const user = {
  bldcusid: '1',
  bldcusphn: '9000000004',
  pernm: 'Imran Khan',
  permail: 'imran@example.com',
};

/** What the sample user has asked for: today, in a week, and what is over. */
const ownSamples: [day: number, changes: Partial<KeptBloodRequest>][] = [
  [0, { startdt: '00:00', enddt: '23:59' }],
  [7, {}],
  [-6, {}],
  [-12, { active: '4' }],
];

export function ownRequests(ground: Ground): KeptBloodRequest[] {
  return ownSamples.map(([day, changes], index) => ({
    ...sampleRequest(ground, index, 9101 + index, ground.place(-6, index + 3), day),
    bldcusid: user.bldcusid,
    bldcusphn: user.bldcusphn,
    bldprsnnm: user.pernm,
    ...changes,
  }));
}

/**
 * Every call draws new application ids from the ground, so two calls give different records for
 * the same requests.
 */
export function donations(ground: Ground): Donation[] {
  const own = donationRequests(ground).map((request, index) =>
    donation(ground, request.bldid, { ...user, ...answersTo(request), ...samples[index][2] }),
  );
  const others = ownRequests(ground).flatMap((request) =>
    guests(ground).map((guest, index) => {
      // A `Digit` may be a number or a string, hence the conversion. Among the samples only the
      // last of the user's requests counts as over.
      const over = String(request.active) === '4';
      // Repeats after eight guests. Guest 4 has status 3 if the request is over and 1 otherwise;
      // guest 2 has cancelled either way and gives a reason.
      const status = [1, 1, 5, 1, 3, 1, 4, 2][index % 8];
      return guestDonation(ground, request, guest, {
        ...answersTo(request),
        // Nobody has come yet to what lies ahead.
        status: !over && (status === 3 || status === 4) ? 1 : status,
        reason: status === 5 ? 'I have a fever.' : '',
      });
    }),
  );
  return [...own, ...others];
}
