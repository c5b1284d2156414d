import type { SignInKey } from '../services/sign-in';
import { FilterCriteria } from './filter.records';
import { passingYears } from './student-criteria.rules';

const found: Partial<FilterCriteria> = { srchkms: '10', shopphone: '', dly: '' };

/** What a reset sets for each kind of user; the other criteria keep their values. */
export function resetOf(user: SignInKey): Partial<FilterCriteria> {
  const resets: Record<SignInKey, Partial<FilterCriteria>> = {
    userData: found,
    serviceData: found,
    mgsstdntsData: found,
    plcmntoffcrsData: {
      ...new FilterCriteria(),
      // Not criteria, but how every search for students is made.
      events: 'std',
      srchaddtyp: 'CA',
      yrpsng: passingYears(new Date()),
      srchkms: '10',
      ctg: 1,
      stdctg: 1,
      stdntper: '',
    },
    vntuserData: {
      srchkms: '10',
      vntsrctyp: '',
      dly: '',
      stdntgrdt: '',
      stdntg: '',
      ccptn: '',
      phychl: '',
      agelmt1: '',
      agelmt2: '',
    },
    blduserData: { srchkms: '10', vntsrctyp: '', dly: '', stdntgrdt: '' },
  };
  return resets[user];
}
