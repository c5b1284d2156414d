import { passingYears } from '../rules/student-search';
import type { UserKind } from '../services/sign-in';
import { FilterCriteria } from './filter.records';

const found: Partial<FilterCriteria> = { srchkms: '10', shopphone: '', dly: '' };

/** What a reset sets for each kind of user; the other criteria keep their values. */
export function resetOf(user: UserKind): Partial<FilterCriteria> {
  const resets: Record<UserKind, Partial<FilterCriteria>> = {
    shopper: found,
    serviceCustomer: found,
    student: found,
    officer: {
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
    eventUser: {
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
    bloodUser: { srchkms: '10', vntsrctyp: '', dly: '', stdntgrdt: '' },
  };
  return resets[user];
}
