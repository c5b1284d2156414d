import type { BloodApi } from '../api/blood';
import type { Answers } from './answers';

export const blood: Answers<BloodApi> = {
  bldmlnmdtls: ({ bldcusphn }, { people }) => {
    const user = people.bloodUsers.find(({ cusphone }) => cusphone === bldcusphn);
    return { cusData1: user && { cusname: user.cusname ?? '', cusemail: user.cusemail } };
  },
  bldregisterPush: () => ({}),
};
