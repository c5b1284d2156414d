/*
 * Lists the accounts that a user can switch to, as tiles with the data needed to look each one up.
 * The switching page both displays this list and searches it, so names and order affect its
 * behaviour.
 */
import type { UserKind } from '../services/sign-in';
import type { Tile } from '../shared/page/tiles';

export interface AccountTile extends Tile {
  kind: UserKind;
  /**
   * Set only on the student tiles, where it tells apart three tiles of the same kind.
   */
  stdctg?: string;
}

/**
 * Tiles with the same name are searched together: choosing the officer tile also tries the student
 * tiles 1, 2 and 3, in that order.
 */
export const newmodule: AccountTile[] = [
  {
    name: 'BLOOD',
    subname: '(To reach nearby Donors or Recipients)',
    imagepath: 'assets/infornt/bd.png',
    kind: 'bloodUser',
  },
  {
    name: 'COLLEGES',
    subname: '(Students or POs)',
    imagepath: 'assets/infornt/clg11.png',
    kind: 'student',
    stdctg: '1',
  },
  {
    name: 'COLLEGES',
    subname: '(Differently Abled Students or POs)',
    imagepath: 'assets/infornt/clg22.png',
    kind: 'student',
    stdctg: '2',
  },
  {
    name: 'COLLEGES',
    subname: '(Transgender Students or POs)',
    imagepath: 'assets/infornt/clg33.png',
    kind: 'student',
    stdctg: '3',
  },
  {
    name: 'COLLEGES',
    subname: '(Placement Officials)',
    imagepath: 'assets/infornt/po.png',
    kind: 'officer',
  },
  {
    name: 'EVENTS',
    subname: '(To reach nearby Participants or Organizers)',
    imagepath: 'assets/infornt/ev.png',
    kind: 'eventUser',
  },
  {
    name: 'SERVICES',
    subname: '(To reach nearby Professionals)',
    imagepath: 'assets/infornt/sv.png',
    kind: 'serviceCustomer',
  },
  {
    name: 'SHOPS',
    subname: '(To reach nearby Merchants)',
    imagepath: 'assets/infornt/sh.png',
    kind: 'shopper',
  },
];
