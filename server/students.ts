/*
 * Answers the student side of the app from `world.collegeRecords`, whose `careers` and `events`
 * tie students to posts. Reads turn a phone number into a student id and join that student's
 * records with their posts; writes find one record, check its status and change it in place. What
 * companies and colleges do in reply runs through `world.later`, so those callbacks look at the
 * status again when they run. Steps that fill seats first update the record and then pass a new
 * count to `endEarlyPrices`.
 */
import type { CareerPost, CollegeEvent, EventKind, EventWords, StudentApplication } from '../api/college';
import type { Digit } from '../api/common';
import type { EventAnswer, EventState, StudentsApi } from '../api/students';
import { careerCodes } from '../app/rules/careers';
import { isOneOf, same } from '../app/rules/codes';
import { applicationCodes } from '../app/rules/event-applications';
import { isCancelled } from '../app/rules/event-terms';
import { costsNothing, paymentCodes } from '../app/rules/payment';
import { collegeEvents, eventKinds, isCareer } from '../app/rules/post-kinds';
import { ticketPrice } from '../app/rules/tickets';
import {
  type CareerApplication,
  type EventApplication,
  careerApplication,
  eventApplication,
} from './data/college-records';
import { payment } from './data/payments';
import type { KeptPost } from './data/posts';
import { answersOf, answersTo } from './data/questions';
import { type Taken, endEarlyPrices, isFull } from './data/seats';
import type { Handlers } from './handlers';
import type { World } from './world';

type StatesName = EventWords[EventKind]['states'];

/**
 * The kind is bound when the handler is made, so one body serves all event endpoints.
 * `requestStatus` is undefined if the student has no event of that kind.
 */
const eventStatus = (kind: EventKind): Handlers<StudentsApi>[StatesName] => {
  return ({ mgsphn }, world) => ({ requestStatus: eventStates(world, mgsphn, kind) });
};

/** One endpoint for each kind of event. */
const eventStatuses = Object.fromEntries(
  eventKinds.map((kind) => [collegeEvents[kind].states, eventStatus(kind)]),
) as Handlers<Pick<StudentsApi, StatesName>>;

/** What students receive from companies and colleges, answer and follow up. */
export const students: Handlers<StudentsApi> = {
  ...eventStatuses,
  // Lists invitations that still wait for an answer. Accepting or declining changes the status,
  // which takes the event off this list. An event that takes place today is still on it.
  eventrequest: ({ stdphn, ctg }, world) => {
    const student = studentOf(world, stdphn);
    if (student && !student.verified) return { Mail: 1 };
    const requestData = eventsOf(world, stdphn, ctg)
      .filter(
        ({ event, own }) =>
          same(own.status, applicationCodes.invited) && !isCancelled(event) && !isPast(world, event.vntdt),
      )
      .map(({ event }) => event);
    return requestData.length ? { requestData } : {};
  },
  // Only a waiting request can be accepted, so a repeated call gets an empty reply and starts no
  // second shortlisting.
  mgsaccepted: ({ stddataid }, world) => {
    const own = world.collegeRecords.careers.find((career) => same(career.stddataid, stddataid));
    if (!own || !same(own.status, careerCodes.waiting)) return {};
    own.status = careerCodes.applied;
    shortlist(world, own);
    return { success: own.stddataid };
  },
  // `apply` doesn't look at cancellation, so that check comes first. Its result is a reason for
  // refusal: a filled text leads to the empty reply, an empty one to success.
  mgsaccptvnt: (sent, world) => {
    const post = world.post(sent.vntid);
    if (!post || isCancelled(post.details as CollegeEvent)) return {};
    return apply(world, post, sent) ? {} : { success: sent.vntid };
  },
  // The record stays in the list as cancelled, a status from which `apply` still lets the student
  // apply later.
  mgsdeny: ({ stddataid }, world) => {
    const own = world.collegeRecords.careers.find((career) => same(career.stddataid, stddataid));
    if (!own || !same(own.status, careerCodes.waiting)) return {};
    own.status = careerCodes.cancelled;
    return { success: own.stddataid };
  },
  // Finds the record by event and student, unlike the career answers, which go by `stddataid`. A
  // withdrawn record doesn't count in `hasApplied`, so `apply` can use it again.
  mgsdnyvnt: ({ vntid, mgsid }, world) => {
    const own = eventOf(world, vntid, mgsid);
    if (!own || !same(own.status, applicationCodes.invited)) return {};
    own.status = applicationCodes.withdrawn;
    return { success: own.stddataid };
  },
  // Posters that are gone stay in this list, marked with `active` 3 and the value of `post.gone`,
  // while `pstrreceived` leaves them out.
  mgsstdstt: ({ mgsphn, ctg }, world) => {
    const requestStatus = careersOf(world, mgsphn, ctg).map(({ post, career, own }) => ({
      pstrid: career.pstrid,
      ctg: career.ctg,
      intrvwdt: career.intrvwdt,
      startdt: career.startdt,
      enddt: career.enddt,
      crpname: career.crpname,
      crpphone: career.crpphone,
      mgsphn,
      active: post.gone ? 3 : 1,
      deleted_on: post.gone ?? null,
      status: own.status,
    }));
    return requestStatus.length ? { requestStatus } : {};
  },
  // `stddataid` is added to each poster because `mgsaccepted` and `mgsdeny` find the request by
  // it.
  pstrreceived: ({ stdphn, ctg }, world) => {
    const student = studentOf(world, stdphn);
    if (student && !student.verified) return { Mail: 1 };
    const requestData = careersOf(world, stdphn, ctg)
      .filter(
        ({ post, career, own }) =>
          same(own.status, careerCodes.waiting) && !post.gone && !isPast(world, career.intrvwdt),
      )
      .map(({ career, own }) => ({ ...career, stddataid: own.stddataid }));
    return requestData.length ? { requestData } : {};
  },
  // Takes the payment for an approved, unpaid application. Afterwards `vntpd` is no longer unpaid,
  // so a second call changes nothing.
  pyaprv: ({ stddataid, prcclss, scrnsht, pymtmd }, world) => {
    const own = world.collegeRecords.events.find((event) => same(event.stddataid, stddataid));
    if (!own || !same(own.status, applicationCodes.approved) || !same(own.vntpd, paymentCodes.unpaid))
      return {};
    const event = world.post(own.vntid)!.details as CollegeEvent;
    // The price is worked out for the chosen class and today's date; a picture of the payment is
    // required unless that price is nothing.
    const free = costsNothing(ticketPrice(event, prcclss, world.day(0)));
    if (isCancelled(event) || !(scrnsht || free)) return {};
    Object.assign(own, {
      prcclss,
      scrnsht: keepProof(world, own, scrnsht),
      pymtmd,
      vntpd: paymentCodes.sent,
    });
    // The approved record was counted before, but under its earlier class. Counting after the
    // assignment uses the class just paid for.
    endEarlyPrices(event, comingStudents(world, event.vntid));
    organise(world, own);
    return { success: own.stddataid };
  },
  // The student's own members come after the spread, so they win over members of the same name in
  // the poster.
  stdpstrhis: ({ pstrid, mgsphn }, world) => {
    const found = careersOf(world, mgsphn).filter(({ career }) => same(career.pstrid, pstrid ?? ''));
    if (!found.length) return {};
    return {
      requestHistory: found.map(({ career, own }) => ({
        ...career,
        mgsid: own.mgsid,
        otp: own.otp,
        status: own.status,
      })),
    };
  },
  stdvntshis: ({ vntid, mgsphn }, world) => {
    const found = eventsOf(world, mgsphn).filter(({ event }) => same(event.vntid, vntid ?? ''));
    return found.length ? { requestHistory: found.map(({ event, own }) => ({ ...event, ...own })) } : {};
  },
};

/** The request that a student got for a company's poster, or his application to it. */
export function careerOf(
  world: World,
  pstrid: Digit,
  mgsid: Digit | undefined,
): CareerApplication | undefined {
  // This is the stored record and not a copy, so a status that `apply` sets on it stays in the
  // world.
  return world.collegeRecords.careers.find((own) => same(own.pstrid, pstrid) && same(mgsid, own.mgsid));
}

/** The invitation that a student got to a college's event, or his application to it. */
export function eventOf(world: World, vntid: Digit, mgsid: Digit | undefined): EventApplication | undefined {
  return world.collegeRecords.events.find((own) => same(own.vntid, vntid) && same(mgsid, own.mgsid));
}

/**
 * Stores an application, from the details page or in answer to an invitation. Gives the reason if it is refused, else
 * an empty text.
 */
export function apply(world: World, post: KeptPost, sent: StudentApplication | EventAnswer): string {
  const { careers, events } = world.collegeRecords;
  const mgsid = String(sent.mgsid);
  // Career posters have no seats or payments. A waiting or cancelled record is used again; any
  // other status means that the student has applied.
  if (isCareer(post.details.ctg)) {
    let own = careerOf(world, post.pstrid, mgsid);
    if (own && !isOneOf(own.status, [careerCodes.waiting, careerCodes.cancelled])) return 'applied';
    // The same object goes into the list and into `own`, so the status set next reaches the stored
    // record.
    if (!own) careers.push((own = careerApplication(world, post, mgsid)));
    own.status = careerCodes.applied;
    shortlist(world, own);
    return '';
  }
  // The `pstrid` of an event's post is what its records hold as `vntid`.
  let own = eventOf(world, post.pstrid, mgsid);
  if (own && hasApplied(own)) return 'applied';
  const event = post.details as CollegeEvent;
  // Checked before anything is stored, so a refusal leaves no new record. An invited or withdrawn
  // student isn't in the count yet.
  if (isFull(event, comingStudents(world, post.pstrid), sent.prcclss)) return 'seats filled';
  if (!own) events.push((own = eventApplication(world, post, mgsid)));
  const { prcclss, pymtmd } = sent;
  // With `autoapprv` 1 the application is approved at once; otherwise it is stored as applied.
  // `keepProof` needs the event and student ids, so the record must exist by now.
  Object.assign(own, {
    ...answersOf(sent),
    ...{ prcclss, pymtmd },
    status: same(event.autoapprv, 1) ? applicationCodes.approved : applicationCodes.applied,
    vntpd: same(sent.paysts, paymentCodes.sent) ? paymentCodes.sent : paymentCodes.unpaid,
    scrnsht: keepProof(world, own, sent.scrnsht),
  });
  endEarlyPrices(event, comingStudents(world, post.pstrid));
  organise(world, own);
  return '';
}

/** Some of the students who were invited to a new event apply to it. Those who use this server answer themselves. */
export function sendStudents({ details }: KeptPost, invited: EventApplication[], world: World): void {
  const event = details as CollegeEvent;
  // `world.student` finds only students in the sample colleges. The first 12 of them, in the order
  // of the invitations, are chosen now but apply later.
  const first = invited.filter(({ mgsid }) => world.student(mgsid)).slice(0, 12);
  world.later(() => {
    const approved = same(event.autoapprv, 1);
    // Cancellation is checked inside the callback because the event can be cancelled during the
    // pause.
    for (const own of isCancelled(event) ? [] : first) {
      const paid = approved ? payment(event, Number(own.mgsid), world.day(0)) : {};
      // Counted anew for each student, because the one before may have taken the last seat.
      // Without approval there is no payment yet, and so no class.
      if (isFull(event, comingStudents(world, event.vntid), paid.prcclss ?? '')) break;
      const status = approved ? applicationCodes.approved : applicationCodes.applied;
      Object.assign(own, answersTo(event), paid, { status });
    }
    endEarlyPrices(event, comingStudents(world, event.vntid));
  });
}

/**
 * Pays for an approved student after a moment, if the payment is due before the event. Users of this server pay by
 * themselves.
 */
export function payAfterwards(own: EventApplication, world: World): void {
  const event = world.post(own.vntid)!.details as CollegeEvent;
  if (!world.student(own.mgsid)) return;
  world.later(() => {
    // Read when the callback runs: the application or its payment may have changed since it was
    // scheduled.
    const owes = same(own.status, applicationCodes.approved) && same(own.vntpd, paymentCodes.unpaid);
    if (!owes || isCancelled(event)) return;
    Object.assign(own, payment(event, Number(own.mgsid), world.day(0)));
    endEarlyPrices(event, comingStudents(world, event.vntid));
  });
}

/** False if a student has only been invited, or has cancelled: then he can apply. */
export function hasApplied({ status }: EventApplication): boolean {
  // Denied is in the list, so a student whom the college has denied can't apply again.
  const { applied, approved, denied, attended } = applicationCodes;
  return isOneOf(status, [applied, approved, denied, attended]);
}

/** The ticket classes of all students who come to an event, or have asked to. */
export function comingStudents({ collegeRecords }: World, vntid: Digit): Taken {
  // Denied students hold no seat, so they are missing here although `hasApplied` includes them.
  // Equal classes are kept: three students of one class give three entries.
  const { applied, approved, attended } = applicationCodes;
  const coming = collegeRecords.events.filter(({ status }) => isOneOf(status, [applied, approved, attended]));
  return coming.filter((own) => same(vntid, own.vntid)).map(({ prcclss }) => prcclss);
}

/** Stores the picture of a payment where the app looks for it. */
function keepProof(world: World, { vntid, mgsid }: EventApplication, scrnsht: string): string {
  // For event 5 and student 77 the picture is stored under
  // `clg_accets/stdvntdatapstr_imgs/5/77.png` and the record gets "1". A text that isn't a picture
  // stores nothing and gives an empty text.
  return world.upload(`clg_accets/stdvntdatapstr_imgs/${vntid}`, { [mgsid]: scrnsht })[mgsid];
}

/** Shortlists an applicant after a moment, as the company would. */
function shortlist(world: World, own: CareerApplication): void {
  world.later(() => {
    // Any other status by then is left as it is.
    if (same(own.status, careerCodes.applied)) own.status = careerCodes.shortlisted;
  });
}

/**
 * Approves an application, or its payment, after a moment, if the college's officer is without an account on this
 * server.
 */
function organise(world: World, own: EventApplication): void {
  const event = world.post(own.vntid)!.details as CollegeEvent;
  if (world.people.officers.some(({ plcmntfcrid }) => same(event.plcmntfcrid, plcmntfcrid))) return;
  world.later(() => {
    // The two steps are independent: an application sent together with its payment becomes
    // approved and paid in the same run.
    if (same(own.status, applicationCodes.applied)) own.status = applicationCodes.approved;
    if (same(own.vntpd, paymentCodes.sent)) own.vntpd = paymentCodes.paid;
  });
}

/**
 * Phone numbers are compared as exact texts, while ids go through `same`.
 */
function studentOf({ people }: World, phone: string | null) {
  return people.students.find(({ mgsphn }) => mgsphn === phone);
}

/** The posters that a student got or applied to, the latest first. */
function careersOf(world: World, phone: string | null, kind?: string) {
  const mgsid = studentOf(world, phone)?.mgsid;
  // New records are pushed at the end, so reversing puts the latest first; `filter` and `map` have
  // made new arrays, so the stored order stays. Each record's post must remain findable, even when
  // it is gone.
  return world.collegeRecords.careers
    .filter((own) => same(mgsid, own.mgsid))
    .map((own) => ({ own, post: world.post(own.pstrid)! }))
    .map(({ own, post }) => ({ own, post, career: post.details as CareerPost }))
    .filter(({ career }) => !kind || career.ctg === kind)
    .reverse();
}

/**
 * Works like `careersOf`, but joins by `vntid`. The result holds the stored objects themselves, so
 * callers copy them before they add members.
 */
function eventsOf(world: World, phone: string | null, kind?: string) {
  const mgsid = studentOf(world, phone)?.mgsid;
  return world.collegeRecords.events
    .filter((own) => same(mgsid, own.mgsid))
    .map((own) => ({ own, post: world.post(own.vntid)! }))
    .map(({ own, post }) => ({ own, post, event: post.details as CollegeEvent }))
    .filter(({ event }) => !kind || event.ctg === kind)
    .reverse();
}

/**
 * `active` comes from the event itself, while `plcactive` tells whether its post is gone: 3 if so,
 * else 1.
 */
function eventStates(world: World, mgsphn: string, kind: string): EventState[] | undefined {
  const states = eventsOf(world, mgsphn, kind).map(({ post, event, own }) => ({
    vntid: event.vntid,
    ctg: event.ctg,
    vntdt: event.vntdt,
    startdt: event.startdt,
    enddt: event.enddt,
    plcclgname: event.plcclgname,
    plcphn: event.plcphn,
    active: event.active,
    mgsphn,
    plcactive: post.gone ? 3 : 1,
    deleted_on: post.gone ?? null,
    status: own.status,
    vntpd: own.vntpd,
  }));
  return states.length ? states : undefined;
}

/**
 * Comparing texts works because `world.day` gives year, month and day with leading zeros, and
 * `day` must have the same form. If today is 2021-05-07, then 2021-05-06 is past and 2021-05-07 is
 * not.
 */
function isPast(world: World, day: string): boolean {
  return day < world.day(0);
}
