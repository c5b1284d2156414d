import type { Digit, Unread } from './common';

/** Colleges: students, placement officers, companies and the master data of degrees. */
export interface CollegeApi {
  mgsregisterPush: Unread<{ mgsuuId: string; mgspushToken: string; mgsphn: string; mgsid: Digit }>;
  plcregisterPush: Unread<{ plcuuId: string; plcpushToken: string; plcphn: string; plcmntfcrid: Digit }>;
}
