import type { BroadcastsApi, NewBroadcast, StoredBroadcast } from '../api/broadcasts';
import type { CollegeSearch, StudentQuestion } from '../api/college';
import type { Digit } from '../api/common';
import { same } from '../app/rules/codes';
import { momentOf } from '../app/rules/dates';
import { isCancelled } from '../app/rules/event-terms';
import { answerCodes } from '../app/rules/shared-posts';
import { ticketClasses } from '../app/rules/tickets';
import type { Answers } from './answers';
import { changeBroadcast, createdBroadcast } from './data/broadcasts';
import type { KeptStudent } from './data/college-people';
import { eventApplication, studentApplication } from './data/college-records';
import { type Studies, collegeRow, fits } from './data/colleges';
import { earlyPrices } from './data/seats';
import { comingStudents, sendStudents } from './students';
import type { World } from './world';

/** Events that placement officers announce. */
export const broadcasts: Answers<BroadcastsApi> = {
  clgdetails: ({ clgnm }, world) => {
    const { colleges } = world.town;
    const { clgid, clglt, clglng } = colleges.find((college) => college.clgnm === clgnm) ?? colleges[0];
    return {
      requestData: { clgid, clgnm, clgdstrct: 'Chennai', clgstt: 'Tamil Nadu', clglt, clglng },
    };
  },
  filterstd: (sent, world) => {
    const criteria = sent as unknown as CollegeSearch;
    const rows = world.town.colleges
      .filter(({ clgid }) => !sent.clgid.length || same(clgid, String(sent.clgid)))
      .map((college) => collegeRow(college, criteria));
    return {
      locations: rows.filter(({ COUNT }) => COUNT).map(({ clgid, COUNT: count }) => ({ clgid, count })),
    };
  },
  plcPosterUpd: (sent, world) => {
    const event = own(sent, world);
    if (!event || isCancelled(event) || momentOf(event.vntdt, event.startdt) <= world.now()) return {};
    changeBroadcast(event, sent, world);
    Object.assign(event, earlyPrices(event, comingStudents(world, sent.vntid)));
    return { sucess: '1' };
  },
  vntfulldetails: (sent, world) => {
    const event = own(sent, world);
    if (!event) return {};
    const seats = ticketClasses(event).reduce((sum, { seats }) => sum + Number(seats), 0);
    return { vntData: { ovrllnosts: seats || '', ...event } };
  },
  vntrequest: (sent, world) => {
    const { collegeRecords: records, people } = world;
    const officer = people.officers.find(({ plcphn }) => plcphn === sent.plcphn);
    if (!officer || !sent.rows.length || (sent.stdpcl === 'std' && !sent.clgid.length)) return {};
    const isAsked = asked(sent);
    const students = world.town.colleges.flatMap(({ clgid, students }) =>
      students.filter((student) => isAsked(clgid, student)),
    );
    const users = people.students.filter((user) => isAsked(user.degrees[0].clgid, studiesOf(user)));
    for (const day of sent.rows) {
      const post = createdBroadcast(sent, day, world);
      records.posts.push(post);
      if (sent.stdpcl === 'plc' || same(sent.sntplc, 1)) {
        for (const { plcmntfcrid } of people.officers.filter((other) => other !== officer)) {
          records.forwarded.push({
            pstrid: post.pstrid,
            plcmntfcrid: String(plcmntfcrid),
            status: answerCodes.waiting,
          });
        }
      }
      const invitations = students.map((student) => studentApplication(world, post, student));
      records.events.push(...users.map(({ mgsid }) => eventApplication(world, post, String(mgsid))));
      records.events.push(...invitations);
      sendStudents(post, invitations.slice(0, 12), world);
    }
    return { success: '1' };
  },
};

function own(sent: { vntid: Digit; plcphn: string }, world: World): StoredBroadcast | undefined {
  const details = world.post(sent.vntid)?.details;
  const officer = world.people.officers.find(({ plcphn }) => plcphn === sent.plcphn);
  const isOwn = officer && details && 'plcmntfcrid' in details;
  return isOwn && same(officer.plcmntfcrid, details.plcmntfcrid) ? details : undefined;
}

/** Tells whom a broadcast goes to: those who study at one of its colleges, and fit. */
function asked(sent: NewBroadcast): (clgid: Digit, student: Studies) => boolean {
  const colleges = sent.stdpcl === 'std' ? String(sent.clgid).split(',') : [];
  return (clgid, student) => colleges.includes(String(clgid)) && fits(student, sent as StudentQuestion);
}

function studiesOf({ degrees: [degree], ...student }: KeptStudent): Studies {
  return {
    stdctg: student.stdctg,
    gender: student.msgndr,
    level: degree.dgrgrdt,
    degree: degree.dgrnm,
    subject: degree.spclztn,
    year: Number(degree.yrpsng),
    percent: Number(degree.prcnt),
    xprcnt: Number(student.xprcnt),
    xllprcnt: Number(student.xllprcnt),
    backlogs: Number(degree.ttlnmbrrs),
  };
}
