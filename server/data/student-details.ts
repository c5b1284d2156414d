import type { Digit } from '../../api/common';
import type { StudentDetails } from '../../api/officers';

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
