import type { Digit } from '../../api/common';
import type { EventApplication } from '../../api/events';
import type { Answers } from '../../api/posts';
import { type KeptEvent, sampleEvent } from './events';
import { type Ground, doorCode } from './ground';
import { type Guest, guests } from './guests';
import { ownEvents } from './own-events';
import { answersOf, answersTo, noAnswers } from './questions';

/** An application to an organiser's event, and what became of it; `ticketCodes` and `paymentCodes` have the codes. */
export interface Ticket extends Answers {
  vntpstrdataid: string;
  vntid: string;
  // Who has applied.
  vntcusid: string;
  vntcusphn: string;
  pernm: string;
  permail: string;
  usractive: Digit;
  status: Digit;
  vntpd: Digit;
  /** How it was paid. */
  pymtmd: string;
  pdprz: Digit | null;
  /** "tcktclss1" to "tcktclss10", or empty. */
  prcclss: string;
  /** Set when there is a picture of the payment. */
  scrnsht: string;
  otp: string;
  /** Why the user has cancelled. */
  reason: string;
  rating: Digit | null;
  ratetext: string | null;
}

function ticket(ground: Ground, vntid: Digit, changes: Partial<Ticket>): Ticket {
  const vntpstrdataid = ground.id();
  return {
    vntpstrdataid,
    vntid: String(vntid),
    vntcusid: '',
    vntcusphn: '',
    pernm: '',
    permail: '',
    usractive: '1',
    status: 0,
    vntpd: 0,
    pymtmd: '',
    pdprz: null,
    prcclss: '',
    scrnsht: '',
    otp: doorCode(vntpstrdataid),
    reason: '',
    rating: null,
    ratetext: null,
    ...noAnswers,
    ...changes,
  };
}

/** The ticket for an application that a user has sent. */
export function newTicket(ground: Ground, sent: EventApplication): Ticket {
  const { vntcusphn, prcclss, pymtmd, pdprz, status } = sent;
  return ticket(ground, sent.vntid, {
    ...answersOf(sent),
    ...{ vntcusphn, prcclss, pymtmd, pdprz, status },
    vntcusid: String(sent.vntcusid),
    pernm: sent.vntcusnm,
    permail: sent.vntcusmail ?? '',
    vntpd: sent.paysts === '2' ? 2 : 0,
  });
}

/** The ticket of a guest without an account on this server. */
export function guestTicket(
  ground: Ground,
  event: KeptEvent,
  { id, cusphone, cusname, cusemail, usractive, otp }: Guest,
  changes: Partial<Ticket>,
): Ticket {
  return ticket(ground, event.vntid, {
    ...{ vntcusid: id, vntcusphn: cusphone, pernm: cusname, permail: cusemail, usractive, otp },
    ...answersTo(event),
    ...changes,
  });
}

type Sample = [day: number, event: Partial<KeptEvent>, ticket: Partial<Ticket>];

const noOffer = { erlybrdffr: '0', ffrtyp: '', dscnttyp: '' } as const;
const free = {
  ...noOffer,
  pdvnt: '0',
  pymntmd: '',
  tcktnm: '',
  tcktnm2: '',
  stamt: '',
  stamt2: '',
  tcktnm3: '',
  stamt3: '',
};
const paid = {
  ...noOffer,
  pdvnt: '1',
  pymntmd: '1',
  nosts: '80',
  tcktnm: 'Balcony',
  stamt: '200',
  tcktnm2: 'Front Rows',
  nosts2: '20',
  stamt2: '450',
  vntgglpyupi: 'events@kelupay',
  vntphnpenmbr: '9840011223',
};
const payment = { pymtmd: 'gglpy', pdprz: '200', prcclss: 'tcktclss1', scrnsht: '1' };

/** The sample user's applications, in every state. */
const samples: Sample[] = [
  [4, free, { status: 0 }],
  [6, free, { status: 1 }],
  [9, paid, { status: 1 }],
  [5, paid, { status: 1, vntpd: 2, ...payment }],
  [0, { ...paid, startdt: '00:00', enddt: '23:59' }, { status: 1, vntpd: 1, ...payment }],
  [8, paid, { status: 1, vntpd: 3, ...payment }],
  [7, free, { status: 2 }],
  [11, free, { status: 5, reason: 'I am out of town.' }],
  [10, { ...paid, active: '2' }, { status: 1, vntpd: 1, ...payment }],
  [-3, free, { status: 3 }],
  [-9, free, { status: 3, rating: 4, ratetext: 'Well organised, but a little loud.' }],
  [-5, free, { status: 1 }],
  [12, { ...free, usractive: '3' }, { status: 1 }],
];

/** The events of these applications. They are too far away for a first search to find. */
export function ticketEvents(ground: Ground): KeptEvent[] {
  return samples.map(([day, changes], index) => ({
    ...sampleEvent(ground, index, 8801 + index, ground.place(index - 6, 28), day),
    active: '1',
    usractive: '1',
    ...changes,
  }));
}

const user = {
  vntcusid: '1',
  vntcusphn: '9000000003',
  pernm: 'Anita Desai',
  permail: 'anita@example.com',
};

/** The states of the applications to the sample organiser's events, in turn. */
const states: Partial<Ticket>[] = [
  { status: 0 },
  { status: 1, vntpd: 2, ...payment },
  { status: 1, vntpd: 1, ...payment, pymtmd: 'phnpe' },
  { status: 1 },
  { status: 0 },
  { status: 2 },
  { status: 5, reason: 'My exams begin that day.' },
  { status: 1, vntpd: 3, ...payment },
  { status: 1 },
];

export function tickets(ground: Ground): Ticket[] {
  const own = ticketEvents(ground).map((event, index) =>
    ticket(ground, event.vntid, { ...user, ...answersTo(event), ...samples[index][2] }),
  );
  const others = ownEvents(ground).flatMap((event) =>
    guests(ground).map((guest, index) => {
      const { status, reason = '', ...paid } = states[index % states.length];
      const pays = String(event.pdvnt) === '1';
      return guestTicket(ground, event, guest, { status, reason, ...(pays && paid) });
    }),
  );
  return [...own, ...others];
}
