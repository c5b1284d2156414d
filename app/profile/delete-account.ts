/*
 * Deletes the account of whoever is signed in, whichever kind of user that is. A click goes
 * through the sender, which gets a job only if somebody is signed in, the device is online and the
 * word has been typed. The job picks the request for the kind from a table, and looks the account
 * up to tell whether a deletion without an answer took effect. Once it is done, the user is signed
 * out.
 */
import { Component, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { trashOutline } from 'ionicons/icons';
import type { Digit } from '../../api/common';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { findAccount, lookupOf } from '../services/accounts';
import { Alerts } from '../services/alerts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { type UserKind, signedInKind, storedCategory, storedIdentity } from '../services/sign-in';
import { Sender } from '../shared/sending/sender';
import { SignOut } from '../sign-out';

type Deletion = (
  server: AuthServiceProvider,
  user: { id: Digit; phone: string },
  profiledited: Date,
) => Promise<{ status?: Digit }>;

/**
 * The `Record` over `UserKind` makes the compiler demand an entry for each kind, so a new kind
 * can't be forgotten here. The entries differ in the endpoint and in the names under which id and
 * phone are sent.
 */
const deletions: Record<UserKind, Deletion> = {
  shopper: (server, { id, phone }, profiledited) =>
    server.postData({ userid: id, cusphone: phone, profiledited }, 'usr_deleteac'),
  serviceCustomer: (server, { id, phone }, profiledited) =>
    server.srvcpostData({ srvccusid: id, srvccusphn: phone, profiledited }, 'srvc_usr_deleteac'),
  eventUser: (server, { id, phone }, profiledited) =>
    server.vntpostData({ vntcusid: id, cusphone: phone, profiledited }, 'vnt_usr_deleteac'),
  bloodUser: (server, { id, phone }, profiledited) =>
    server.bldpostData({ bldcusid: id, cusphone: phone, profiledited }, 'deleteac'),
  student: (server, { id, phone }, profiledited) =>
    server.mgspostData({ mgsid: id, mgsphn: phone, profiledited }, 'std_deleteac'),
  officer: (server, { id, phone }, profiledited) =>
    server.mgspostData({ plcmntfcrid: id, plcphn: phone, profiledited }, 'plc_deleteac'),
};

/** The button below each profile that deletes the account, after the user has typed a word to confirm it. */
@Component({
  selector: 'app-delete-account',
  template: `
    @if (warning()) {
      <p class="note">{{ warning() }}</p>
    }
    <ion-button color="danger" expand="block" fill="outline" (click)="deletac()">
      <ion-icon slot="start" name="trash-outline" aria-hidden="true" />
      Delete this Account
    </ion-button>
  `,
  styles: `
    :host {
      display: block;
      margin-top: 24px;
    }

    p {
      margin: 0 0 8px;
      text-align: center;
      text-wrap: balance;
    }

    ion-button {
      --border-radius: 12px;
      min-height: 48px;
      margin: 0;
    }
  `,
  imports: [IonButton, IonIcon],
})
export class DeleteAccount {
  readonly warning = input('');

  private readonly alerts = inject(Alerts);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly server = inject(AuthServiceProvider);
  private readonly signOut = inject(SignOut);

  private readonly sender = new Sender();

  constructor() {
    addIcons({ trashOutline });
  }

  protected deletac(): void {
    void this.sender.send(async () => {
      const kind = signedInKind();
      // The order matters: the connection is checked before the question, so that nobody types the
      // word in vain while offline. If one of the three conditions fails, the sender gets
      // undefined instead of a job.
      if (!kind || !this.networkonline.requireOnline() || !(await this.confirmed())) return undefined;
      // Read once, before the request, so that the deletion and the lookup after it concern the
      // same account.
      const user = storedIdentity(kind);
      const number = lookupOf(user.phone, String(storedCategory()?.stdctg ?? ''));
      return {
        post: () => deletions[kind](this.server, user, this.scrpt.newdate()),
        isDone: ({ status }) => same(status, 200),
        // If the server doesn't know the account any more, it was deleted although no answer came.
        find: async () => {
          // Only a lookup that brings neither an account nor an error counts as a deletion, and
          // then gives the status 200 that `isDone` expects. Without the test for `error`, a
          // failed lookup would pass for a deletion and sign the user out of an account that still
          // exists.
          const { userData, error } = await findAccount(kind, this.server, number);
          return userData || error ? undefined : { status: 200 };
        },
        loader: 'Loading',
        done: () => void this.signOut.logout2(),
      };
    });
  }

  private async confirmed(): Promise<boolean> {
    const { role } = await this.alerts.show({
      header: 'Confirm',
      message: 'Confirm the deletion of this Account by entering its code: DELETE?',
      inputs: [{ name: 'delete', placeholder: 'DELETE', attributes: { autocapitalize: 'characters' } }],
      buttons: [
        'No',
        {
          text: 'Yes',
          role: 'yes',
          // Ionic keeps an alert open while the handler of its button returns false. A wrong word,
          // such as 'delete' in small letters, therefore leaves the user in the dialog, and the
          // role 'yes' is reached only with the exact word.
          handler: (typed: { delete: string }) =>
            passes(this.scrpt, () => [[typed.delete === 'DELETE', 'Please enter DELETE']]),
        },
      ],
    });
    // Closing the alert in another way, with No for instance, gives another role and so counts as
    // a refusal.
    return role === 'yes';
  }
}
