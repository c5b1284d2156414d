import type { EventsApi } from '../api/events';
import type { Answers } from './answers';

export const events: Answers<EventsApi> = {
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
