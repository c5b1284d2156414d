import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { same } from '../rules/codes';
import { type Found, findAccount, lookupOf, registeredAs } from '../services/accounts';
import { AuthServiceProvider, EmptyAnswer } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import {
  ownPhones,
  removeCategory,
  signedInKind,
  storeSignIn,
  storedCategory,
  storedIdentity,
  userKinds,
} from '../services/sign-in';
import { Header } from '../shared/page/header';
import { RedirectHome } from '../shared/page/redirect-home';
import { Tiles } from '../shared/page/tiles';
import { Confirm } from '../shared/sending/confirm';
import type { Words } from '../shared/sending/errand';
import { Sender } from '../shared/sending/sender';
import { SignOut } from '../sign-out';
import { type AccountTile, newmodule } from './accounts';

interface Account {
  phone: string;
  tile: AccountTile;
  /** The server's reply to the lookup, which is the sign-in record. */
  reply: object;
}

/** Moves the user to the account that he has in another category, under his mobile number or an earlier one. */
@Component({
  selector: 'app-swapp',
  template: `
    <app-header title="Switch To" />
    <ion-content class="paper">
      @if (kind) {
        <app-tiles [tiles]="newmodule" [current]="here" (openmodule)="openmodule($event)" />
      } @else {
        <app-redirect-home />
      }
    </ion-content>
  `,
  imports: [RedirectHome, Header, IonContent, Tiles],
})
export class SwappPage {
  private readonly authService = inject(AuthServiceProvider);
  private readonly confirm = inject(Confirm);
  private readonly nav = inject(NavController);
  private readonly pages = inject(Pages);
  private readonly scrpt = inject(ScriptProvider);
  private readonly signOut = inject(SignOut);
  private readonly sender = new Sender();

  protected readonly newmodule = newmodule;
  protected readonly kind = signedInKind();
  private readonly tiles = newmodule.filter(({ kind }) => kind === this.kind);
  /** The tile that does nothing, because the user is there already. For students of every kind, it is the first one. */
  private readonly current = this.tiles[0];
  /** The tile that is marked. Each kind of student has one of its own. */
  protected readonly here =
    this.tiles.find(({ stdctg }) => same(stdctg, storedCategory()?.stdctg ?? '')) ?? this.current;
  /** The kind of student that was looked for last. It is sent with all later lookups. */
  private stdctg = '';

  protected openmodule(tile: AccountTile): void {
    if (tile === this.current) return;
    const isOtherRole = tile.name === this.current.name && tile.kind !== this.kind;
    if (isOtherRole) return this.scrpt.presentToast(registeredAs[this.kind!]!);
    void this.sender.send(async () => {
      const message = `Do you want to Switch over to ${tile.name}?`;
      if (!(await this.confirm.ask({ header: 'Confirm', message }))) return undefined;
      return {
        post: async () => ({ account: await this.find(tile) }),
        isDone: ({ account }) => account,
        loader: 'Loading ...',
        done: ({ account }) => this.swap(account!),
        refused: () => this.logout(tile),
      };
    });
  }

  /**
   * Looks for an account under each of the user's numbers. A number has only one account in the colleges, so each of
   * their tiles leads there. If a lookup gets no answer, the search ends with an error: the account may be under that
   * number, and somebody else's under the next one.
   */
  private async find(chosen: AccountTile): Promise<Account | undefined> {
    const others = newmodule.filter((tile) => tile !== chosen && tile.name === chosen.name);
    for (const phone of ownPhones(chosen.kind)) {
      for (const tile of [chosen, ...others]) {
        if (tile.stdctg) this.stdctg = tile.stdctg;
        const question = lookupOf(phone, this.stdctg);
        const reply = await findAccount(tile.kind, this.authService, question).catch((failure): Found => {
          // For an unknown number, the server may answer with nothing.
          if (failure instanceof EmptyAnswer) return {};
          throw failure;
        });
        if (reply.userData) return { phone, tile, reply };
      }
    }
    return undefined;
  }

  private swap({ phone, tile: { kind, stdctg }, reply }: Account): Promise<boolean> {
    const { phone: former } = storedIdentity(this.kind!);
    removeCategory(['shopper', 'eventUser', 'serviceCustomer', 'bloodUser']);
    const { ctgrys, ppl } = userKinds[kind];
    const category = { ctgrys, ppl, mgsphn: phone, ...(stdctg && { stdctg }) };
    storeSignIn(category, kind, reply);
    // The user's earlier number may belong to somebody else by now.
    if (phone !== former) this.scrpt.presentToastlngtime(`This account has the number ${phone}.`);
    return this.nav.navigateRoot('/tabs', { replaceUrl: true });
  }

  /** Offers to register in the other category. */
  private logout({ name, kind, stdctg = '' }: AccountTile): Words {
    const leave = async () => {
      await this.signOut.logout2();
      this.pages.open('/welcome', { ctgrys: userKinds[kind].ctgrys, stdctg });
    };
    const question = `You are not registered in "${name}", Do you want to register Newly?`;
    const { phone } = storedIdentity(this.kind!);
    return {
      header: 'Create New Profile',
      message: this.signOut.withCost(
        `${question}\n\nThis logs you out. To log in here again, you need an OTP sent to ${phone}.`,
      ),
      buttons: [{ text: 'Yes', handler: () => void leave() }, 'No'],
    };
  }
}
