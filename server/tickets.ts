import type { Digit } from '../api/common';
import type { TicketsApi } from '../api/tickets';
import { isOneOf, same } from '../app/rules/codes';
import { endsAfter, isCancelled } from '../app/rules/event-terms';
import { paymentCodes } from '../app/rules/payment';
import { ticketCodes } from '../app/rules/ticket-states';
import type { Answers } from './answers';
import type { Taken } from './data/seats';
import type { Ticket } from './data/tickets';
import type { World } from './world';

/** What becomes of applications to events, for those who applied. */
export const tickets: Answers<TicketsApi> = {
  pyaprv: ({ vntpstrdataid, pymtmd, pdprz, prcclss, scrnsht }, world) => {
    const ticket = find(world, vntpstrdataid);
    const event = ticket && world.event(ticket.vntid);
    if (!event || isCancelled(event) || !same(ticket.status, ticketCodes.approved)) return {};
    if (!same(ticket.vntpd, paymentCodes.unpaid)) return {};
    Object.assign(ticket, { pymtmd, pdprz, prcclss, vntpd: paymentCodes.sent });
    keepProof(ticket, scrnsht, world);
    answerTicket(ticket, world);
    return { success: '1' };
  },
  vntcuscnl: ({ id, reason, text, cusorgphn }, world) => {
    const ticket = find(world, id);
    const event = ticket && world.event(ticket.vntid);
    if (!ticket || !same(ticket.status, ticketCodes.approved)) return {};
    // Nobody cancels what has begun.
    if (!endsAfter(event?.vntdt, event?.startdt, world.now())) return {};
    Object.assign(ticket, { status: ticketCodes.cancelled, reason });
    world.text(cusorgphn, text);
    return { vntconfirm: '1' };
  },
  vntdetails: ({ vntid, vntcusid }, world) => {
    const ticket = world.tickets.find((one) => same(vntcusid, one.vntcusid) && same(vntid, one.vntid));
    const event = ticket && world.event(ticket.vntid);
    return { vntHistoryData: event && { ...event, ...own(ticket), cusorgid: event.vntcusid } };
  },
  vntfdbck: ({ id, rating, ratetext }, world) => {
    const ticket = find(world, id);
    if (!ticket || !same(ticket.status, ticketCodes.attended) || ticket.rating) return {};
    Object.assign(ticket, { rating, ratetext: ratetext || null });
    return { vntconfirm: '1' };
  },
  vntstts: ({ vntcusid }, world) => ({
    vntstts: world.tickets
      .filter((ticket) => same(vntcusid, ticket.vntcusid))
      .flatMap(({ vntid, status, vntpd, pdprz }) => {
        const event = world.event(vntid);
        if (!event) return [];
        const { vntname, vntdt, vntcusid, vntcusphn, usractive, active } = event;
        return { vntid, vntname, vntdt, vntcusid, vntcusphn, usractive, active, status, vntpd, pdprz };
      })
      .reverse(),
  }),
};

/** The ticket classes of all who come to an event, or have asked to. */
export function comingUsers({ tickets }: World, vntid: Digit): Taken {
  const { denied, cancelled } = ticketCodes;
  const coming = tickets.filter(({ status }) => !isOneOf(status, [denied, cancelled]));
  return coming.filter((ticket) => same(vntid, ticket.vntid)).map(({ prcclss }) => prcclss);
}

/** What an application adds to its event. The organiser's own fields have the same names as the applicant's. */
function own(ticket: Ticket) {
  const { vntpstrdataid, status, vntpd, pymtmd, prcclss, otp, rating, ratetext } = ticket;
  const { ansr1, ansr2, ansr3, ansr4, ansr5 } = ticket;
  const answers = { ansr1, ansr2, ansr3, ansr4, ansr5 };
  return { vntpstrdataid, status, vntpd, pymtmd, prcclss, otp, rating, ratetext, ...answers };
}

function find(world: World, id: string | number): Ticket | undefined {
  return world.tickets.find(({ vntpstrdataid }) => same(id, vntpstrdataid));
}

/** Keeps the picture of a payment where the organiser's app looks for it. */
export function keepProof(ticket: Ticket, scrnsht: string, world: World): void {
  const folder = `vnt_accets/vntpstr_imgs/${ticket.vntid}/${ticket.vntpstrdataid}`;
  Object.assign(ticket, world.upload(folder, { scrnsht }));
}

/** An organiser who doesn't use this server approves by himself, first the application, then the payment. */
export function answerTicket(ticket: Ticket, world: World): void {
  const event = world.event(ticket.vntid);
  if (!event || world.people.eventUsers.some(({ cusphone }) => cusphone === event.vntcusphn)) return;
  world.later(() => {
    if (same(ticket.status, ticketCodes.waiting)) ticket.status = ticketCodes.approved;
    if (same(ticket.vntpd, paymentCodes.sent)) ticket.vntpd = paymentCodes.paid;
  });
}
