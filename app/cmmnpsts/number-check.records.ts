import type { Digit } from '../../api/common';

/** The account whose phone number changes, and the new number. Each kind of account has its own members. */
export interface OtpDatas {
  mgsid?: Digit;
  mgsphn?: string;
  plcmntfcrid?: Digit;
  plcphn?: string;
  vntcusid?: Digit;
  bldcusid?: Digit;
  cusphone?: string;
  srvccusid?: Digit;
  srvccusphn?: string;
  userid?: Digit;
}

/** What the check gives back. Only the server can tell whether `code` is the right one. */
export interface OtpData {
  code: string;
  /** The new number, for every kind of account. */
  mgsphn: string;
  mgsid: Digit;
  userid: Digit;
  cusphone: string;
  srvccusphn: string;
  stdprofiledited: string;
  ldmgsphn: string;
  code1: string;
  hashcode: string;
}

/** What the check of a placement officer's number gives back. */
export interface OtpData1 {
  code: string;
  code1: string;
  plcphn: string;
  plcprofiledited: string;
  ldplcphn: string;
  plcmntfcrid: Digit;
  hashcode: string;
}

/** The members of the result that come from the account, for each flag. */
export const numberChecks: Partial<Record<Digit, (account: OtpDatas) => Partial<OtpData>>> = {
  3: ({ mgsid, mgsphn }) => ({ mgsid, mgsphn }),
  4: ({ plcphn }) => ({ mgsphn: plcphn }),
  7: ({ vntcusid, cusphone }) => ({ mgsid: vntcusid, mgsphn: cusphone }),
  12: ({ bldcusid, cusphone }) => ({ mgsid: bldcusid, mgsphn: cusphone }),
  17: ({ srvccusid, srvccusphn }) => ({ mgsid: srvccusid, srvccusphn, mgsphn: srvccusphn }),
  18: ({ userid, cusphone }) => ({ userid, cusphone, mgsphn: cusphone }),
};

export function otpDataOf(flag: Digit, account: OtpDatas): OtpData {
  return {
    code: '',
    mgsphn: '',
    mgsid: '',
    userid: '',
    cusphone: '',
    srvccusphn: '',
    stdprofiledited: '',
    ldmgsphn: '',
    code1: '',
    hashcode: '',
    ...numberChecks[flag]?.(account),
  };
}

export function otpData1Of({ plcphn = '', plcmntfcrid = '' }: OtpDatas): OtpData1 {
  return { code: '', code1: '', plcphn, plcprofiledited: '', ldplcphn: '', plcmntfcrid, hashcode: '' };
}
