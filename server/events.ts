import type { EventsApi } from '../api/events';
import type { Answers } from './answers';
import { addEntries } from './data/pick-lists';
import { enter } from './sign-in';

export const events: Answers<EventsApi> = {
  adddsblts: (entries, { pickLists }) => {
    addEntries(pickLists.disabilities, 'dsblts', [entries].flat());
    return {};
  },
  dsbltsdtl: (_, { pickLists }) => ({ dsbltsData: pickLists.disabilities }),
  otpverify: (sent, world) => enter(world, sent, world.people.eventUsers, 'cusphone', 'vntcusid'),
  sendotp: ({ cusphone, hashcode }, world) => {
    world.sendCode(cusphone, hashcode);
    return { usersData: { vntcusphn: cusphone } };
  },
  stdupdotp: ({ mgsphn, hashcode }, world) => {
    world.sendCode(mgsphn, hashcode);
    return { vntData: {} };
  },
  vntmlnmdtls: ({ vntcusphn }, { people }) => {
    const user = people.eventUsers.find(({ cusphone }) => cusphone === vntcusphn);
    return { cusData1: user && { cusname: user.cusname ?? '', cusemail: user.cusemail } };
  },
  vntregisterPush: () => ({}),
  vntuser: ({ cusphone }, { people }) => ({
    userData: people.eventUsers.find((user) => user.cusphone === cusphone),
  }),
};
