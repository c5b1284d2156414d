/*
 * Puts together the answers of the blood API from four shared groups of handlers and its own,
 * which look up users, search requests, record donations and send codes. Both searches run through
 * found; bldviewelg passes it an extra test built from the user's age and blood group. Users are
 * looked up by phone number in world.people.bloodUsers, and requests by id through the world.
 */
import type { Bases } from '../api/bases';
import type { BloodRequest, BloodSearch } from '../api/blood';
import { ageOn } from '../app/rules/dates';
import { bloodRequests } from './blood-requests';
import { type KeptBloodRequest, bloodRequestRow, isOpen } from './data/blood-requests';
import { donate, donationTo, donations } from './donations';
import { donors } from './donors';
import type { Handlers } from './handlers';
import { bloodProfile, bloodUserProfile } from './profiles';
import { changeNumber, enter } from './sign-in';
import type { World } from './world';

/**
 * The groups are spread first, so a handler written below replaces one of the same name from a
 * group.
 */
export const blood: Handlers<Bases['bldapi']> = {
  ...bloodUserProfile,
  ...donations,
  ...bloodRequests,
  ...donors,
  bldchngphneno: (sent, world) => changeNumber(world, sent, world.people.bloodUsers, 'cusphone', 'bldcusid'),
  bldctglst: (_, { lists }) => ({ shopyData: lists.bloodGroups.map((bldgrptxt) => ({ bldgrptxt })) }),
  blddatepply: (sent, world) => {
    const request = world.bloodRequest(sent.bldid);
    if (!request) return {};
    // The second item is the donation that this sender has made to the request, or an empty text
    // if there is none.
    return { requestData: [request, donationTo(world, sent) ?? ''] };
  },
  bldmlnmdtls: (sent, { people }) => {
    // The phone number arrives under one of two names, depending on the caller.
    const phone = 'cusphone' in sent ? sent.cusphone : sent.bldcusphn;
    const user = people.bloodUsers.find(({ cusphone }) => cusphone === phone);
    return {
      cusData1: user && { ...user, cusname: user.cusname ?? '', emailvalidator: user.verified ? '1' : '0' },
    };
  },
  bldregisterPush: () => ({}),
  blduser: ({ cusphone }, { people }) => {
    const user = people.bloodUsers.find((user) => user.cusphone === cusphone);
    return { userData: user && bloodProfile(user) };
  },
  bldview: (sent, world) => ({ locations: found(sent, world) }),
  bldviewelg: (sent, world) => {
    const user = world.people.bloodUsers.find(({ cusphone }) => cusphone === sent.cusphone);
    const age = ageOn(world.now(), user?.cusdbh);
    // Both limits count: users of 18 and of 65 still fit. An unknown user has no birth date or
    // group to test, but the search still runs.
    const fits = ({ elbldgrup }: KeptBloodRequest) =>
      age >= 18 && age <= 65 && takes(elbldgrup, user?.bldgrup ?? '');
    return { locations: found(sent, world, fits) };
  },
  emailvalidatecus: ({ cusphone }, { people }) => ({
    Mail: people.bloodUsers.find((user) => user.cusphone === cusphone)?.verified,
  }),
  otpverify: (sent, world) => enter(world, sent, world.people.bloodUsers, 'cusphone', 'bldcusid'),
  pplycusbld: (sent, world) => {
    const request = world.bloodRequest(sent.bldid);
    // Refuses an unknown or ended request, a missing phone number, and a donation that already
    // exists, so repeating the call doesn't add a second one.
    if (!request || !isOpen(request) || !sent.bldcusphn || donationTo(world, sent)) return {};
    donate(sent, world);
    return world.keep('pplycusbld', sent);
  },
  sendotp: ({ cusphone, hashcode, vntcusid }, world) => {
    // With vntcusid, a number that already belongs to a user gets no code. Without it, the code is
    // sent whether the number is known or not.
    if (vntcusid && world.people.bloodUsers.some((user) => user.cusphone === cusphone)) return {};
    world.sendCode(cusphone, hashcode);
    return { usersData: { cusphone } };
  },
  stdupdotp: ({ mgsphn, hashcode }, world) => {
    world.sendCode(mgsphn, hashcode);
    return { bldData: {} };
  },
};

/**
 * A request must pass each filter in turn; an empty dly or bldgrup switches its filter off. dly
 * holds texts, so a wllpay of 1 is compared as '1'. One shared blood group is enough: a request
 * for 'A+,O+' is found when O+ and B- are chosen. Rows are made last, because the filters read the
 * kept requests.
 */
function found(sent: BloodSearch, world: World, fits = (_: KeptBloodRequest) => true): BloodRequest[] {
  const near = world.search(sent);
  return world.town.bloodRequests
    .filter(isOpen)
    .filter((request) => near(request.bldlt, request.bldlng))
    .filter((request) => world.comes(request.blddt, request.enddt, sent.day))
    .filter((request) => !sent.dly.length || sent.dly.includes(String(request.wllpay)))
    .filter(
      ({ elbldgrup }) => !sent.bldgrup.length || [...sent.bldgrup].some((group) => takes(elbldgrup, group)),
    )
    .filter(fits)
    .map(bloodRequestRow);
}

/**
 * Compares whole entries, not parts of the text: 'AB+,O+' takes 'O+' but not 'B+', which a plain
 * text search would find inside 'AB+'. Without groups the answer is false.
 */
function takes(groups: string | null | undefined, group: string): boolean {
  return !!groups?.split(',').includes(group);
}
