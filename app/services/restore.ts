/*
 * Reads from storage who is signed in, gives the menu that user's name and number, and registers
 * the phone for notifications. `login` picks the method for the kind of user, which shows the
 * stored data first, asks the server for the name if the user is a customer, and starts push last.
 * A customer's notifications gather in one shared alert, while for students and officers they
 * refresh the clock.
 */
import { Injectable, inject } from '@angular/core';
import type { Digit } from '../../api/common';
import { Push, type PushIds } from '../phone/push';
import { Alerts } from './alerts';
import { AuthServiceProvider } from './auth-service.provider';
import { Clock } from './clock';
import { kindOf, staysSignedIn, storedCategory, storedOfficer, storedUser } from './sign-in';
import { Toasts } from './toasts';

/** Brings a stored sign-in back into the running app: the menu's name and number, and push notifications. */
@Injectable({ providedIn: 'root' })
export class Restore {
  private readonly authService = inject(AuthServiceProvider);
  private readonly push = inject(Push);
  private readonly alerts = inject(Alerts);
  private readonly clock = inject(Clock);
  private readonly toasts = inject(Toasts);

  ctgryDetails: { ctgrys: Digit; ppl: Digit | null } = { ctgrys: '', ppl: '' };
  myname = '';
  myphn = '';

  /** The alert with notifications, until the user dismisses it. */
  private news?: Promise<HTMLIonAlertElement>;
  /** Counts the restores, so that a name fetched for an earlier user is dropped. */
  private run = 0;

  /**
   * Needs the sign-in record in storage beforehand, since the methods below read from there.
   * Without a usable category, name, number and `ctgryDetails` stay as they were.
   */
  login(): void {
    const category = storedCategory();
    if (!category) return;
    this.ctgryDetails = { ctgrys: category.ctgrys, ppl: category.ppl };
    this.run++;
    this.greet('', '');
    this.ctgryDntfr();
    // A record can be readable now and still not be kept for the next start, so the user is signed
    // in for this run and reads the warning for 10 seconds.
    if (!staysSignedIn()) {
      const words =
        'Your phone has no room to keep you signed in. KeluApp will ask you to log in again next time.';
      void this.toasts.show(words, 10_000);
    }
  }

  private ctgryDntfr(): void {
    const kind = kindOf(this.ctgryDetails);
    // The methods are named like the kinds, so a new kind needs a method here. Category 2 with
    // role 1 gives "student", and `this.student()` runs.
    if (kind) this[kind]();
  }

  private shopper(): void {
    const user = storedUser('shopper');
    if (!user) return;
    const { userid, cusphone } = user;
    this.greet('', cusphone);
    this.fetchName(
      async () => (await this.authService.postData({ userid, cusphone }, 'cusdetails')).cusData1,
    );
    this.nsgnl((ids) =>
      this.authService.postData({ ...customerDevice(ids), cusphone, userid }, 'registerPush'),
    );
  }

  private serviceCustomer(): void {
    const user = storedUser('serviceCustomer');
    if (!user) return;
    const { srvccusid, srvccusphn } = user;
    this.greet('', srvccusphn);
    this.fetchName(
      async () => (await this.authService.srvcpostData({ srvccusid, srvccusphn }, 'srvcuser')).userData,
    );
    this.nsgnl((ids) =>
      this.authService.srvcpostData({ ...customerDevice(ids), srvccusphn, srvccusid }, 'srvccusrgstrPush'),
    );
  }

  private eventUser(): void {
    const user = storedUser('eventUser');
    if (!user) return;
    const { vntcusid, cusphone, cusname } = user;
    this.greet(cusname, cusphone);
    const question = {
      vntcusid,
      vntcusphn: cusphone,
      vntcusnm: cusname ?? '',
      vntprsnnm: '',
      vntprsnml: '',
    };
    // The stored name stays in the menu until the server's replaces it, also when the request
    // fails.
    this.fetchName(async () => (await this.authService.vntpostData(question, 'vntmlnmdtls')).cusData1);
    this.nsgnl((ids) =>
      this.authService.vntpostData({ ...customerDevice(ids), cusphone, userid: vntcusid }, 'vntregisterPush'),
    );
  }

  private bloodUser(): void {
    const user = storedUser('bloodUser');
    if (!user) return;
    const { bldcusid, cusphone, cusname } = user;
    this.greet(cusname, cusphone);
    const question = {
      bldcusid,
      bldcusphn: cusphone,
      bldcusnm: cusname ?? '',
      bldprsnnm: '',
      bldprsnml: '',
    };
    this.fetchName(async () => (await this.authService.bldpostData(question, 'bldmlnmdtls')).cusData1);
    this.nsgnl((ids) =>
      this.authService.bldpostData({ ...customerDevice(ids), cusphone, userid: bldcusid }, 'bldregisterPush'),
    );
  }

  private student(): void {
    const user = storedUser('student');
    if (!user) return;
    const { mgsid, mgsphn, mgsname } = user;
    this.greet(mgsname, mgsphn);
    this.mgsnsgnl(({ userId, pushToken }) =>
      this.authService.mgspostData(
        { mgsuuId: userId, mgspushToken: pushToken, mgsphn, mgsid },
        'mgsregisterPush',
      ),
    );
  }

  private officer(): void {
    // `storedOfficer` gives empty texts when nothing is stored, so this check is what keeps empty
    // ids from being registered.
    if (!storedUser('officer')) return;
    const { plcmntfcrid, plcphn, plcnm } = storedOfficer();
    this.greet(plcnm, '');
    this.mgsnsgnl(({ userId, pushToken }) =>
      this.authService.mgspostData(
        { plcuuId: userId, plcpushToken: pushToken, plcphn, plcmntfcrid },
        'plcregisterPush',
      ),
    );
  }

  private greet(name: string | null | undefined, phone: string): void {
    this.myname = name ?? '';
    this.myphn = phone;
  }

  private fetchName(fetch: () => Promise<{ cusname: string } | undefined>): void {
    // Asked in run 1 and answered after another `login` has begun run 2, a name no longer matches
    // and is dropped.
    const run = this.run;
    fetch().then(
      (user) => {
        if (user && run === this.run) this.myname = user.cusname;
      },
      () => console.warn('The name could not be fetched'),
    );
  }

  /** Customers see notifications inside the app while it is in front, and hear the app's own sound. */
  private nsgnl(register: (ids: PushIds) => Promise<unknown>): void {
    // Returns true because the app shows the text itself; `mgsnsgnl` returns false and leaves that
    // to the phone.
    this.push.inFront = (text) => {
      void this.announce(text);
      return true;
    };
    this.startPush(register);
  }

  /** Students and officers get the phone's own notifications. The page in view loads the news at once. */
  private mgsnsgnl(register: (ids: PushIds) => Promise<unknown>): void {
    this.push.inFront = () => {
      void this.clock.refresh();
      return false;
    };
    this.startPush(register);
  }

  private startPush(register: (ids: PushIds) => Promise<unknown>): void {
    // The push library loads once per page, and has served another user.
    if (this.push.isSpent) return this.toasts.reload();
    this.push.start((ids) => {
      register(ids).catch(() => console.warn('The phone could not be registered for notifications'));
    });
  }

  /** Shows a notification in an alert, or adds it to the one that is open. */
  private async announce(message: string): Promise<void> {
    // `news` holds the promise, not the alert, so a message that comes while the alert is still
    // being created joins it too. "A" and then "B" read as "A", an empty line, "B".
    if (this.news) {
      (await this.news).message += `\n\n${message}`;
      return;
    }
    this.news = this.alerts.create({ header: 'KeluApp', message, buttons: ['OK'] });
    const alert = await this.news;
    // Cleared as the alert begins to close, so that a later message gets an alert of its own
    // instead of joining one that is vanishing.
    void alert.onWillDismiss().then(() => {
      this.news = undefined;
      // Has the page load again what it shows, because the notification says that something has changed.
      void this.clock.refresh();
    });
    await alert.present();
  }
}

/**
 * Gives the ids the names that the four customer registrations share; students and officers need
 * prefixed names and build their own object.
 */
function customerDevice({ userId, pushToken }: PushIds) {
  return { uuId: userId, pushToken };
}
