import type { Digit } from './common';

/** The key service, read with GET. */
export interface KeysApi {
  clock_get: { sent: undefined; reply: { clock_get?: Digit } };
  ver_key_get: { sent: undefined; reply: { ver_key?: VersionKey } };
}

export interface VersionKey {
  ver_key: string;
  map_api_key: string;
  ver_Date: Digit;
}
