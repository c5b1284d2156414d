import type { DegreeRow } from '../../api/college-profile';
import type { Digit } from '../../api/common';
import type { StudentDetails } from '../../api/officers';
import { sampleStudent } from './college-people';

type Student = Pick<StudentDetails, 'mgsid' | 'mgsname' | 'mgsphn' | 'mgsemail'>;

// Whoever doesn't use the app here has all but the name from the number.

export function studentDetails({ mgsid, mgsname, mgsphn, mgsemail }: Student): StudentDetails {
  const number = Number(mgsid);
  const disabled = number % 15 === 14;
  return {
    mgsid,
    mgsname,
    mgsphn,
    mgsemail,
    mgsdbh: `${2003 + (number % 4)}-0${1 + (number % 9)}-1${number % 10}`,
    msgndr: number % 2 ? 'Female' : 'Male',
    stdctg: disabled ? '2' : '1',
    mgsdsblts: disabled ? 'Low Vision' : '',
    xprcnt: String(61 + ((number * 7) % 38)),
    xyrpsng: String(2019 + (number % 4)),
    // Some came by a diploma instead of the 12th.
    xllprcnt: number % 5 === 3 ? '' : String(58 + ((number * 11) % 40)),
    xllyrpsng: number % 5 === 3 ? '' : String(2021 + (number % 4)),
  };
}

const subjects = ['Computer Science', 'Mechanical Engineering', 'Information Technology', 'Physics'];

/** The present degree, and for some a diploma before it. */
export function studentDegrees(mgsid: Digit): DegreeRow[] {
  const number = Number(mgsid);
  const college = { ...sampleStudent().degrees[0], mgsid: String(mgsid) };
  const spclztn = subjects[number % subjects.length];
  const fresh = number % 7 === 4;
  const degree = {
    ...college,
    dgrgrdt: 'UG',
    dgrnm: 'B.E.',
    spclztn,
    prcnt: fresh ? '' : String(55 + ((number * 13) % 42)),
    prcnttill: fresh ? '' : String(2 + (number % 6)),
    prcntntrcv: fresh ? '1' : '0',
    yrpsng: '2027',
  };
  if (number % 5 !== 3) return [degree];
  const diploma = {
    ...college,
    curt_dgrgrdt: 0,
    dgrgrdt: 'Diploma',
    dgrtyp: 'Polytechnic',
    dgrnm: 'Diploma',
    spclztn,
    prcnt: '78',
    prcnttill: '6',
    prcntntrcv: '0',
    yrpsng: '2023',
    clgnm: 'Sri Vidya Polytechnic',
  };
  return [degree, diploma];
}
