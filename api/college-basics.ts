/*
 * Account records that sign-in and registration return, and one-field rows of the lists for
 * degrees, skills and languages.
 */
import type { Digit } from './common';

export interface StudentPerson {
  mgsid: Digit;
  mgsphn: string;
  mgsname: string;
  mgsemail: string;
  /**
   * 1 a student, 2 a differently abled one, 3 a transgender one.
   */
  stdctg: Digit;
  rgstnmbr: string;
}

export interface OfficerPerson {
  plcmntfcrid: Digit;
  plcphn: string;
  plcnm: string;
  plcemail: string;
  clgid?: Digit;
  clgnm: string;
}

export interface Detail {
  Value: string;
}

export interface Language {
  lngs: string;
}

export interface Degree {
  dgr: string;
}

export interface Specialization {
  dgrspclztn: string;
}
