import type { BloodApi } from '../api/blood';
import type { Answers } from './answers';
import { enter } from './sign-in';

export const blood: Answers<BloodApi> = {
  bldctglst: (_, { lists }) => ({ shopyData: lists.bloodGroups.map((bldgrptxt) => ({ bldgrptxt })) }),
  bldmlnmdtls: ({ bldcusphn }, { people }) => {
    const user = people.bloodUsers.find(({ cusphone }) => cusphone === bldcusphn);
    return { cusData1: user && { cusname: user.cusname ?? '', cusemail: user.cusemail } };
  },
  bldregisterPush: () => ({}),
  blduser: ({ cusphone }, { people }) => ({
    userData: people.bloodUsers.find((user) => user.cusphone === cusphone),
  }),
  otpverify: (sent, world) => enter(world, sent, world.people.bloodUsers, 'cusphone', 'bldcusid'),
  sendotp: ({ cusphone, hashcode, vntcusid }, world) => {
    if (vntcusid && world.people.bloodUsers.some((user) => user.cusphone === cusphone)) return {};
    world.sendCode(cusphone, hashcode);
    return { usersData: { cusphone } };
  },
  stdupdotp: ({ mgsphn, hashcode }, world) => {
    world.sendCode(mgsphn, hashcode);
    return { bldData: {} };
  },
};
