import type { SignInKey } from '../services/sign-in';
import type { FilterCriteria } from './filter.records';
import { passingYears } from './student-criteria.rules';

const found: Partial<FilterCriteria> = { srchkms: '10', shopphone: '', dly: '' };

/** What a reset sets for each kind of user; the other criteria keep their values. */
export function resetOf(user: SignInKey): Partial<FilterCriteria> {
  const resets: Record<SignInKey, Partial<FilterCriteria>> = {
    userData: found,
    serviceData: found,
    mgsstdntsData: found,
    plcmntoffcrsData: {
      srchkms: '10',
      yrpsng: passingYears(new Date()),
      stdntd: '',
      stdntgrdt: '',
      stdnts: '',
      stdntg: '',
      dly: '',
      ctg: 1,
      stdctg: 1,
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
