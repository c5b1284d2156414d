import type { EventsApi } from '../api/events';
import type { Answers } from './answers';

export const events: Answers<EventsApi> = {
  vntmlnmdtls: ({ vntcusphn }, { people }) => {
    const user = people.eventUsers.find(({ cusphone }) => cusphone === vntcusphn);
    return { cusData1: user && { cusname: user.cusname ?? '', cusemail: user.cusemail } };
  },
  vntregisterPush: () => ({}),
};
