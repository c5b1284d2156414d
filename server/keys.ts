import type { Bases } from '../api/bases';
import type { Answers } from './answers';

export const keys: Answers<Bases['apikeys']> = {
  clock_get: (_, world) => ({ clock_get: seconds(world.now()) }),
  ver_key_get: (_, world) => ({
    ver_key: { ver_key: world.version, map_api_key: 'sample-key', ver_Date: seconds(world.now()) },
  }),
};

function seconds(date: Date): number {
  return Math.floor(date.getTime() / 1000);
}
