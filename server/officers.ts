/*
 * Answers placement officers' requests by reading and changing the records in `world`. A post
 * reaches an officer as a forward, which starts out waiting. `openForward` finds it only in that
 * state, so accepting or declining works once, and accepting makes an application for each student
 * of the college who has none yet. Applications to events then move on from applied through
 * approved to attended, and handlers check the current state before they change it. A request that
 * doesn't fit the state gets an empty object and changes nothing.
 */
import type { CareerPost, CollegeEvent, EventKind, EventWords, PostKind } from '../api/college';
import type { Digit } from '../api/common';
import type { Applicant, OfficersApi } from '../api/officers';
import { same } from '../app/rules/codes';
import { momentOf } from '../app/rules/dates';
import { applicationCodes } from '../app/rules/event-applications';
import { eventCodes, isCancelled } from '../app/rules/event-terms';
import { paymentCodes } from '../app/rules/payment';
import { collegeEvents, eventKinds } from '../app/rules/post-kinds';
import { answerCodes } from '../app/rules/shared-posts';
import {
  type EventApplication,
  type Forwarded,
  careerApplication,
  eventApplication,
} from './data/college-records';
import { canSettle } from './data/payments';
import { pick } from './data/pick';
import type { KeptPost } from './data/posts';
import { answersOf, noAnswers } from './data/questions';
import { studentDetails } from './data/student-details';
import type { Handlers } from './handlers';
import { careerOf, eventOf, payAfterwards } from './students';
import type { World } from './world';

/**
 * The union of the endpoint names that the event kinds give for their lists of applicants.
 */
type ListName = EventWords[EventKind]['applicants'];

/**
 * With `stctg` '1' the list holds the students who have responded, with any other value those who
 * are still only invited. The two lists never overlap, and together they hold all applications to
 * the event.
 */
const applicants: Handlers<OfficersApi>[ListName] = ({ stctg, vntid }, world) => {
  const event = world.post(vntid ?? '')?.details as CollegeEvent | undefined;
  if (!event) return {};
  const responded = (own: EventApplication) => !same(own.status, applicationCodes.invited);
  const asked = applicationsTo(world, event.vntid).filter((own) => responded(own) === (stctg === '1'));
  return { stdphn: asked.map((own) => applicant(world, event, own)) };
};

/** One endpoint for each kind of event. */
const applicantLists = Object.fromEntries(
  eventKinds.map((kind) => [collegeEvents[kind].applicants, applicants]),
) as Handlers<Pick<OfficersApi, ListName>>;

/** What placement officers receive, share with their students and manage. */
export const officers: Handlers<OfficersApi> = {
  ...applicantLists,
  // The request names the officer by `plcid`, while forwards are stored under `plcmntfcrid`, so
  // the officer is looked up first.
  plcaccpt: ({ pstrid, plcid, clgid, text }, world) => {
    const own = openForward(world, pstrid, world.officer(plcid)?.plcmntfcrid);
    if (!own) return {};
    own.status = answerCodes.accepted;
    // The assertion relies on every forward pointing to a stored post, as `forwards` and
    // `plcshrstatus` do too.
    const post = world.post(pstrid)!;
    for (const { mgsid, mgsphn } of studentsOf(world, clgid)) {
      // A student may have applied already; a second application to the same post would be a
      // duplicate.
      if (!careerOf(world, pstrid, mgsid)) {
        world.collegeRecords.careers.push(careerApplication(world, post, String(mgsid)));
      }
      // This stands outside the check above, so students who had applied before get the text as
      // well. The text arrives URI-encoded here, while the other handlers pass theirs on as it
      // comes.
      world.text(mgsphn, decodeURIComponent(text));
    }
    return { success: pstrid };
  },
  // Works like `plcaccpt` but sends no text. The checks come before the status changes, so the
  // forward of a cancelled event stays waiting.
  plcaccptvnt: ({ vntid, plcmntfcrid }, world) => {
    const own = openForward(world, vntid, plcmntfcrid);
    const post = world.post(vntid);
    if (!own || !post || isCancelled(post.details as CollegeEvent)) return {};
    own.status = answerCodes.accepted;
    // The college comes from the officer's own record, as this request doesn't name one.
    const officer = world.people.officers.find((one) => same(plcmntfcrid, one.plcmntfcrid));
    for (const { mgsid } of studentsOf(world, officer!.clgid)) {
      if (!eventOf(world, vntid, mgsid)) {
        world.collegeRecords.events.push(eventApplication(world, post, String(mgsid)));
      }
    }
    return { success: vntid };
  },
  plcdny: ({ pstrid, plcid }, world) => decline(world, pstrid, world.officer(plcid)?.plcmntfcrid),
  plcdnyvnt: ({ vntid, plcmntfcrid }, world) => decline(world, vntid, plcmntfcrid),
  // Here `ctg` is not the kind of the event but the name that the kind has for its invitations, so
  // it is translated back before `forwards` can compare it. An officer who is unknown or not
  // verified gets `Mail` instead of a list.
  plcevntreq: ({ plcphn, plcmntfcrid, ctg }, world) => {
    if (!officerOf(world, plcphn)?.verified) return { Mail: 1 };
    const invited = eventKinds.find((kind) => collegeEvents[kind].invitations === ctg)!;
    const requestData = forwards(world, plcmntfcrid, invited)
      .filter(({ own, details }) => same(own.status, answerCodes.waiting) && isAhead(world, details))
      .map(({ details }) => details as CollegeEvent);
    // An empty list is left out of the answer altogether, not sent as an empty array.
    return requestData.length ? { requestData } : {};
  },
  // Unlike `plcreqpstr`, this filters neither by status nor by day, so forwards that were answered
  // or whose day is past stay in the list with their status.
  plcntrrecpstr: ({ plcmntfcrid, plcphn, ctg }, world) => ({
    requestData: forwards(world, plcmntfcrid, ctg).map(({ own, details }) => ({
      ...pick(details as CareerPost, ['pstrid', 'intrvwdt', 'startdt', 'enddt', 'crpname', 'crpphone']),
      status: own.status,
      plcphn,
    })),
  }),
  plcrechistory: ({ pstrid }, world) => {
    const post = world.post(pstrid ?? '');
    return post ? { requestData: [post.details as CareerPost] } : {};
  },
  // Shows just the posts that still need an answer. The forwards are found by the identifier in
  // the officer's record, which the telephone number leads to.
  plcreqpstr: ({ plcphn, ctg }, world) => {
    const officer = officerOf(world, plcphn);
    if (!officer?.verified) return { Mail: 1 };
    const requestData = forwards(world, officer.plcmntfcrid, ctg)
      .filter(({ own, details }) => same(own.status, answerCodes.waiting) && isAhead(world, details))
      .map(({ details }) => details as CareerPost);
    return requestData.length ? { requestData } : {};
  },
  plcshrstatus: ({ vntid, plcmntfcrid }, world) => {
    const own = forwardOf(world, vntid ?? '', plcmntfcrid);
    if (!own) return {};
    const event = world.post(own.pstrid)!.details as CollegeEvent;
    // Later spreads win: `noAnswers` replaces fields of the same name in the event, and `status`
    // is that of the forward.
    return { requestHistory: [{ ...event, ...noAnswers, status: own.status }] };
  },
  // An account on this server is found by the full number and takes precedence. Otherwise the
  // number is looked up without its first three characters: '+001234567' becomes '1234567'. If
  // neither is found, `stdData` is undefined.
  stdData: ({ mgsphn }, world) => {
    const user = world.people.students.find((one) => one.mgsphn === mgsphn);
    const other = world.student(mgsphn.slice(3));
    return { stdData: user ? [user] : other && [studentDetails(other.student)] };
  },
  // `canSettle` compares the present payment state with the wanted one. If it refuses, nothing
  // changes and no text goes out.
  stdpdvnt: ({ id, status, mgsphn, text }, world) => {
    const own = application(world, id);
    if (!own || !canSettle(own.vntpd, status)) return {};
    own.vntpd = status;
    world.text(mgsphn, text);
    return { vntconfirm: id };
  },
  // Marks a student as present. The application must be approved and the code must match;
  // afterwards the status is attended, so the same code does not work a second time.
  stdttnsts: (sent, world) => {
    const own = application(world, sent.stddataid);
    if (!own || !same(own.status, applicationCodes.approved) || own.otp !== sent.otp) return {};
    own.status = applicationCodes.attended;
    // Only a paid state is taken over. Any other value leaves the stored one alone, and an empty
    // payment mode likewise keeps the earlier mode.
    if (same(sent.vntpd, paymentCodes.paid)) own.vntpd = paymentCodes.paid;
    own.pymtmd = sent.pymntmd || own.pymtmd;
    return { confirm: own.stddataid };
  },
  // An officer can decide only on an application that is still in the applied state.
  vntaprdy: ({ id, status, mgsphn, text }, world) => {
    const own = application(world, id);
    if (!own || !same(own.status, applicationCodes.applied)) return {};
    own.status = status;
    world.text(mgsphn, text);
    // Runs after the status is set, because it is handed the application with the decision already
    // in it.
    payAfterwards(own, world);
    return { vntconfirm: id };
  },
  vntdel: ({ plcmntfcrid, vntid, text }, world) => {
    const event = world.post(vntid)?.details as CollegeEvent | undefined;
    if (!event || !same(event.plcmntfcrid, plcmntfcrid) || isCancelled(event)) return {};
    // The officer must give a text for the students, and an event that starts at this very moment
    // counts as begun and can no longer be cancelled.
    if (!text || momentOf(event.vntdt, event.startdt) <= world.now()) return {};
    // The event stays in the records and is only marked, so its applications can still be listed;
    // the code is stored as a string.
    event.active = String(eventCodes.cancelled);
    for (const own of applicationsTo(world, vntid)) {
      // Students who never responded to the invitation get no text about the cancellation.
      if (!same(own.status, applicationCodes.invited)) world.text(applicant(world, event, own).mgsphn, text);
    }
    return { sucess: vntid };
  },
  vntshrstatus: ({ plcmntfcrid, ctg }, world) => ({
    deliveryitemsData: forwards(world, plcmntfcrid, ctg).map(({ own, details }) => ({
      ...pick(details as CollegeEvent, [
        'vntid',
        'vntdt',
        'startdt',
        'enddt',
        'plcclgname',
        'plcphn',
        'ctg',
        'active',
      ]),
      status: own.status,
    })),
  }),
  // Lists the officer's own events of one kind. Career posts are in the same store but have no
  // `plcmntfcrid`, which is how the first filter tells them apart.
  vntstatus: ({ plcmntfcrid, ctg }, world) => {
    const own = world.collegeRecords.posts
      .map(({ details }) => details)
      .filter((event): event is CollegeEvent => 'plcmntfcrid' in event)
      .filter((event) => event.ctg === ctg && same(event.plcmntfcrid, plcmntfcrid));
    // `own` is a new array made by the filters, so reversing it in place leaves the stored posts
    // in their order.
    return {
      deliveryitemsData: own.reverse().map((event) => {
        const all = applicationsTo(world, event.vntid);
        // Of 5 applications with 2 still at invited, `nrspns` is 2 and `ccptd` is 3, so `ccptd`
        // counts every response, whatever became of it.
        const nrspns = all.filter(({ status }) => same(status, applicationCodes.invited)).length;
        return { ...event, ccptd: all.length - nrspns, nrspns };
      }),
    };
  },
};

/** The students of a college who have an account on this server. */
function studentsOf({ people }: World, clgid: Digit | undefined) {
  // Only the first degree in a student's list decides which college the student belongs to.
  return people.students.filter(({ degrees: [present] }) => same(clgid, present.clgid));
}

function officerOf({ people }: World, phone: string) {
  return people.officers.find(({ plcphn }) => plcphn === phone);
}

/** The posts of one kind that were sent to an officer, the latest first. */
function forwards(world: World, plcmntfcrid: Digit, kind: PostKind) {
  // The filter makes a copy, so `reverse` does not disturb the stored order, on which "latest
  // first" depends.
  return world.collegeRecords.forwarded
    .filter((own) => same(own.plcmntfcrid, plcmntfcrid))
    .map((own) => ({ own, details: world.post(own.pstrid)!.details }))
    .filter(({ details }) => details.ctg === kind)
    .reverse();
}

function forwardOf(world: World, pstrid: Digit, plcmntfcrid: Digit | undefined): Forwarded | undefined {
  return world.collegeRecords.forwarded.find(
    (own) => same(own.pstrid, pstrid) && same(plcmntfcrid, own.plcmntfcrid),
  );
}

/**
 * Gives the forward only while it waits for an answer. Accepting and declining both go through
 * here, so an answer cannot be given twice or changed later.
 */
function openForward(world: World, pstrid: Digit, plcmntfcrid: Digit | undefined): Forwarded | undefined {
  const own = forwardOf(world, pstrid, plcmntfcrid);
  return own && same(own.status, answerCodes.waiting) ? own : undefined;
}

function decline(world: World, pstrid: Digit, plcmntfcrid: Digit | undefined): { success?: Digit } {
  const own = openForward(world, pstrid, plcmntfcrid);
  if (!own) return {};
  own.status = answerCodes.denied;
  return { success: pstrid };
}

/**
 * Career posts carry an interview day and events carry an event day; whichever field is present is
 * used. Day 0 itself still counts as ahead.
 */
function isAhead(world: World, details: KeptPost['details']): boolean {
  const day = 'intrvwdt' in details ? details.intrvwdt : details.vntdt;
  return day >= world.day(0);
}

function applicationsTo(world: World, vntid: Digit): EventApplication[] {
  return world.collegeRecords.events.filter((own) => same(own.vntid, vntid));
}

function application(world: World, stddataid: Digit): EventApplication | undefined {
  return world.collegeRecords.events.find((own) => same(own.stddataid, stddataid));
}

/** An application as the event's officer sees it: without the code that the student is to show. */
function applicant(world: World, event: CollegeEvent, own: EventApplication): Applicant {
  const student = world.student(own.mgsid)?.student;
  const user = world.people.students.find(({ mgsid }) => same(mgsid, own.mgsid));
  // The details come from one record as a whole, not field by field: the student's if there is
  // one, else the account's. With neither, the three fields are empty strings.
  const { mgsname = '', mgsphn = '', mgsemail = '' } = student ?? user ?? {};
  return {
    ...pick(own, ['stddataid', 'mgsid', 'vntid', 'status', 'vntpd', 'reason', 'pymtmd', 'scrnsht']),
    ...answersOf(own),
    ...pick(event, ['qust1', 'qust2', 'qust3', 'qust4', 'qust5']),
    ...{ mgsname, mgsphn, mgsemail },
    usractive: student?.usractive ?? '1',
    active: event.active,
  };
}
