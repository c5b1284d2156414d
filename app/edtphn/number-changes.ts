/*
 * Describes, for each kind of user, how a new mobile number is proven and stored. The page picks
 * one entry and uses it in a fixed order: `sendCode`, then `newUser` for the window that asks for
 * the code, then `change` with that code. The entries hide that the server names the same things
 * differently for each kind. They keep no state; whatever they need is passed in.
 */
import type { Digit } from '../../api/common';
import type { AuthServiceProvider } from '../services/auth-service.provider';
import type { UserKind } from '../services/sign-in';

/** The user whose number changes, with the old number. */
interface Account {
  id: Digit;
  /**
   * Sent with the change as the member that starts with `ld`, next to the new number.
   */
  phone: string;
}

/**
 * `notSent` belongs to the first step. `taken` shows if the number turns out not to be this
 * user's, and `refused` and `failed` belong to the change itself.
 */
interface Texts {
  taken: string;
  notSent: string;
  refused: string;
  failed: string;
}

export interface NumberChange {
  /** The kind of window that asks for the code. */
  flag: number;
  texts: Texts;
  /** Sends a code to the new number. Gives the number that it went to, or undefined if the number is taken. */
  sendCode(
    server: AuthServiceProvider,
    phone: string,
    account: Account,
    hashcode: string,
  ): Promise<string | undefined>;
  /** The user and the new number, named as in the user's own records. */
  newUser(phone: string, id: Digit): object;
  /** The reply is the user's new sign-in record if it has `userData`. */
  change(
    server: AuthServiceProvider,
    phone: string,
    account: Account,
    code: string,
  ): Promise<{ userData?: object }>;
}

/**
 * For shoppers and service customers. Unlike `texts`, a refusal reads the same as a failure.
 */
const customerTexts: Texts = {
  taken: 'The Number you have entered is already registered',
  notSent: 'Something Went Wrong!!! Please try again!!!',
  refused: 'Something Went Wrong!!! Please Try Again!!!',
  failed: 'Something Went Wrong!!! Please Try Again!!!',
};
/**
 * For event users, blood users and students, who are told when the answer was wrong.
 */
const texts: Texts = {
  taken: 'The Number you have entered is already registered',
  notSent: 'Something Went Wrong!!! Please try again!!!',
  refused: 'Response is NOT correct',
  failed: 'Something Went Wrong!!! Please try again!!!',
};
const officerTexts: Texts = {
  taken: 'The Number you have Entered is Already Registered',
  notSent: 'Something Went Wrong!!! Please Try Again!!!',
  refused: 'Something Went Wrong!!! Please Try Again!!!',
  failed: 'Something Went Wrong!!! Please Try Again!!!',
};

/**
 * Being a `Record` over `UserKind`, this doesn't compile until a newly added kind has its entry.
 */
export const numberChanges: Record<UserKind, NumberChange> = {
  shopper: {
    flag: 18,
    texts: customerTexts,
    // Sends no id, so the account goes unused. The new number goes out twice, as `cusphone` and as
    // `usercusphn`.
    sendCode: async (server, phone, _, hashcode) => {
      const updateData3 = { ...codeRequest(phone, hashcode), usercusphn: phone };
      // A reply without `usersData` gives undefined, which the page treats as a number already
      // taken. The other kinds work the same way.
      return (await server.postData(updateData3, 'cusphnupdotp')).usersData?.cusphone;
    },
    newUser: (cusphone, userid) => ({ userid, cusphone }),
    // The destructuring renames the account's members to the names that this request needs: `id`
    // becomes `userid`, and `phone`, the old number, becomes `ldusercusphone`.
    change: (server, cusphone, { id: userid, phone: ldusercusphone }, code) =>
      server.postData(
        { code, cusphone, profiledited: editTime(), userid, ldusercusphone, code1: '', hashcode: '' },
        'userchngphneno',
      ),
  },
  eventUser: {
    flag: 7,
    texts,
    // The code is requested through `postData`, although the change itself goes through
    // `vntpostData`.
    sendCode: async (server, phone, { id: vntcusid }, hashcode) => {
      const updateData3 = { ...codeRequest(phone, hashcode), vntcusid };
      return (await server.postData(updateData3, 'sendotp')).usersData?.cusphone;
    },
    newUser: (cusphone, vntcusid) => ({ vntcusid, cusphone }),
    change: (server, cusphone, { id: vntcusid, phone: ldvntcusphone }, code) =>
      server.vntpostData(
        { code, cusphone, vntprofiledited: '', vntcusid, ldvntcusphone, code1: '' },
        'vntchngphneno',
      ),
  },
  bloodUser: {
    flag: 12,
    texts,
    // The request for a code carries the blood user's id as `vntcusid`, whereas `newUser` and
    // `change` call it `bldcusid`. The two names must not be unified.
    sendCode: async (server, phone, { id: vntcusid }, hashcode) => {
      const updateData3 = { ...codeRequest(phone, hashcode), vntcusid };
      return (await server.bldpostData(updateData3, 'sendotp')).usersData?.cusphone;
    },
    newUser: (cusphone, bldcusid) => ({ bldcusid, cusphone }),
    change: (server, cusphone, { id: bldcusid, phone: ldbldcusphone }, code) =>
      server.bldpostData(
        { code, cusphone, bldprofiledited: editTime(), bldcusid, ldbldcusphone, code1: '', hashcode: '' },
        'bldchngphneno',
      ),
  },
  serviceCustomer: {
    flag: 17,
    texts: customerTexts,
    sendCode: async (server, phone, _, hashcode) => {
      const updateData3 = { ...codeRequest(phone, hashcode), srvccusphn: phone };
      // The number is read from `srvccusphn` here, not from `cusphone` as for the other customers.
      return (await server.srvcpostData(updateData3, 'cusphnupdotp')).usersData?.srvccusphn;
    },
    newUser: (srvccusphn, srvccusid) => ({ srvccusid, srvccusphn }),
    change: (server, srvccusphn, { id: srvccusid, phone: ldsrvccusphone }, code) =>
      server.srvcpostData(
        { code, srvccusphn, profiledited: editTime(), srvccusid, ldsrvccusphone, code1: '', hashcode: '' },
        'srvcchngphneno',
      ),
  },
  student: {
    flag: 3,
    texts,
    // Students and officers don't use `codeRequest()`: three members suffice, and the reply names
    // the number `yourphone`.
    sendCode: async (server, mgsphn, { id: mgsid }, hashcode) =>
      (await server.mgspostData({ mgsphn, mgsid, hashcode }, 'stdupdotp')).usersData?.yourphone,
    newUser: (mgsphn, mgsid) => ({ mgsid, mgsphn }),
    // The edit time is sent empty for students, as it is for officers and event users; the other
    // kinds fill it with `editTime()`.
    change: (server, mgsphn, { id: mgsid, phone: ldmgsphn }, code) =>
      server.mgspostData({ code, mgsphn, stdprofiledited: '', mgsid, ldmgsphn, code1: '' }, 'stdchngphneno'),
  },
  officer: {
    flag: 4,
    texts: officerTexts,
    // The id travels as `plcmntfcrid`, the name that `newUser` and `change` use too.
    sendCode: async (server, plcphn, { id: plcmntfcrid }, hashcode) =>
      (await server.mgspostData({ plcphn, plcmntfcrid, hashcode }, 'plcupdotp')).usersData?.yourphone,
    newUser: (plcphn, plcmntfcrid) => ({ plcmntfcrid, plcphn }),
    change: (server, plcphn, { id: plcmntfcrid, phone: ldplcphn }, code) =>
      server.mgspostData(
        { code, code1: '', plcphn, plcprofiledited: '', plcmntfcrid, ldplcphn },
        'plcchngphneno',
      ),
  },
};

/** What all customers send for a code; each kind fills in one member more. */
function codeRequest(cusphone: string, hashcode: string) {
  // The caller spreads this first and then sets its own member. For an event user with id 5,
  // `vntcusid` becomes 5, while `srvccusphn` and `usercusphn` stay empty.
  return { cusphone, srvccusphn: '', vntcusid: '' as Digit, hashcode, usercusphn: '' };
}

function editTime(): string {
  // The text follows the device's language and time zone, so the same moment can read differently
  // on two phones.
  return new Date().toLocaleString();
}
