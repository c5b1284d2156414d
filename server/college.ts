import type { CollegeApi } from '../api/college';
import type { Answers } from './answers';

export const college: Answers<CollegeApi> = {
  mgsregisterPush: () => ({}),
  plcregisterPush: () => ({}),
};
