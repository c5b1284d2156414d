/*
 * Puts together the answers of the college API from seven shared groups of handlers and its own,
 * which cover sign-in and codes, lists for forms, and searches for posts, companies and colleges.
 * Students and officers are separate lists in world.people, both looked up by phone number through
 * the two helpers at the end. Several calls check one list before acting on the other, so that a
 * number stays with one person. Searches first build a distance test with world.search and then
 * narrow the list step by step.
 */
import type { Bases } from '../api/bases';
import type { CollegeEvent } from '../api/college';
import { careerCodes } from '../app/rules/careers';
import { same } from '../app/rules/codes';
import { isCancelled } from '../app/rules/event-terms';
import { isCareer } from '../app/rules/post-kinds';
import { broadcasts } from './broadcasts';
import { collegeChoice } from './college-choice';
import { collegeProfiles } from './college-profiles';
import { collegeRegistration } from './college-registration';
import { companyRequests } from './company-requests';
import { announcements } from './data/broadcasts';
import { collegeRow, collegeTypes } from './data/colleges';
import { companyRow, requestKinds } from './data/companies';
import { addTo } from './data/lists';
import type { People } from './data/people';
import { postRow } from './data/posts';
import type { Handlers } from './handlers';
import { officers } from './officers';
import { changeNumber } from './sign-in';
import { apply, careerOf, eventOf, hasApplied, students } from './students';

/**
 * The order matters: a handler below replaces one of the same name from a group, and a later group
 * replaces an earlier one.
 */
export const college: Handlers<Bases['mgsapi']> = {
  ...broadcasts,
  ...collegeChoice,
  ...collegeRegistration,
  ...collegeProfiles,
  ...companyRequests,
  ...officers,
  ...students,
  addqulfctn: ({ dgr }, { lists }) => {
    addTo(lists.qualifications, [dgr]);
    return {};
  },
  // ctg picks one of three fixed lists; another value gives undefined.
  crplist: ({ ctg }) => ({
    shopyData: { crp: collegeTypes, plsoff: requestKinds, vntplc: announcements }[ctg],
  }),
  details: (list, { lists }) => {
    // The payload is the name of the list itself, not an object. It must be one of these three, or
    // the map below throws.
    const names = { skllst: lists.skills, lng: lists.languages, crs: lists.courses }[list];
    return { detailDatas: names.map((Value) => ({ Value })) };
  },
  // Without dgrgrdt, degrees of every level are given.
  dgrData: ({ dgrgrdt }, { lists }) => ({
    shopyData: lists.degrees
      .filter(({ level }) => !dgrgrdt || level === dgrgrdt)
      .map(({ degree }) => ({ dgr: degree })),
  }),
  dgrgrdtData: (_, { lists }) => ({
    shopyData: unique(lists.degrees.map(({ level }) => level)).map((dgrgrdt) => ({ dgrgrdt })),
  }),
  dgrspclztnData: ({ clficspz }, { lists }) => {
    // No chosen degree means all of them. Subjects that several degrees share appear once.
    const names = (clficspz || []).map(({ dgr }) => dgr);
    const chosen = lists.degrees.filter(({ degree }) => !names.length || names.includes(degree));
    return {
      shopyData: unique(chosen.flatMap(({ subjects }) => subjects)).map((dgrspclztn) => ({ dgrspclztn })),
    };
  },
  emailvalidateplc: ({ plcphn }, { people }) => ({ Mail: officer(people, plcphn)?.verified }),
  emailvalidatestd: ({ mgsphn }, { people }) => ({ Mail: student(people, mgsphn)?.verified }),
  itvwdate: (sent, world) => {
    const near = world.search(sent);
    // Cancelled posts go first, while the full details are at hand; the later filters read the
    // finished rows. A filterctg of 2 hides careers and 3 hides everything else, while other
    // values hide nothing.
    return {
      locations: world.town.posts
        .filter(({ details }) => !isCancelled(details as CollegeEvent))
        .map(postRow)
        .filter((post) => near(post.intrvwlat, post.intrvwlng))
        .filter((post) => world.comes(post.intrvwdt, post.enddt, sent.day))
        .filter((post) => !same(sent.filterctg, isCareer(post.ctg) ? 2 : 3)),
    };
  },
  itvwdatepply: ({ pstrid, mgsphn }, world) => {
    const post = world.post(pstrid);
    if (!post) return { requestData: [] };
    const own = careerOf(world, pstrid, student(world.people, mgsphn)?.mgsid);
    // A cancelled application counts as none, so the reply then holds the post alone. The app can
    // tell the two cases apart by the length of the list.
    const applied = own && !same(own.status, careerCodes.cancelled);
    return { requestData: applied ? [post.details, { status: own.status }] : [post.details] };
  },
  mgsregisterPush: () => ({}),
  mgstdntsrgs: ({ mgsphn, code }, world) => {
    const userData = student(world.people, mgsphn);
    // The code is taken only if the number belongs to a student.
    return userData && world.takeCode(mgsphn, code) ? { userData } : {};
  },
  plcchngphneno: (sent, world) => {
    // changeNumber gets just the list of officers, so a number that a student uses has to be
    // refused here. stdchngphneno does the reverse.
    if (student(world.people, sent.plcphn)) return {};
    return changeNumber(world, sent, world.people.officers, 'plcphn', 'plcmntfcrid');
  },
  plclogin: ({ plcphn }, { people }) => ({ userData: officer(people, plcphn) }),
  plcmntffcr: ({ plcphn }, { people }) => ({ plcmntData: officer(people, plcphn) }),
  plcregisterPush: () => ({}),
  plcupdotp: ({ plcphn, hashcode }, world) => {
    // This code is for a new number, so one that either group already uses gets none.
    if (student(world.people, plcphn) || officer(world.people, plcphn)) return {};
    world.sendCode(plcphn, hashcode);
    return { usersData: { yourphone: plcphn } };
  },
  plcview: (sent, world) => {
    const near = world.search(sent);
    return {
      locations: world.town.companies
        .filter((company) => near(company.crplat, company.crplng))
        .filter((company) => !sent.ctgtxt || company.takes.includes(sent.ctgtxt))
        .map(companyRow),
    };
  },
  pplycrprequest: (sent, world) => {
    const post = world.post(sent.pstrid);
    // Closed and cancelled posts are refused before apply runs, so it never sees them.
    if (!post || post.closed || isCancelled(post.details as CollegeEvent)) {
      return { error: { text: 'noteligible' } };
    }
    const refused = apply(world, post, sent);
    // apply returns the reason for a refusal, or nothing if it worked. The payload is kept only in
    // the second case.
    return refused ? { error: { text: refused } } : world.keep('pplycrprequest', sent);
  },
  qulfctndtl: (_, { lists }) => ({ qulfctnData: lists.qualifications.map((dgr) => ({ dgr })) }),
  regCheck: ({ cusphone, hashcode, ppl }, world) => {
    // Only the group named by ppl is checked: 1 for officers, 2 for students. A number found there
    // gets no code, and the name of the reply's member tells the app which group it was.
    if (String(ppl) === '1' && officer(world.people, cusphone)) return { plcmntData: {} };
    if (String(ppl) === '2' && student(world.people, cusphone)) return { stdntData: {} };
    world.sendCode(cusphone, hashcode);
    return { usersData: { cusphone } };
  },
  sendotp: ({ cusphone, hashcode }, world) => {
    world.sendCode(cusphone, hashcode);
    return { usersData: { cusphone } };
  },
  stdchngphneno: (sent, world) => {
    if (officer(world.people, sent.mgsphn)) return {};
    return changeNumber(world, sent, world.people.students, 'mgsphn', 'mgsid');
  },
  stdlogin: ({ mgsphn, ctg }, { people }) => {
    const found = student(people, mgsphn);
    // Both sides are turned into text, so 1 and '1' are equal. A wrong stdctg gives the same
    // answer as an unknown number.
    return { userData: found && String(found.stdctg) === String(ctg) ? found : undefined };
  },
  stdnt: ({ mgsphn }, { people }) => ({ stdntData: student(people, mgsphn) }),
  stdupdotp: ({ mgsphn, hashcode }, world) => {
    // As with plcupdotp, the new number must be free in both groups.
    if (student(world.people, mgsphn) || officer(world.people, mgsphn)) return {};
    world.sendCode(mgsphn, hashcode);
    return { usersData: { yourphone: mgsphn } };
  },
  vntppldrnt: ({ vntid, mgsphn }, world) => {
    const own = eventOf(world, vntid, student(world.people, mgsphn)?.mgsid);
    // An event record alone isn't enough, since invitations create records too; it is returned
    // only once the student has applied.
    return { requestData: own && hasApplied(own) ? own : undefined };
  },
  vntstdview: (sent, world) => {
    const near = world.search(sent);
    // Position and type are tested before collegeRow, so students are counted only for colleges
    // that remain. Those without a matching student are then dropped.
    return {
      locations: world.town.colleges
        .filter((college) => near(college.clglt, college.clglng))
        .filter((college) => !sent.crprtctgtxt || college.type === sent.crprtctgtxt)
        .map((college) => collegeRow(college, world.people.students, sent))
        .filter(({ COUNT }) => COUNT),
    };
  },
};

/**
 * Keeps the first of each name, so the order of the list survives.
 */
function unique(names: string[]): string[] {
  return [...new Set(names)];
}

/**
 * Numbers are compared as exact text: the same number written with a space or a country code finds
 * nobody.
 */
function student({ students }: People, phone: string) {
  return students.find(({ mgsphn }) => mgsphn === phone);
}

function officer({ officers }: People, phone: string) {
  return officers.find(({ plcphn }) => plcphn === phone);
}
