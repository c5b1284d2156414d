import type { DonationsApi } from '../api/donations';
import { same } from '../app/rules/codes';
import { donationCodes } from '../app/rules/donation-states';
import { endsAfter } from '../app/rules/event-terms';
import type { Answers } from './answers';
import type { Donation } from './data/donations';
import type { World } from './world';

/** What becomes of applications to donate, for those who applied. */
export const donations: Answers<DonationsApi> = {
  bldcuscnl: ({ id, reason, text, cusrspphn }, world) => {
    const donation = find(world, id);
    const request = donation && world.bloodRequest(donation.bldid);
    if (!donation || !same(donation.status, donationCodes.applied)) return {};
    // Nobody cancels what has begun.
    if (!endsAfter(request?.blddt, request?.startdt, world.now())) return {};
    Object.assign(donation, { status: donationCodes.cancelled, reason });
    world.text(cusrspphn, text);
    return { bldconfirm: '1' };
  },
  bldcusnm: ({ bldcusphn }, { people }) => {
    const user = people.bloodUsers.find(({ cusphone }) => cusphone === bldcusphn);
    return { bldcusnm: user && { cusname: user.cusname } };
  },
  blddetails: ({ bldid, bldcusid }, world) => {
    const donation = world.donations.find((one) => same(bldcusid, one.bldcusid) && same(bldid, one.bldid));
    const request = donation && world.bloodRequest(donation.bldid);
    if (!request) return {};
    const { bldpstrdataid, status, otp, rating, ratetext, datefdbck } = donation;
    const { ansr1, ansr2, ansr3, ansr4, ansr5 } = donation;
    const answers = { ansr1, ansr2, ansr3, ansr4, ansr5 };
    return {
      bldHistoryData: {
        ...request,
        ...answers,
        ...{ bldpstrdataid, status, otp, rating, ratetext, datefdbck },
      },
    };
  },
  bldfdbck: ({ id, rating, ratetext }, world) => {
    const donation = find(world, id);
    if (!donation || !same(donation.status, donationCodes.attended) || donation.rating !== null) return {};
    Object.assign(donation, { rating, ratetext: ratetext || null, datefdbck: world.day(0) });
    return { bldconfirm: '1' };
  },
  bldstts: ({ bldcusid }, world) => ({
    bldstts: world.donations
      .filter((donation) => same(bldcusid, donation.bldcusid))
      .flatMap(({ bldid, status }) => {
        const request = world.bloodRequest(bldid);
        if (!request) return [];
        const { blddt, bldgrup, usractive, active, bldcusid: recpntbldid } = request;
        return { bldid, blddt, bldgrup, recpntbldid, usractive, status, active };
      })
      .reverse(),
  }),
};

function find(world: World, id: string | number): Donation | undefined {
  return world.donations.find(({ bldpstrdataid }) => same(id, bldpstrdataid));
}
