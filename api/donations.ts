import type { BloodRequestRecord } from './blood';
import type { Digit } from './common';
import type { Answers } from './posts';

/** A user's own applications to donate blood. */
export interface DonationsApi {
  bldcuscnl: { sent: DonationCancellation; reply: { bldconfirm?: unknown } };
  bldcusnm: { sent: DonationQuestion; reply: { bldcusnm?: { cusname: string | null } } };
  blddetails: { sent: DonationQuestion; reply: { bldHistoryData?: DonationRecord } };
  bldfdbck: { sent: { id: Digit; ratetext: string; rating: number }; reply: { bldconfirm?: unknown } };
  bldstts: { sent: DonationsQuestion; reply: { bldstts?: DonationRow[] } };
}

export interface DonationsQuestion {
  bldcusid: Digit;
  bldcusphn: string;
  reqdt: '';
  bldcusmail: '';
  bldcusnm: '';
  nosts: '';
}

export interface DonationRow {
  bldid: Digit;
  blddt: string;
  bldgrup: string;
  // The requester: id, and the state of the account.
  recpntbldid: Digit;
  usractive: Digit;
  // The states of the application (`donationCodes`) and of the blood request (`bloodRequestCodes`).
  status: Digit;
  active: Digit;
}

export interface DonationQuestion {
  bldid: Digit | null;
  otp: string;
  bldcusid: Digit;
  bldcusphn: string;
  bldcusnm?: string | null;
}

/** An application together with its blood request. */
export interface DonationRecord extends BloodRequestRecord, Answers {
  bldpstrdataid: Digit;
  status: Digit;
  active: Digit;
  /** The six digits that the donor shows on arrival. */
  otp: string;
  rating: Digit | null;
  ratetext: string | null;
  datefdbck: string | null;
}

export interface DonationCancellation {
  id: Digit;
  /** Cancelled by the donor. */
  status: 5;
  reason: string;
  /** The message that the requester gets. */
  text: string;
  // The requester's id and phone number.
  cusrspid: Digit;
  cusrspphn: string;
}
