/*
 * Answers the calls with which a user creates, lists, changes, completes or cancels blood
 * requests. The requests are kept in world.town.bloodRequests and the donations in
 * world.donations; bldid joins the two. Calls that name one request go through own, which matches
 * the phone number. A refusal is a reply without the success member, not an error.
 */
import type { BloodRequestNotice, BloodRequestsApi } from '../api/blood-requests';
import { same } from '../app/rules/codes';
import { bloodRequestCodes, donationCodes } from '../app/rules/donation-states';
import { isOpen } from './data/blood-requests';
import { changeRequest, createdRequest } from './data/own-requests';
import { sendDonors } from './donations';
import type { Handlers } from './handlers';
import type { World } from './world';

/** What users do with the blood requests that they have created. */
export const bloodRequests: Handlers<BloodRequestsApi> = {
  bldPstrUpd: (sent, world) => {
    const request = own(sent, world);
    // This check stops cancelled requests alone; a completed one passes it.
    if (!request || same(request.active, bloodRequestCodes.cancelled)) return {};
    changeRequest(request, sent);
    return { sucess: '1' };
  },
  bldcomp: (sent, world) => end(sent, world, bloodRequestCodes.completed),
  blddel: (sent, world) => end(sent, world, bloodRequestCodes.cancelled),
  bldfulldetails: (sent, world) => {
    const request = own(sent, world);
    return { bldData: request && { ...request, elbldgrup: request.elbldgrup ?? '' } };
  },
  bldpstr: (sent, world) => {
    const known = world.people.bloodUsers.some(({ cusphone }) => cusphone === sent.bldcusphn);
    // At least one row is needed, because the reply reads created[0].
    if (!sent.rows.length || !known) return {};
    // Each chosen day becomes a request of its own: three rows give three requests, and the reply
    // carries the id of the first.
    const created = sent.rows.map((day) => createdRequest(sent, day, world));
    world.town.bloodRequests.push(...created);
    for (const request of created) sendDonors(request, world);
    return { success: created[0].bldid };
  },
  // Later requests come first. The filter makes a new array, so reversing it leaves the shared
  // list in order. pply counts the donations for a request whatever their status.
  bldsttus: ({ bldcusphn }, world) => ({
    requestStatus: world.town.bloodRequests
      .filter((request) => request.bldcusphn === bldcusphn)
      .map((request) => ({
        ...request,
        elbldgrup: request.elbldgrup ?? '',
        deldate: request.deldate ?? null,
        pply: world.donations.filter(({ bldid }) => same(request.bldid, bldid)).length,
        pdbld: request.wllpay,
        pymntmd: '0',
      }))
      .reverse(),
  }),
};

/**
 * An unknown id and a request stored under another phone number both give undefined, so callers
 * can't tell them apart.
 */
function own({ bldid, bldcusphn }: { bldid: string | number; bldcusphn: string }, world: World) {
  const request = world.bloodRequest(bldid);
  return request?.bldcusphn === bldcusphn ? request : undefined;
}

/** Ends a request that is still open, and tells its donors. */
function end(sent: BloodRequestNotice, world: World, active: number): { sucess?: string } {
  const request = own(sent, world);
  if (!request || !isOpen(request)) return {};
  // The date is converted before anything is assigned: if currDate can't be parsed, toISOString
  // throws and the request stays open.
  Object.assign(request, { active, deldate: new Date(sent.currDate).toISOString() });
  // Donations with a status other than applied get no text.
  const donors = world.donations.filter(
    ({ bldid, status }) => same(request.bldid, bldid) && same(status, donationCodes.applied),
  );
  for (const { bldcusphn } of donors) world.text(bldcusphn, sent.text);
  return { sucess: '1' };
}
