import type { CollegeEvent, PostKind } from '../../api/college';
import type { Digit } from '../../api/common';
import type { Answers } from '../../api/posts';
import { careerKinds, eventKinds, isCareer } from '../../app/rules/post-kinds';
import { type Student, colleges } from './colleges';
import { type Ground, doorCode } from './ground';
import { type KeptPost, sentPost } from './posts';
import { answersTo, noAnswers } from './questions';

/** A request that a student got for a company's poster, or his application to it. The codes are `careerCodes`. */
export interface CareerApplication {
  stddataid: string;
  pstrid: string;
  mgsid: string;
  status: Digit;
  /** The six digits that the student shows at the door. */
  otp: string;
}

/** An invitation that a student got to an event, or his application to it. The codes are `applicationCodes`. */
export interface EventApplication extends Answers {
  stddataid: string;
  vntid: string;
  mgsid: string;
  status: Digit;
  /** A code of `paymentCodes`. */
  vntpd: Digit;
  pymtmd: string;
  /** Set when there is a picture of the payment. */
  scrnsht: string;
  /** "tcktclss1" to "tcktclss10", when the event has classes. */
  prcclss: string;
  otp: string;
  /** Why the student cancelled. */
  reason: string;
}

/** A company's poster, or another college's event, that was sent to an officer to share with students. */
export interface Forwarded {
  /** The id of the poster or event. */
  pstrid: string;
  plcmntfcrid: string;
  /** 0 not answered, 1 shared, 2 declined. */
  status: Digit;
}

/** What companies and colleges have sent to students and officers, and who has applied. */
export interface CollegeRecords {
  /** The posts that were sent to people and aren't on the map. An officer's own events have the officer's id. */
  posts: KeptPost[];
  careers: CareerApplication[];
  events: EventApplication[];
  forwarded: Forwarded[];
}

/** The sample student and the sample officer of `people`. */
const student = '1';
const officer = {
  plcmntfcrid: '1',
  plcphn: '9000000006',
  plcclgname: 'Marina Engineering College',
};

const otherCollege = 'Sri Vidya Polytechnic';
const invitation = (college: string) => `Students of all colleges meet at ${college}.`;

type CareerSample = [kind: PostKind, day: number, status: number];

const careerSamples: CareerSample[] = [
  ['ntrnshp', 4, 0],
  ['ntrnshp', 9, 0],
  ['ntrnshp', 6, 1],
  ['ntrnshp', 7, 3],
  ['plcmnt', 5, 0],
  ['plcmnt', 3, 4],
  ['plcmnt', -4, 6],
  ['plcmnt', -2, 3],
  ['prjctwrk', 8, 0],
  ['prjctwrk', 10, 2],
  ['prjctwrk', -1, 7],
  ['prtmjb', 3, 0],
  ['prtmjb', 0, 5],
];

/** The number in `terms` decides what the event costs, who approves, and what it asks, as in `terms.ts`. */
type EventSample = [
  kind: PostKind,
  day: number,
  terms: number,
  status: number,
  payment?: number,
  more?: Partial<KeptPost['details'] & EventApplication>,
];

const eventSamples: EventSample[] = [
  ['wrkshp', 6, 2, 0],
  ['wrkshp', 12, 6, 0],
  ['wrkshp', 9, 5, 0],
  ['wrkshp', 8, 3, 1],
  ['wrkshp', 10, 8, 3],
  ['wrkshp', 11, 4, 3, 2],
  ['wrkshp', 3, 10, 3, 1],
  ['wrkshp', 0, 7, 3, 0, { reqcontent: 'Build and test for a whole day.', startdt: '00:00', enddt: '23:59' }],
  ['cltrls', 7, 13, 0],
  ['cltrls', 15, 12, 0],
  ['cltrls', 9, 8, 4],
  ['cltrls', 12, 10, 3, 3],
  ['cltrls', 5, 2, 3, 1, { active: '2' }],
  ['cltrls', 6, 7, 2],
  ['sprts', 4, 4, 0],
  ['sprts', 10, 11, 0],
  ['sprts', -6, 7, 5],
  ['sprts', -3, 1, 3],
  ['sprts', 8, 5, 6, 0, { reason: 'My exams begin that day.' }],
  ['sprts', 2, 9, 3],
  ['sympsm', 5, 10, 0],
  ['sympsm', 14, 8, 0],
  ['sympsm', -1, 1, 0],
];

/** How far the applicants of an officer's own event have come; a free event takes no payments. */
const applicantStates: [status: number, payment: number][] = [
  [1, 0],
  [3, 2],
  [3, 1],
  [3, 0],
  [1, 0],
  [5, 1],
  [0, 0],
  [4, 0],
  [6, 0],
  [3, 1],
  [2, 0],
  [0, 0],
];

/** What is sent to an officer: left until it was over, declined, shared, and two that wait for an answer. */
const forwardedSamples: [day: number, terms: number, status: number][] = [
  [-2, 10, 0],
  [9, 3, 2],
  [8, 8, 1],
  [11, 5, 0],
  [6, 2, 0],
];

export function collegeRecords(ground: Ground): CollegeRecords {
  const records: CollegeRecords = { posts: [], careers: [], events: [], forwarded: [] };
  // Of the officer's own college
  const applicants = colleges(ground)[0].students.slice(0, 24);
  const counts = new Map<PostKind, number>();
  const post = (kind: PostKind, day: number, terms = 0, changes: object = {}): KeptPost => {
    const nth = counts.get(kind) ?? 0;
    counts.set(kind, nth + 1);
    const kept = sentPost(ground, kind, nth, day, terms);
    Object.assign(kept.details, isCareer(kind) ? {} : { active: '1' }, changes);
    records.posts.push(kept);
    return kept;
  };

  for (const [kind, day, status] of careerSamples) {
    records.careers.push(careerApplication(ground, post(kind, day), student, status));
  }
  // A company that has left since.
  const left = post('prtmjb', -5);
  left.gone = ground.day(-2);
  records.careers.push(careerApplication(ground, left, student, 1));

  for (const [kind, day, terms, status, vntpd = 0, more = {}] of eventSamples) {
    const { reason = '', ...changes } = more;
    const kept = post(kind, day, terms, changes);
    const application = eventApplication(ground, kept, student, status);
    records.events.push(Object.assign(application, { reason }, vntpd ? payment(kept, vntpd) : {}));
  }

  for (const kind of eventKinds) {
    for (const [day, terms] of [
      [-4, 1],
      [0, 6],
      [9, 8],
    ]) {
      const own = post(kind, day, terms, { ...officer, reqcontent: invitation(officer.plcclgname) });
      applicants.forEach((one, index) => {
        const [status, vntpd] = applicantStates[index % applicantStates.length];
        // Nobody has attended what lies ahead.
        const reached = status === 5 && day > 0 ? 3 : status;
        const application = studentApplication(ground, own, one, reached);
        records.events.push(Object.assign(application, vntpd && terms % 2 === 0 ? payment(own, vntpd) : {}));
      });
      if (day > 0) records.events.push(eventApplication(ground, own, student));
    }
  }

  for (const kind of [...eventKinds, ...careerKinds]) {
    for (const [day, terms, status] of forwardedSamples) {
      const host = { plcclgname: otherCollege, reqcontent: invitation(otherCollege) };
      const { pstrid } = post(kind, day, terms, isCareer(kind) ? {} : host);
      records.forwarded.push({ pstrid, plcmntfcrid: officer.plcmntfcrid, status });
    }
  }
  return records;
}

/** Creates the record of a student for a poster: without a status, a request that waits for an answer. */
export function careerApplication(
  ground: Ground,
  { pstrid }: KeptPost,
  mgsid: string,
  status: Digit = 0,
): CareerApplication {
  const stddataid = ground.id();
  return { stddataid, pstrid, mgsid, status, otp: doorCode(stddataid) };
}

/** Creates the record of a student for an event: without a status, an invitation that waits for an answer. */
export function eventApplication(
  ground: Ground,
  { pstrid: vntid, details }: KeptPost,
  mgsid: string,
  status: Digit = 0,
): EventApplication {
  const stddataid = ground.id();
  return {
    stddataid,
    vntid,
    mgsid,
    status,
    vntpd: 0,
    pymtmd: '',
    scrnsht: '',
    prcclss: '',
    otp: doorCode(stddataid),
    reason: '',
    ...(String(status) === '0' ? noAnswers : answersTo(details as CollegeEvent)),
  };
}

/** The same for a student without an account on this server, whose code is the end of the mobile number. */
export function studentApplication(
  ground: Ground,
  post: KeptPost,
  { mgsid, mgsphn }: Student,
  status?: Digit,
): EventApplication {
  return { ...eventApplication(ground, post, String(mgsid), status), otp: mgsphn.slice(-6) };
}

/** Gives a new student the requests and invitations of the sample student, as far as they are still ahead. */
export function welcome(ground: Ground, { posts, careers, events }: CollegeRecords, mgsid: string): void {
  const today = ground.day(0);
  for (const post of posts) {
    const { pstrid, details } = post;
    const isOld = (id: string, whose: string) => id === pstrid && whose === student;
    if ('intrvwdt' in details) {
      const known = careers.some((own) => isOld(own.pstrid, own.mgsid));
      if (known && details.intrvwdt > today) careers.push(careerApplication(ground, post, mgsid));
    } else {
      const known = events.some((own) => isOld(own.vntid, own.mgsid));
      if (known && details.vntdt > today) events.push(eventApplication(ground, post, mgsid));
    }
  }
}

function payment({ details }: KeptPost, vntpd: number): Partial<EventApplication> {
  return { vntpd, pymtmd: 'phnpe', scrnsht: '1', prcclss: 'tcktnm' in details ? 'tcktclss1' : '' };
}
