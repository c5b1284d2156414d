import type { Digit } from '../../api/common';
import { type Several, StudentCriteria } from '../rules/student-criteria';

/** What the search filter is closed with. When the user leaves it by back, there is no reply. */
export interface FilterReply {
  /** 1 a search by phone number, 2 criteria. The reset of blood users and placement officers has none. */
  ctg?: 1 | 2;
  fltr: FilterCriteria;
}

/** The filter's own record. It serves every kind of user, and some fields mean another thing to each. */
export class FilterCriteria extends StudentCriteria {
  /** The radius in kilometres, "10" to "50". */
  srchkms = '';
  /** Students: 1 all posts, 2 events, 3 careers. Placement officers: 1 to companies, 2 to college students. */
  ctg: Digit = '';
  /** The number of the shop or the professional to find. */
  shopphone = '';
  /** Shops: 1 door delivery, 0 pickup. Services: 1 at the customer's, 0 at the professional's. Else 0 free, 1 paid. */
  dly: string | readonly string[] = '';
  /** 1 what the user is eligible for, 0 what fits the criteria below. */
  vntsrctyp: Digit = '';
  ccptn: Several<string> = '';
  phychl: Several<string> = '';
  agelmt1: number | '' = '';
  agelmt2: number | '' = '';
}
