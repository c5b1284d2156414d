import { Component, inject } from '@angular/core';
import { NavigationEnd, NavigationStart, Router } from '@angular/router';
import { IonApp } from '@ionic/angular/ion-app';
import { IonRouterOutlet } from '@ionic/angular/ion-router-outlet';
import { NavController } from '@ionic/angular/nav-controller';
import { Platform } from '@ionic/angular/platform';
import { first } from 'rxjs';
import { Back } from './phone/back';
import { enterNumbersWhole } from './phone/keyboard';
import { Running } from './phone/running';
import { Screen } from './phone/screen';
import { leaveNothing } from './phone/storage';
import { keepFiles } from './phone/worker';
import { preloadParts } from './preload-parts';
import { Alerts } from './services/alerts';
import { Loader } from './services/loader';
import { coverMissingPictures } from './services/missing-pictures';
import {
  clearOverlays,
  closeMenu,
  closeTop,
  keepPagesApart,
  keepPagesReadable,
  keepTapsTogether,
  keepTyping,
  leadCursor,
  shownMenu,
} from './services/overlays';
import { ScriptProvider } from './services/script.provider';
import { storedCategory } from './services/sign-in';
import { SideMenu } from './side-menu';

/** How long the splash picture may hide a first page that isn't ready: its loader tells more. In milliseconds. */
const delay = 3000;
const firstPages = /^\/(tabs\/tab1|frnt|intro)$/;
const exits = /^\/(tabs\/tab[1-7]|frnt)$/;

/** The frame around every page: side menu, back button, and what happens when the app starts and returns. */
@Component({
  selector: 'app-root',
  templateUrl: './app.component.html',
  imports: [IonApp, IonRouterOutlet, SideMenu],
})
export class AppComponent {
  protected readonly scrpt = inject(ScriptProvider);
  protected readonly screen = inject(Screen);
  private readonly running = inject(Running);
  private readonly router = inject(Router);
  private readonly nav = inject(NavController);
  private readonly alerts = inject(Alerts);
  private readonly platform = inject(Platform);
  private readonly browser = inject(Back);
  private readonly loader = inject(Loader);

  private asking = false;

  constructor() {
    keepPagesReadable();
    keepPagesApart();
    keepTapsTogether();
    keepTyping();
    enterNumbersWhole();
    leadCursor();
    coverMissingPictures();
    this.scrpt.login();
    void this.scrpt.updated();
    void this.initializeApp();
  }

  private async initializeApp(): Promise<void> {
    this.running.onResume(() => this.scrpt.clock_get());
    addEventListener('storage', ({ key, oldValue }) => {
      // In another tab the user has logged out. Here everything would go on in the same name, or in that of the next user.
      if (key !== 'ctgryDetails' || !oldValue) return;
      leaveNothing();
      location.replace('/');
    });
    this.platform.backButton.subscribeWithPriority(10, () => this.back());
    this.browser.beyond = () =>
      void this.nav.navigateRoot(storedCategory() ? '/tabs' : '/frnt', { replaceUrl: true });
    this.router.events.pipe(first((event) => event instanceof NavigationEnd)).subscribe((event) => {
      // After an earlier press Ionic would lay the page behind the first one on top of it.
      this.browser.pressed = () => void this.back();
      this.uncover(event.urlAfterRedirects);
    });
    this.router.events.subscribe((event) => {
      if (event instanceof NavigationStart && event.navigationTrigger === 'popstate') this.keepPages();
    });
    this.router.events
      .pipe(first((event) => event instanceof NavigationEnd && event.urlAfterRedirects !== '/intro'))
      .subscribe(() => void this.screen.uncovered.then(preloadParts));
    void this.screen.uncovered.then(keepFiles);
    await this.platform.ready();
    this.screen.lockPortrait();
    this.screen.setStatusBar('#ffffff');
  }

  /** The browser has gone back or forward. */
  private keepPages(): void {
    clearOverlays();
    // Ionic would take it that the next page replaces this one, and throw away what was filled in here.
    const extras = this.router.getCurrentNavigation()?.extras;
    if (extras) extras.replaceUrl = false;
  }

  /** The usual first pages take the splash picture away themselves, once they have something to show. */
  private uncover(firstPage: string): void {
    setTimeout(() => this.screen.hideSplash(), firstPages.test(firstPage) ? delay : 0);
  }

  /** Closes what is open, asks before the app ends, or goes back: within the page, else by one page. */
  private back(): void {
    // What is being sent is broken off. The page stays, or the window, with all that was filled in.
    if (this.loader.breakOff()) return;
    // Ionic closes an overlay itself, but not below a toast.
    if (closeTop()) return;
    if (shownMenu()) closeMenu();
    // What lies under the loader is on its way: nothing there waits for the user.
    else if (exits.test(this.router.url)) {
      if (this.loader.isOpen) this.loader.letGo();
      else void this.showExitConfirm();
    } else {
      // A question of the page would stand below it.
      this.loader.letGo();
      if (!this.browser.inPage?.()) this.leave();
    }
  }

  private leave(): void {
    if (this.router.url === '/swapp') void this.nav.navigateRoot('/tabs', { replaceUrl: true });
    else this.nav.back();
  }

  private async showExitConfirm(): Promise<void> {
    if (this.asking) return;
    this.asking = true;
    await this.alerts.show({
      header: 'App termination',
      message: 'Do you want to close the app?',
      backdropDismiss: false,
      buttons: ['Stay', { text: 'Exit', handler: () => this.running.exit() }],
    });
    this.asking = false;
  }
}
