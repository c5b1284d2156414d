/*
 * Answers the calls with which a placement officer announces events, changes them and counts the
 * students they would reach. vntrequest stores one post for each day, forwards it to other
 * officers and invites students, with the records kept in world.collegeRecords. Later calls fetch
 * a post through own, which checks that the officer made it. Ticket prices are worked out again
 * after a change, from the students who are coming.
 */
import type { BroadcastsApi, StoredBroadcast } from '../api/broadcasts';
import type { CollegeSearch, StudentQuestion } from '../api/college';
import type { Digit } from '../api/common';
import { same } from '../app/rules/codes';
import { momentOf } from '../app/rules/dates';
import { isCancelled } from '../app/rules/event-terms';
import { answerCodes } from '../app/rules/shared-posts';
import { ticketClasses } from '../app/rules/tickets';
import { changeBroadcast, createdBroadcast } from './data/broadcasts';
import { studentApplication } from './data/college-records';
import { collegeRow, fits, studentsAt } from './data/colleges';
import { earlyPrices } from './data/seats';
import type { Handlers } from './handlers';
import { comingStudents, sendStudents } from './students';
import type { World } from './world';

/** Events that placement officers announce. */
export const broadcasts: Handlers<BroadcastsApi> = {
  clgdetails: ({ clgnm }, world) => {
    const { colleges } = world.town;
    // An unknown name falls back on the first college, which supplies the id and the position,
    // while the reply keeps the name that was asked for. The list must not be empty, or the
    // destructuring throws.
    const { clgid, clglt, clglng } = colleges.find((college) => college.clgnm === clgnm) ?? colleges[0];
    return {
      requestData: { clgid, clgnm, clgdstrct: 'Chennai', clgstt: 'Tamil Nadu', clglt, clglng },
    };
  },
  filterstd: (sent, world) => {
    const criteria = sent as unknown as CollegeSearch;
    // An empty clgid counts students at every college. Colleges where nobody meets the criteria
    // are left out of the reply.
    const rows = world.town.colleges
      .filter(({ clgid }) => !sent.clgid.length || same(clgid, String(sent.clgid)))
      .map((college) => collegeRow(college, world.people.students, criteria));
    return {
      locations: rows.filter(({ COUNT }) => COUNT).map(({ clgid, COUNT: count }) => ({ clgid, count })),
    };
  },
  plcPosterUpd: (sent, world) => {
    const event = own(sent, world);
    // An event that starts at this very moment counts as started and can't be changed any more.
    if (!event || isCancelled(event) || momentOf(event.vntdt, event.startdt) <= world.now()) return {};
    changeBroadcast(event, sent, world);
    // Must follow changeBroadcast, because earlyPrices reads the event with its new values.
    Object.assign(event, earlyPrices(event, comingStudents(world, sent.vntid)));
    return { sucess: '1' };
  },
  vntfulldetails: (sent, world) => {
    const event = own(sent, world);
    if (!event) return {};
    // Seats may be text, so Number keeps '50' and '30' from being joined; they add up to 80. A sum
    // of 0 is shown as an empty text, and an ovrllnosts in the event itself wins, as it is spread
    // last.
    const seats = ticketClasses(event).reduce((sum, { seats }) => sum + Number(seats), 0);
    return { vntData: { ovrllnosts: seats || '', ...event } };
  },
  vntrequest: (sent, world) => {
    const { collegeRecords: records, people } = world;
    const officer = people.officers.find(({ plcphn }) => plcphn === sent.plcphn);
    // An event for students needs at least one college; one for officers doesn't.
    if (!officer || !sent.rows.length || (sent.stdpcl === 'std' && !sent.clgid.length)) return {};
    // String turns a list of ids into the same comma-separated text, so both forms can be split.
    // For other events nothing is chosen, and so no student is invited.
    const chosen = sent.stdpcl === 'std' ? String(sent.clgid).split(',') : [];
    const students = world.town.colleges
      .filter(({ clgid }) => chosen.includes(String(clgid)))
      .flatMap((college) => studentsAt(college, people.students))
      .filter((student) => fits(student, sent as StudentQuestion));
    // Posts and invitations multiply: two days and 40 students give two posts and 80 invitations.
    for (const day of sent.rows) {
      const post = createdBroadcast(sent, day, world);
      records.posts.push(post);
      // A student event can go to the officers as well, if sntplc is 1. The sender is left out,
      // and the others start with an answer that is still waiting.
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
      records.events.push(...invitations);
      sendStudents(post, invitations, world);
    }
    return { success: '1' };
  },
};

/**
 * Posts that lack plcmntfcrid don't come from an officer, so the in check must precede the
 * comparison. An unknown post, an unknown officer and another officer's post all give undefined.
 */
function own(sent: { vntid: Digit; plcphn: string }, world: World): StoredBroadcast | undefined {
  const details = world.post(sent.vntid)?.details;
  const officer = world.people.officers.find(({ plcphn }) => plcphn === sent.plcphn);
  const isOwn = officer && details && 'plcmntfcrid' in details;
  return isOwn && same(officer.plcmntfcrid, details.plcmntfcrid) ? details : undefined;
}
