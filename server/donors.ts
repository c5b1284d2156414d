/*
 * Serves the person who asked for blood: it lists the donors, shows one of them and records what
 * they did. `bldconfirm` takes a donation from applied to attended, and only then can `bldgiven`
 * take it to donated. Both change the shared donation in place.
 */
import type { DonorsApi } from '../api/donors';
import { same } from '../app/rules/codes';
import { donationCodes } from '../app/rules/donation-states';
import { answersOf } from './data/questions';
import type { Handlers } from './handlers';

/** What people who need blood do with their donors. */
export const donors: Handlers<DonorsApi> = {
  bldconfirm: ({ bldid, otp, bldcusid }, { donations }) => {
    const donation = donations.find((one) => same(bldid, one.bldid) && same(bldcusid, one.bldcusid));
    // A missing application and a wrong code get the same answer. The comparison is strict, so a
    // code sent as a number wouldn't match a string.
    if (!donation || donation.otp !== otp) return { error: { text: 'No access' } };
    // Checked before the general status test, which would otherwise answer a repeated confirmation
    // with "No access".
    if (same(donation.status, donationCodes.attended)) return { error: { text: 'already exists' } };
    if (!same(donation.status, donationCodes.applied)) return { error: { text: 'No access' } };
    donation.status = donationCodes.attended;
    return { bldconfirm: '1' };
  },
  bldcusData: ({ bldphn, bldid }, world) => {
    const donation = world.donations.find((one) => one.bldcusphn === bldphn && same(bldid, one.bldid));
    const request = donation && world.bloodRequest(donation.bldid);
    if (!request) return {};
    const user = world.people.bloodUsers.find(({ cusphone }) => cusphone === bldphn);
    // `user` is spread last, so an account's own data replaces these defaults. Without an account
    // it is undefined, which adds nothing.
    const profile = {
      cusname: donation.pernm,
      cusphone: bldphn,
      cusemail: donation.permail,
      bldgrup: request.bldgrup,
      lnkdyn: '',
      fb: 'facebook.com/sample',
      instgrm: '',
      ...user,
    };
    return { bldData: [[profile], { ...request, ...answersOf(donation) }] };
  },
  bldcuslst: ({ bldid }, { donations }) => ({ bldphn: donations.filter((one) => same(bldid, one.bldid)) }),
  bldgiven: ({ bldpstrdataid }, { donations }) => {
    const donation = donations.find((one) => same(bldpstrdataid, one.bldpstrdataid));
    if (!donation || !same(donation.status, donationCodes.attended)) return { error: { text: 'No access' } };
    donation.status = donationCodes.donated;
    return { bldconfirm: '1' };
  },
};
