import type { Digit } from './common';

/** The server's time, and the values that the app starts with. Only these endpoints are read with GET. */
export interface KeysApi {
  clock_get: { sent: undefined; reply: { clock_get?: Digit } };
  ver_key_get: { sent: undefined; reply: { ver_key?: VersionKey } };
}

export interface VersionKey {
  /** The latest version of the app; users of another one are told to update. */
  ver_key: string;
  map_api_key: string;
  /** The server's time, in seconds. */
  ver_Date: Digit;
}
