import type { Digit } from '../../api/common';
import type { StudentDegree, StudentDetails } from '../../api/officers';

type Student = Pick<StudentDetails, 'mgsid' | 'mgsname' | 'mgsphn' | 'mgsemail'> & { stdctg?: Digit };

/** What the server knows of a student beside the name. Whoever doesn't use the app here has it from the number. */
export function studentDetails({ mgsid, mgsname, mgsphn, mgsemail, stdctg }: Student): StudentDetails {
  const number = Number(mgsid);
  const disabled = stdctg ? String(stdctg) === '2' : number % 15 === 14;
  return {
    mgsid,
    mgsname,
    mgsphn,
    mgsemail,
    mgsdbh: `${2003 + (number % 4)}-0${1 + (number % 9)}-1${number % 10}`,
    msgndr: number % 2 ? 'Female' : 'Male',
    stdctg: stdctg ?? (disabled ? '2' : '1'),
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
export function studentDegrees(mgsid: Digit): StudentDegree[] {
  const number = Number(mgsid);
  const college = {
    dgrtyp: 'Engineering',
    plcmntfcr: 'Lakshmi Iyer',
    mblplcmntfcr: '9000000006',
    mldplcmntfcr: 'lakshmi@example.com',
    unvrstynm: 'Anna University',
    clgnm: 'Marina Engineering College',
    clgdstrct: 'Chennai',
    clgstt: 'Tamil Nadu',
  };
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
