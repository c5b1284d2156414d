/*
 * Handles applications from the organiser's side: listing them, approving, settling payments,
 * checking in at the door, texting, and cancelling an event. Tickets and events are records shared
 * through the world and are changed in place, so the next request sees the result. Approval and
 * payment run through one helper that differs only in what it writes and which tickets it accepts.
 */
import type { Digit } from '../api/common';
import type { ParticipantsApi } from '../api/participants';
import { same } from '../app/rules/codes';
import { isUnpaid } from '../app/rules/event-payments';
import { eventCodes, isCancelled } from '../app/rules/event-terms';
import { paymentCodes, paysThere } from '../app/rules/payment';
import { ticketCodes } from '../app/rules/ticket-states';
import { guests } from './data/guests';
import { canSettle } from './data/payments';
import { answersOf } from './data/questions';
import type { Ticket } from './data/tickets';
import type { Handlers } from './handlers';
import { eventProfile } from './profiles';
import { find, payTicket } from './tickets';
import type { World } from './world';

/** What organisers do with those who have applied to their events. */
export const participants: Handlers<ParticipantsApi> = {
  // Each ticket goes out whole, with its vntcusid repeated as orgnzrid and its pymtmd repeated
  // under the spelling pymntmd.
  evntcuslst: ({ vntid }, world) => ({
    vntphn: world.tickets
      .filter((ticket) => same(vntid, ticket.vntid))
      .map((ticket) => ({ ...ticket, orgnzrid: ticket.vntcusid, pymntmd: ticket.pymtmd })),
  }),
  pdvnt: ({ id, status: vntpd, text }, world) =>
    change(world, id, { vntpd }, text, (ticket) => canSettle(ticket.vntpd, vntpd)),
  smssnd: ({ text, vntcusphn }, world) => {
    for (const phone of vntcusphn.split(',')) world.text(phone, text);
    return { success: '1' };
  },
  vntaprdy: ({ id, status, text }, world) =>
    change(world, id, { status }, text, (ticket) => same(ticket.status, ticketCodes.waiting)),
  vntconfirm: ({ vntid, otp, vntcusid, pdvnt, vntpymntmd, pymntmd }, world) => {
    const ticket = world.tickets.find((one) => same(vntid, one.vntid) && same(vntcusid, one.vntcusid));
    if (!ticket || ticket.otp !== otp) return { error: { text: 'No access' } };
    // Has to come before the test for approval: a ticket that has been used is no longer approved,
    // and would otherwise get "No access" instead of "already exists".
    if (same(ticket.status, ticketCodes.attended)) return { error: { text: 'already exists' } };
    if (!same(ticket.status, ticketCodes.approved)) return { error: { text: 'No access' } };
    // Money is recorded only if the organiser reports it, the event is paid there and the ticket
    // is still unpaid. Attendance is recorded either way.
    const pays = same(pdvnt, 1) && paysThere({ pymntmd: vntpymntmd }) && isUnpaid(ticket.vntpd);
    ticket.status = ticketCodes.attended;
    if (pays) Object.assign(ticket, { vntpd: paymentCodes.paid, pymtmd: pymntmd });
    return { vntconfirm: '1' };
  },
  vntcusData: ({ vntphn, vntid }, world) => {
    const ticket = world.tickets.find((one) => one.vntcusphn === vntphn && same(vntid, one.vntid));
    const event = ticket && world.event(ticket.vntid);
    if (!event) return {};
    const user = world.people.eventUsers.find(({ cusphone }) => cusphone === vntphn);
    // A registered user comes first; the guests are searched only when no user has this number.
    const person = user ? eventProfile(user) : guests(world).find(({ cusphone }) => cusphone === vntphn);
    if (!person) return {};
    const profile = { ...person, cusphone: vntphn, cusemail: ticket.permail };
    return { vntData: [[profile], { ...event, ...answersOf(ticket) }] };
  },
  vntdel: ({ vntid, vntcusid, text }, world) => {
    const event = world.event(vntid);
    // Refusing a cancelled event also keeps a repeated call from texting everyone again.
    if (!event || !same(vntcusid, event.vntcusid) || isCancelled(event)) return {};
    event.active = String(eventCodes.cancelled);
    for (const ticket of world.tickets) {
      const comes = same(ticket.status, ticketCodes.waiting) || same(ticket.status, ticketCodes.approved);
      if (same(vntid, ticket.vntid) && comes) world.text(ticket.vntcusphn, text);
    }
    return { sucess: '1' };
  },
  // Counts tickets in every state. The reversal acts on the new array from map, so the town's own
  // list keeps its order while the last event added comes first.
  vntsttus: ({ vntcusphn }, world) => ({
    requestStatus: world.town.events
      .filter((event) => event.vntcusphn === vntcusphn)
      .map((event) => ({
        ...event,
        pply: world.tickets.filter(({ vntid }) => same(event.vntid, vntid)).length,
      }))
      .reverse(),
  }),
};

function change(
  world: World,
  id: Digit,
  changes: Partial<Ticket>,
  text: string,
  isOpen: (ticket: Ticket) => boolean,
) {
  // The test sees the ticket as it was before the changes, and payTicket sees it after them. If
  // the ticket is unknown or refused, nothing is written and no text goes out.
  const ticket = find(world, id);
  if (!ticket || !isOpen(ticket)) return {};
  Object.assign(ticket, changes);
  world.text(ticket.vntcusphn, text);
  payTicket(ticket, world);
  return { vntconfirm: '1' };
}
