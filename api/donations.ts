import type { BloodRequestRecord } from './blood';
import type { Digit } from './common';
import type { Answers } from './posts';

/** What becomes of applications to donate, for those who applied. */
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
  /** Who asks, and whether the account is still there. */
  recpntbldid: Digit;
  usractive: Digit;
  /** `donationCodes` has the codes. */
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
  /** What the recipient reads. */
  text: string;
  /** The recipient. */
  cusrspid: Digit;
  cusrspphn: string;
}
