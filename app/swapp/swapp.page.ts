import { Component, inject } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { IonContent } from '@ionic/angular/ion-content';
import { NavController } from '@ionic/angular/nav-controller';
import { same } from '../rules/codes';
import { findAccount, lookupOf } from '../services/accounts';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import {
  removeSignIn,
  signedInKind,
  storeSignIn,
  storedCategory,
  storedIdentity,
  userKinds,
} from '../services/sign-in';
import { Elsewhere } from '../shared/page/elsewhere';
import { Header } from '../shared/page/header';
import { Tiles } from '../shared/page/tiles';
import { Confirm } from '../shared/sending/confirm';
import { type Turn, Turns } from '../shared/sending/turns';
import { SignOut } from '../sign-out';
import { type AccountTile, newmodule } from './accounts';

/** Moves the user to the account that the same mobile number has in another category. */
@Component({
  selector: 'app-swapp',
  template: `
    <app-header title="Switch To" />
    <ion-content class="paper">
      @if (kind) {
        <app-tiles [tiles]="newmodule" [current]="here" (openmodule)="openmodule($event)" />
      } @else {
        <app-elsewhere />
      }
    </ion-content>
  `,
  imports: [Elsewhere, Header, IonContent, Tiles],
})
export class SwappPage {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly alerts = inject(AlertController);
  private readonly confirm = inject(Confirm);
  private readonly nav = inject(NavController);
  private readonly pages = inject(Pages);
  private readonly signOut = inject(SignOut);
  private readonly turns = new Turns();

  protected readonly newmodule = newmodule;
  protected readonly kind = signedInKind();
  private readonly tiles = newmodule.filter(({ kind }) => kind === this.kind);
  /** The tile that does nothing. For students of every kind it is the first one. */
  private readonly current = this.tiles[0];
  /** The tile that is marked. Each kind of student has one of its own. */
  protected readonly here =
    this.tiles.find(({ stdctg }) => same(stdctg, storedCategory()?.stdctg ?? '')) ?? this.current;
  private readonly userdata = lookupOf(this.kind ? storedIdentity(this.kind).phone : '');

  protected async openmodule(tile: AccountTile): Promise<void> {
    if (tile === this.current) return;
    await this.turns.take(async (turn) => {
      const message = `Do you want to Switch over to ${tile.name}?`;
      if (await this.confirm.ask({ header: 'Confirm', message })) await this.change(tile, turn);
    });
  }

  private async change(tile: AccountTile, turn: Turn): Promise<void> {
    if (tile.stdctg) this.userdata.ctg = tile.stdctg;
    try {
      const reply = await this.scrpt.sending('Loading ...', () =>
        turn.reply(findAccount[tile.kind](this.authService, this.userdata)),
      );
      if (!turn.isAwaited()) return;
      if (reply.userData) this.swap(tile, reply);
      else void this.logout(tile);
    } catch {
      this.scrpt.presentToast('Something Went Wrong!!! Please Try Again!!!');
    }
  }

  private swap({ kind, stdctg }: AccountTile, reply: object): void {
    removeSignIn(['shopper', 'eventUser', 'serviceCustomer', 'bloodUser']);
    const { ctgrys, ppl } = userKinds[kind];
    const category = { ctgrys, ppl, mgsphn: this.userdata.cusphone, ...(stdctg && { stdctg }) };
    storeSignIn(category, kind, reply);
    void this.nav.navigateRoot('/tabs', { replaceUrl: true });
  }

  private async logout({ name, kind, stdctg = '' }: AccountTile): Promise<void> {
    const alert = await this.alerts.create({
      header: 'Create New Profile',
      message: `You are not registered in "${name}", Do you want to register Newly?`,
      buttons: [{ text: 'Yes', role: 'yes' }, 'No'],
    });
    await alert.present();
    if ((await alert.onDidDismiss()).role !== 'yes') return;
    await this.signOut.logout2();
    this.pages.open('/welcome', { ctgrys: userKinds[kind].ctgrys, stdctg });
  }
}
