/*
 * Expands the few members kept for a college's student into the personal details and the single
 * degree row that the API expects. Dates and years are derived from `year` and `mgsid`.
 */
import type { DegreeRow } from '../../api/college-profile';
import type { StudentDetails } from '../../api/officers';
import { sampleStudent } from './college-people';
import type { CollegeStudent, KeptCollege } from './colleges';

/** What a placement officer sees of a student without an account on this server. */
export function studentDetails({ gender, year, ...student }: CollegeStudent): StudentDetails {
  const { mgsid, mgsname, mgsphn, mgsemail, stdctg, xprcnt, xllprcnt } = student;
  // For `year` 2024 and `mgsid` "25", `mgsdbh` is "2002-08-15". The month stays within 1 to 9 and
  // the day within 10 to 19, so the fixed digits always make a valid date.
  return {
    ...{ mgsid, mgsname, mgsphn, mgsemail, stdctg, xprcnt, xllprcnt },
    mgsdbh: `${year - 22}-0${1 + (Number(mgsid) % 9)}-1${Number(mgsid) % 10}`,
    msgndr: gender,
    mgsdsblts: '',
    xyrpsng: String(year - 6),
    xllyrpsng: String(year - 4),
  };
}

export function studentDegrees(student: CollegeStudent, { clgid, clgnm, type }: KeptCollege): DegreeRow[] {
  // The sample's first degree supplies the members not set below, so its list must not be empty.
  const [sample] = sampleStudent().degrees;
  const { mgsid, level, degree, subject, percent, year } = student;
  return [
    {
      ...sample,
      // The other colleges have no known placement officer.
      ...(clgid === sample.clgid ? {} : { plcmntfcr: '', mblplcmntfcr: '', mldplcmntfcr: '' }),
      ...{ mgsid, clgid, clgnm },
      dgrgrdt: level,
      dgrtyp: type,
      dgrnm: degree,
      spclztn: subject,
      prcnt: String(percent),
      yrpsng: String(year),
    },
  ];
}
