import type { Digit } from '../../api/common';
import type { Ground } from './ground';

/** Somebody who comes to an event or to donate, but doesn't use this server. */
export interface Guest {
  id: string;
  phone: string;
  name: string;
  mail: string;
  /** 3 once the account is deleted. */
  usractive: Digit;
}

const names = [
  'Lavanya Subramani',
  'Yusuf Ali',
  'Charles Dsouza',
  'Geetha Ramesh',
  'Harish Kumar',
  'Zara Sheikh',
  'Balaji Natarajan',
  'Esther Paul',
  'Kavya Menon',
  'Mohan Raj',
  'Shalini Gupta',
];

export function guests(ground: Ground): Guest[] {
  return Array.from({ length: Math.max(18, ground.crowd) }, (_, index) => {
    const name = names[index % names.length];
    return {
      id: String(601 + index),
      phone: String(9840050001 + index),
      name,
      mail: `${name.toLowerCase().replace(' ', '.')}@example.com`,
      usractive: index % 13 === 11 ? '3' : '1',
    };
  });
}
