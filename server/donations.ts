/*
 * Lets donors cancel, view and rate their applications, and adds new ones to `world.donations`,
 * the list that all functions here share. What a donor may do depends on the status: only an
 * applied donation can be cancelled, and only an attended one rated. A refused request changes
 * nothing and gets an empty object.
 */
import type { BloodApplication } from '../api/blood';
import type { DonationQuestion, DonationsApi } from '../api/donations';
import { same } from '../app/rules/codes';
import { donationCodes } from '../app/rules/donation-states';
import { endsAfter } from '../app/rules/event-terms';
import { type KeptBloodRequest, isOpen } from './data/blood-requests';
import { type Donation, guestDonation, newDonation } from './data/donations';
import { guests } from './data/guests';
import { renew } from './data/pick';
import { answersOf } from './data/questions';
import type { Handlers } from './handlers';
import type { World } from './world';

/** What donors do with their own applications. */
export const donations: Handlers<DonationsApi> = {
  bldcuscnl: ({ id, reason, text, cusrspphn }, world) => {
    const donation = find(world, id);
    const request = donation && world.bloodRequest(donation.bldid);
    // A repeated cancellation ends here, so the text message isn't sent twice.
    if (!donation || !same(donation.status, donationCodes.applied)) return {};
    // Nobody cancels what has begun.
    if (!endsAfter(request?.blddt, request?.startdt, world.now())) return {};
    Object.assign(donation, { status: donationCodes.cancelled, reason });
    world.text(cusrspphn, text);
    return { bldconfirm: '1' };
  },
  bldcusnm: ({ bldcusphn }, { people }) => {
    const user = people.bloodUsers.find(({ cusphone }) => cusphone === bldcusphn);
    // `bldcusnm` is undefined for a phone number without a user.
    return { bldcusnm: user && { cusname: user.cusname } };
  },
  blddetails: (sent, world) => {
    const donation = world.donations.find(isBy(sent));
    const request = donation && world.bloodRequest(donation.bldid);
    if (!request) return {};
    const { bldpstrdataid, status, otp, rating, ratetext, datefdbck } = donation;
    const own = { bldpstrdataid, status, otp, rating, ratetext, datefdbck };
    // The donation's own members come after the request's and win where names coincide, so status,
    // code and rating are those of this donor.
    return { bldHistoryData: { ...request, ...own, ...answersOf(donation) } };
  },
  bldfdbck: ({ id, rating, ratetext }, world) => {
    const donation = find(world, id);
    // A `rating` of null means not rated yet, so this check allows one rating for each donation.
    if (!donation || !same(donation.status, donationCodes.attended) || donation.rating !== null) return {};
    Object.assign(donation, { rating, ratetext: ratetext || null, datefdbck: world.day(0) });
    return { bldconfirm: '1' };
  },
  bldstts: ({ bldcusid }, world) => ({
    bldstts: world.donations
      .filter((donation) => same(bldcusid, donation.bldcusid))
      .flatMap(({ bldid, status }) => {
        // An application whose request can't be found is left out of the list. The request's
        // `bldcusid` is renamed because it belongs to the person who asked for blood, not to the
        // donor. `status` is the application's, while `active` and `usractive` are the request's.
        const request = world.bloodRequest(bldid);
        if (!request) return [];
        const { blddt, bldgrup, usractive, active, bldcusid: recpntbldid } = request;
        return { bldid, blddt, bldgrup, recpntbldid, usractive, status, active };
      })
      .reverse(),
  }),
};

/**
 * Looks up an application by its own id, whereas `isBy` goes by request and donor.
 */
function find(world: World, id: string | number): Donation | undefined {
  return world.donations.find(({ bldpstrdataid }) => same(id, bldpstrdataid));
}

/** A donor's application to a request, as long as the donor hasn't cancelled it. */
export function donationTo({ donations }: World, sent: BloodApplication): Donation | undefined {
  // Cancelled applications are skipped rather than ending the search, so a later valid one of the
  // same donor is still found.
  return donations.filter(isBy(sent)).find(({ status }) => !same(status, donationCodes.cancelled));
}

export function donate(sent: BloodApplication, world: World): void {
  renew(world.donations, isBy(sent), newDonation(world, sent));
}

/** Adds the first donors to a new request after a moment. */
export function sendDonors(request: KeptBloodRequest, world: World): void {
  // The request is checked when the callback runs, not when it is scheduled, as it may have closed
  // in the meantime. With fewer than five guests, all of them apply.
  world.later(() => {
    if (!isOpen(request)) return;
    const donors = guests(world).slice(0, 5);
    world.donations.push(...donors.map((guest) => guestDonation(world, request, guest)));
  });
}

/**
 * Both ids have to match: a donor can apply to several requests, and a request has several donors.
 */
function isBy({ bldid, bldcusid }: Pick<DonationQuestion, 'bldid' | 'bldcusid'>): (one: Donation) => boolean {
  return (one) => same(bldcusid, one.bldcusid) && same(bldid, one.bldid);
}
