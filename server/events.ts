import type { EventsApi } from '../api/events';
import type { Answers } from './answers';
import { addTo } from './data/lists';
import { enter } from './sign-in';

export const events: Answers<EventsApi> = {
  adddsblts: (entries, { lists }) => {
    addTo(
      lists.specialNeeds,
      [entries].flat().map(({ dsblts }) => dsblts),
    );
    return {};
  },
  dffrntAlybld: (_, { lists }) => ({ dffrntlyabldData: lists.specialNeeds.map((dsblts) => ({ dsblts })) }),
  dsbltsdtl: (_, { lists }) => ({ dsbltsData: lists.specialNeeds.map((dsblts) => ({ dsblts })) }),
  otpverify: (sent, world) => enter(world, sent, world.people.eventUsers, 'cusphone', 'vntcusid'),
  sendotp: ({ cusphone, hashcode }, world) => {
    world.sendCode(cusphone, hashcode);
    return { usersData: { vntcusphn: cusphone } };
  },
  stdupdotp: ({ mgsphn, hashcode }, world) => {
    world.sendCode(mgsphn, hashcode);
    return { vntData: {} };
  },
  vntctg: (_, { lists }) => ({ vntctgsData: lists.eventTypes.map((nvtctgtxt) => ({ nvtctgtxt })) }),
  vntmlnmdtls: ({ vntcusphn }, { people }) => {
    const user = people.eventUsers.find(({ cusphone }) => cusphone === vntcusphn);
    return { cusData1: user && { cusname: user.cusname ?? '', cusemail: user.cusemail } };
  },
  vntregisterPush: () => ({}),
  vntuser: ({ cusphone }, { people }) => ({
    userData: people.eventUsers.find((user) => user.cusphone === cusphone),
  }),
};
