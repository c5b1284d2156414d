/*
 * Answers the clock and version calls with the world's time in whole seconds since 1970, plus a
 * map key that follows the library's content.
 */
import type { Bases } from '../api/bases';
import type { Handlers } from './handlers';
import { mapKey } from './maps/bundle';

export const keys: Handlers<Bases['apikeys']> = {
  clock_get: (_, world) => ({ clock_get: seconds(world.now()) }),
  ver_key_get: async (_, world) => {
    const map_api_key = await mapKey();
    return { ver_key: { ver_key: world.version, map_api_key, ver_Date: seconds(world.now()) } };
  },
};

function seconds(date: Date): number {
  return Math.floor(date.getTime() / 1000);
}
