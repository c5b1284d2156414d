import type { Digit } from '../../api/common';
import type { EventProfile } from '../../api/events';
import type { Ground } from './ground';

type Profile = Omit<EventProfile, 'emailvalidator' | 'nmorg'> & { cusname: string; cusemail: string };

/** Somebody without an account on this server who comes to an event or to donate. */
export interface Guest extends Profile {
  id: string;
  cusphone: string;
  /** What is to be shown at the door: the end of the mobile number. */
  otp: string;
  /** 3 once the account is deleted. */
  usractive: Digit;
}

const names: [name: string, gender: string][] = [
  ['Lavanya Subramani', 'Female'],
  ['Yusuf Ali', 'Male'],
  ['Charles Dsouza', 'Male'],
  ['Geetha Ramesh', 'Female'],
  ['Harish Kumar', 'Male'],
  ['Zara Sheikh', 'Female'],
  ['Balaji Natarajan', 'Male'],
  ['Esther Paul', 'Female'],
  ['Kavya Menon', 'Female'],
  ['Mohan Raj', 'Male'],
  ['Shalini Gupta', 'Female'],
];

export function guests(ground: Ground): Guest[] {
  return Array.from({ length: Math.max(18, ground.crowd) }, (_, index) => {
    const [cusname, prtcpntgndr] = names[index % names.length];
    const cusphone = String(9840050001 + index);
    const born = 1981 + ((index * 7) % 25);
    return {
      id: String(601 + index),
      cusphone,
      otp: cusphone.slice(-6),
      usractive: index % 13 === 11 ? '3' : '1',
      cusname,
      cusemail: `${cusname.toLowerCase().replace(' ', '.')}@example.com`,
      prtcpntdbh: `${born}-04-1${(index + 1) % 10}`,
      prtcpntgndr,
      prtcpntocptn: born > 2000 ? 'std' : ['emp', 'semp', 'ntwrk'][index % 3],
      qulfctn: index % 3 ? 'B.Com.' : '',
      dffrntlyabld: '',
      lnkdyn: index % 2 ? 'linkedin.com/in/sample' : '',
      wbst: '',
    };
  });
}
