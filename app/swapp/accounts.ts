import type { AuthServiceProvider } from '../services/auth-service.provider';
import type { UserKind } from '../services/sign-in';
import type { Tile } from '../shared/page/tiles';

/** What every lookup sends, whichever member its server reads the number from. */
export interface Lookup {
  cusphone: string;
  bldcusphn: string;
  mgsphn: string;
  vntcusphn: string;
  plcphn: string;
  /** The kind of student that was looked for last. */
  ctg: string;
}

export interface AccountTile extends Tile {
  kind: UserKind;
  stdctg?: string;
  /** The account that the number has in this category. The whole reply serves as its sign-in record. */
  find(server: AuthServiceProvider, userdata: Lookup): Promise<{ userData?: unknown }>;
}

const student = {
  name: 'COLLEGES',
  kind: 'student' as const,
  find: (server: AuthServiceProvider, userdata: Lookup) => server.mgspostData(userdata, 'stdlogin'),
};

export const newmodule: AccountTile[] = [
  {
    name: 'BLOOD',
    subname: '(To reach nearby Donors or Recipients)',
    imagepath: 'assets/infornt/bd.png',
    kind: 'bloodUser',
    find: (server, userdata) => server.bldpostData(userdata, 'blduser'),
  },
  { ...student, subname: '(Students or POs)', imagepath: 'assets/infornt/clg11.png', stdctg: '1' },
  {
    ...student,
    subname: '(Differently Abled Students or POs)',
    imagepath: 'assets/infornt/clg22.png',
    stdctg: '2',
  },
  {
    ...student,
    subname: '(Transgender Students or POs)',
    imagepath: 'assets/infornt/clg33.png',
    stdctg: '3',
  },
  {
    name: 'COLLEGES',
    subname: '(Placement Officials)',
    imagepath: 'assets/infornt/po.png',
    kind: 'officer',
    find: (server, userdata) => server.mgspostData(userdata, 'plclogin'),
  },
  {
    name: 'EVENTS',
    subname: '(To reach nearby Participants or Organizers)',
    imagepath: 'assets/infornt/ev.png',
    kind: 'eventUser',
    find: (server, userdata) => server.vntpostData(userdata, 'vntuser'),
  },
  {
    name: 'SERVICES',
    subname: '(To reach nearby Professionals)',
    imagepath: 'assets/infornt/sv.png',
    kind: 'serviceCustomer',
    find: (server, userdata) => server.srvcpostData(userdata, 'user'),
  },
  {
    name: 'SHOPS',
    subname: '(To reach nearby Merchants)',
    imagepath: 'assets/infornt/sh.png',
    kind: 'shopper',
    find: (server, userdata) => server.postData(userdata, 'user'),
  },
];
