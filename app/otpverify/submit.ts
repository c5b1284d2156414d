import { Injectable, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import type { StudentPerson } from '../../api/college-basics';
import type { ThreeAddresses } from '../../api/common';
import { addressLine, addresses, bloodAddressLine } from '../rules/address';
import type { Check } from '../rules/checks';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import type { UserKind } from '../services/sign-in';
import { fieldChecks } from '../shared/fields/form-field';
import { Sender, type Task } from '../shared/sending/sender';
import {
  bloodUserFields,
  bloodUserNeeds,
  eventUserFields,
  eventUserLinks,
  serviceCustomerFields,
  shopperFields,
} from './customer-fields';
import { MailAnnouncement } from './mail-announcement';
import { OtpverifyRecords } from './otpverify.records';
import { type Entrance, Registration } from './registration';

interface SignIn<User = object> {
  /** The checks of the registration form. */
  checks?: Check[];
  /** The user is asked to verify the e-mail address, where there is one. */
  mail?: { address: string | null; heading: string };
  send: () => Promise<Entrance<User>>;
}

/**
 * Signs a user in, or registers a new one. The same request does both, and only its reply tells whether the code is
 * right.
 */
@Injectable()
export class Submit {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly records = inject(OtpverifyRecords);
  private readonly announcement = inject(MailAnnouncement);
  private readonly registration = inject(Registration);
  private readonly nav = inject(NavController);

  /**
   * Shared by the code and all forms. So a code that arrives by text message can't sign in while a form is being sent,
   * or while its outcome still shows.
   */
  readonly sender = new Sender();

  private readonly signIns: Record<UserKind, () => SignIn> = {
    shopper: () => this.shopper(),
    serviceCustomer: () => this.serviceCustomer(),
    student: () => this.student(),
    officer: () => this.officer(),
    eventUser: () => this.eventUser(),
    bloodUser: () => this.bloodUser(),
  };

  /** Submits the registration form of a customer, an event user or a blood user. */
  otpverify(): void {
    void this.sender.send(() => this.entrance());
  }

  async entrance(): Promise<Task<Entrance> | undefined> {
    const signIn = this.signIns[this.records.user!];
    const { mail, send } = signIn();
    const isNew = this.registration.otpvrfy === 1;
    if (isNew) this.addToLists();
    if (!this.registration.isReady(() => (isNew && signIn().checks) || [])) return undefined;
    // The server checks the code later, so until then whoever logs in may have typed somebody else's number.
    const address = mail?.address && (isNew ? mail.address : hidden(mail.address));
    const next = isNew ? 'Submit' : 'Login';
    if (address && !(await this.announcement.agreed(mail.heading, address, next))) return undefined;
    return {
      ...this.registration.enter(send),
      done: (reply) => {
        this.registration.signIn(reply);
        return this.nav.navigateRoot('/', { replaceUrl: true });
      },
      thanks: isNew ? 'Thank You for Registering with us.' : 'Logged in Successfully!!!',
      refused: ({ Mail }) => {
        if (!Mail || !address) return this.registration.askAgain();
        return `'${address}' this Email was already registered with us, please try with another valid mail id!!!`;
      },
    };
  }

  private shopper(): SignIn {
    const record = this.records.otpverifyData;
    return {
      checks: fieldChecks(shopperFields, record),
      mail: { address: record.cusemail, heading: 'Thank you for New Registration' },
      send: () =>
        this.authSevice.postData({ ...record, ...addressLines(record), ...this.proof() }, 'otpverify'),
    };
  }

  private serviceCustomer(): SignIn {
    const record = this.records.srvcrgstrData;
    return {
      checks: fieldChecks(serviceCustomerFields, record),
      mail: { address: record.cusemail, heading: 'Thank you for Registration' },
      send: () =>
        this.authSevice.srvcpostData({ ...record, ...addressLines(record), ...this.proof() }, 'userReg'),
    };
  }

  private eventUser(): SignIn {
    const record = this.records.otpverifyData;
    return {
      checks: fieldChecks([...eventUserFields, ...eventUserLinks], record),
      mail: { address: record.prtcpntemail, heading: 'Thank you for New Registration' },
      send: () =>
        this.authSevice.vntpostData(
          {
            ...record,
            cusname: record.prtcpntnm || null,
            cusemail: record.prtcpntemail || null,
            prtcpntdbh: record.prtcpntdbh || null,
            prtcpntgndr: record.prtcpntgndr || null,
            prtcpntocptn: record.prtcpntocptn || null,
            ...this.proof(),
          },
          'otpverify',
        ),
    };
  }

  private bloodUser(): SignIn {
    const record = this.records.bldrgstrData;
    const pinned = record.cushlat !== '' && record.cushlng !== '';
    return {
      checks: [
        ...fieldChecks([...bloodUserNeeds, ...bloodUserFields([])], record),
        [pinned, 'Please Locate Your Address', 'address'],
      ],
      mail: { address: record.cusemail, heading: 'Thank you for New Registration' },
      send: () =>
        this.authSevice.bldpostData(
          {
            ...record,
            cusaddress: pinned ? bloodAddressLine(record) : null,
            cushlat: pinned ? record.cushlat : null,
            cushlng: pinned ? record.cushlng : null,
            cusname: record.cusname || null,
            cusemail: record.cusemail || null,
            cusdbh: record.cusdbh || null,
            cusgndr: record.cusgndr || null,
            cusocptn: record.cusocptn || null,
            cusphone: this.records.phn,
            ...this.proof(),
          },
          'otpverify',
        ),
    };
  }

  private student(): SignIn<StudentPerson> {
    const sent = { ...this.records.mgstrndsData, prcnttill: undefined, code: this.registration.otp };
    return { send: () => this.authSevice.mgspostData(sent, 'mgstdntsrgs') };
  }

  private officer(): SignIn {
    const sent = { ...this.records.plcmntData, code: this.registration.otp };
    return { send: () => this.authSevice.mgspostData(sent, 'plcmntffcrrgs') };
  }

  private proof() {
    return {
      code: this.registration.otp,
      cusregdt: this.scrpt.newdate(),
      link: this.authSevice.verificationPage,
    };
  }

  /** Sends what the user has added to the lists, chosen or not, without waiting for the answer. */
  private addToLists(): void {
    const { dffrntlyablddata, qulfctnDataadd } = this.records;
    const ignored = () => undefined;
    if (dffrntlyablddata) this.authSevice.vntpostData(dffrntlyablddata, 'adddsblts').catch(ignored);
    if (qulfctnDataadd) this.authSevice.mgspostData(qulfctnDataadd, 'addqulfctn').catch(ignored);
  }
}

/** The address as only its owner recognises it: "m…@example.com". */
function hidden(address: string): string {
  return `${address[0]}…${address.slice(address.lastIndexOf('@'))}`;
}

/** The one-line texts of the pinned addresses, with what the user typed after pinning them. */
function addressLines(record: ThreeAddresses): Partial<ThreeAddresses> {
  const pinned = Object.values(addresses).filter(({ lat }) => record[lat]);
  return Object.fromEntries(pinned.map(({ line, prefix }) => [line, addressLine(record, prefix)]));
}
