/*
 * Shows the category tiles and turns a tap on one into the sign-in for that category. Each tile
 * carries its own sign-in values, which openmodule hands unchanged to the welcome page. On each
 * entry the page first sets up the status bar and turns the menu off, then, once it is on screen,
 * removes the splash screen and deals with links and permissions.
 */
import { Component, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { MenuController } from '@ionic/angular/menu-controller';
import { Permissions } from '../phone/permissions';
import { Screen } from '../phone/screen';
import { Pages } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { blood, event, mgstrnds, prdct, srvc } from '../services/sign-in';
import { type Tile, Tiles } from '../shared/page/tiles';

interface CategoryTile extends Tile {
  /** The sign-in that the tile opens; absent if the tile opens nothing yet. */
  login?: { ctgrys: number; stdctg?: number };
}

/** The first page of everybody who isn't signed in: one tile for each category of users. */
@Component({
  selector: 'app-frnt',
  templateUrl: './frnt.page.html',
  styleUrl: './frnt.page.css',
  imports: [IonContent, Tiles],
})
export class FrntPage {
  private readonly scrpt = inject(ScriptProvider);
  private readonly screen = inject(Screen);
  private readonly permissions = inject(Permissions);
  private readonly menu = inject(MenuController);
  private readonly pages = inject(Pages);

  /**
   * The three COLLEGES tiles share one ctgrys, so stdctg alone tells them apart: the second passes
   * { ctgrys: mgstrnds, stdctg: 2 }. The last tile has no login, so a tap on it does nothing.
   */
  protected readonly newmodule: CategoryTile[] = [
    {
      name: 'BLOOD',
      subname: '(To reach nearby Donors or Recipients)',
      imagepath: 'assets/infornt/bd.png',
      login: { ctgrys: blood },
    },
    {
      name: 'COLLEGES',
      subname: '(Students or POs)',
      imagepath: 'assets/infornt/clg1.png',
      login: { ctgrys: mgstrnds, stdctg: 1 },
    },
    {
      name: 'COLLEGES',
      subname: '(Differently Abled Students or POs)',
      imagepath: 'assets/infornt/clg2.png',
      login: { ctgrys: mgstrnds, stdctg: 2 },
    },
    {
      name: 'COLLEGES',
      subname: '(Transgender Students or POs)',
      imagepath: 'assets/infornt/clg3.png',
      login: { ctgrys: mgstrnds, stdctg: 3 },
    },
    {
      name: 'EVENTS',
      subname: '(To reach nearby Participants or Organizers)',
      imagepath: 'assets/infornt/ev.png',
      login: { ctgrys: event },
    },
    {
      name: 'SERVICES',
      subname: '(To reach nearby Professionals)',
      imagepath: 'assets/infornt/sv.png',
      login: { ctgrys: srvc },
    },
    {
      name: 'SHOPS',
      subname: '(To reach nearby Merchants)',
      imagepath: 'assets/infornt/sh.png',
      login: { ctgrys: prdct },
    },
    { name: 'WHAT NEXT?', subname: 'Launching Soon...', imagepath: 'assets/infornt/cm.png' },
  ];

  /**
   * Not awaited, so the tiles show without waiting for the result.
   */
  constructor() {
    void this.scrpt.updated();
  }

  /**
   * Ionic calls this before the page slides in, so the bar has its colour from the start. Leaving
   * the page doesn't turn the menu on again; that is left to others.
   */
  ionViewWillEnter(): void {
    this.screen.setStatusBar('#ffffff');
    void this.menu.enable(false);
  }

  /**
   * Ionic calls this when the transition has ended, so the splash screen uncovers a finished page.
   */
  ionViewDidEnter(): void {
    this.screen.hideSplash();
    this.scrpt.deeplink();
    void this.permissions.request();
  }

  protected openmodule({ login }: CategoryTile): void {
    if (login) this.pages.open('/welcome', login);
  }
}
