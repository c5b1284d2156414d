import type { Digit } from '../api/common';
import type { EventApplication } from '../api/events';
import type { TicketQuestion, TicketsApi } from '../api/tickets';
import { isOneOf, same } from '../app/rules/codes';
import { endsAfter, isCancelled } from '../app/rules/event-terms';
import { paymentCodes, paymentIs } from '../app/rules/payment';
import { ticketCodes } from '../app/rules/ticket-states';
import { type KeptEvent, letsIn } from './data/events';
import { guests } from './data/guests';
import { payment } from './data/payments';
import { answersOf } from './data/questions';
import { type Taken, endEarlyPrices, isFull } from './data/seats';
import { type Ticket, guestTicket, newTicket } from './data/tickets';
import type { Handlers } from './handlers';
import type { World } from './world';

/** What users do with their own applications to events. */
export const tickets: Handlers<TicketsApi> = {
  pyaprv: ({ vntpstrdataid, pymtmd, pdprz, prcclss, scrnsht }, world) => {
    const ticket = find(world, vntpstrdataid);
    const event = ticket && world.event(ticket.vntid);
    if (!event || isCancelled(event) || !same(ticket.status, ticketCodes.approved)) return {};
    if (!same(ticket.vntpd, paymentCodes.unpaid)) return {};
    Object.assign(ticket, { pymtmd, pdprz, prcclss, vntpd: paymentCodes.sent });
    keepProof(ticket, scrnsht, world);
    endEarlyPrices(event, comingUsers(world, event.vntid));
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
  vntdetails: (sent, world) => {
    const ticket = world.tickets.find(isBy(sent));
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
      // Without an earlier ticket to the same event.
      .filter((ticket, place, own) => own.findIndex(({ vntid }) => vntid === ticket.vntid) === place)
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

/**
 * The members that an application adds to its event. Others, such as the phone number, would replace those of the
 * organiser.
 */
function own(ticket: Ticket) {
  const { vntpstrdataid, status, vntpd, pymtmd, prcclss, otp, rating, ratetext } = ticket;
  return { vntpstrdataid, status, vntpd, pymtmd, prcclss, otp, rating, ratetext, ...answersOf(ticket) };
}

export function find(world: World, id: Digit): Ticket | undefined {
  return world.tickets.find(({ vntpstrdataid }) => same(id, vntpstrdataid));
}

/** A user's application to an event, as long as the user hasn't cancelled it. */
export function ticketTo({ tickets }: World, sent: EventApplication): Ticket | undefined {
  return tickets.filter(isBy(sent)).find(({ status }) => !same(status, ticketCodes.cancelled));
}

function isBy({ vntid, vntcusid }: Pick<TicketQuestion, 'vntid' | 'vntcusid'>): (one: Ticket) => boolean {
  return (one) => same(vntcusid, one.vntcusid) && same(vntid, one.vntid);
}

/** Stores an application. Gives the reason if it is refused, else an empty text. */
export function apply(sent: EventApplication, world: World): string {
  const event = world.event(sent.vntid);
  if (!event || isCancelled(event) || !sent.vntcusphn) return 'noteligible';
  if (ticketTo(world, sent)) return 'applied';
  if (event.full || isFull(event, comingUsers(world, sent.vntid), sent.prcclss)) return 'seats filled';
  const ticket = newTicket(world, sent);
  keepProof(ticket, sent.scrnsht, world);
  const old = world.tickets.filter(isBy(sent));
  for (const one of old) world.tickets.splice(world.tickets.indexOf(one), 1);
  // A cancelled ticket stays while its payment waits, because the organiser can still refund it. It comes after the new
  // one, so that a search finds that one first.
  world.tickets.push(ticket, ...old.filter(({ vntpd }) => paymentIs(vntpd, 'sent')));
  answerTicket(ticket, world);
  endEarlyPrices(event, comingUsers(world, sent.vntid));
  return '';
}

/** Keeps the picture of a payment where the organiser's app looks for it. */
function keepProof(ticket: Ticket, scrnsht: string, world: World): void {
  const folder = `vnt_accets/vntpstr_imgs/${ticket.vntid}/${ticket.vntpstrdataid}`;
  Object.assign(ticket, world.upload(folder, { scrnsht }));
}

/** Approves an application, or its payment, after a moment, if the organiser is without an account on this server. */
function answerTicket(ticket: Ticket, world: World): void {
  const event = world.event(ticket.vntid);
  if (!event || world.people.eventUsers.some(({ cusphone }) => cusphone === event.vntcusphn)) return;
  world.later(() => {
    if (same(ticket.status, ticketCodes.waiting)) ticket.status = ticketCodes.approved;
    if (same(ticket.vntpd, paymentCodes.sent)) ticket.vntpd = paymentCodes.paid;
  });
}

/** Adds the first guests to a new event after a moment. */
export function sendGuests(event: KeptEvent, world: World): void {
  world.later(() => {
    const fitting = guests(world).filter((guest) => letsIn(event, guest, world.now()));
    for (const guest of isCancelled(event) ? [] : fitting.slice(0, 7)) {
      const { autoapprv: status } = event;
      const paid = same(status, 1) ? payment(event, Number(guest.id), world.day(0)) : {};
      const ticket = guestTicket(world, event, guest, { status, ...paid });
      if (!isFull(event, comingUsers(world, event.vntid), ticket.prcclss)) world.tickets.push(ticket);
    }
    endEarlyPrices(event, comingUsers(world, event.vntid));
  });
}

/**
 * Pays for an approved guest after a moment, if the payment is due before the event. Users of this server pay by
 * themselves.
 */
export function payTicket(ticket: Ticket, world: World): void {
  const event = world.event(ticket.vntid);
  if (!event || world.people.eventUsers.some(({ vntcusid }) => same(vntcusid, ticket.vntcusid))) return;
  world.later(() => {
    const owes = same(ticket.status, ticketCodes.approved) && same(ticket.vntpd, paymentCodes.unpaid);
    if (!owes || isCancelled(event)) return;
    Object.assign(ticket, payment(event, Number(ticket.vntcusid), world.day(0)));
    endEarlyPrices(event, comingUsers(world, event.vntid));
  });
}
