import { Component, Injector, inject } from '@angular/core';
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
import { removeOldDrafts } from './phone/storage';
import { keepFiles } from './phone/worker';
import { preloadParts } from './preload-parts';
import { Alerts } from './services/alerts';
import { Loader } from './services/loader';
import { coverMissingPictures } from './services/missing-pictures';
import {
  clearOverlays,
  closeMenu,
  closeTop,
  ignoreEarlyTaps,
  keepPagesApart,
  keepPagesReadable,
  keepTyping,
  moveFocusWithPages,
  shownMenu,
} from './services/overlays';
import { ScriptProvider } from './services/script.provider';
import { storedCategory } from './services/sign-in';
import { Turns } from './shared/sending/turns';
import { SideMenu } from './side-menu';

/** How long the splash picture may cover a first page that is still loading, in milliseconds: then its loader shows. */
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

  private readonly exits = new Turns();

  constructor() {
    keepPagesReadable();
    keepPagesApart();
    ignoreEarlyTaps(inject(Injector));
    keepTyping();
    enterNumbersWhole();
    moveFocusWithPages();
    coverMissingPictures();
    removeOldDrafts();
    // Browsers keep a tab open for days, and its pages also find the drafts of closed tabs.
    this.running.onResume(removeOldDrafts);
    this.scrpt.login();
    void this.scrpt.updated();
    void this.initializeApp();
  }

  private async initializeApp(): Promise<void> {
    this.running.onResume(() => this.scrpt.clock_get());
    addEventListener('storage', ({ key, oldValue }) => {
      // The user has logged out in another browser tab. Without this reload, this tab would go on sending in his name.
      if (key === 'ctgryDetails' && oldValue) location.replace('/');
    });
    this.platform.backButton.subscribeWithPriority(10, () => this.back());
    this.browser.beyond = () =>
      void this.nav.navigateRoot(storedCategory() ? '/tabs' : '/frnt', { replaceUrl: true });
    this.router.events.pipe(first((event) => event instanceof NavigationEnd)).subscribe((event) => {
      // Set only now, because during the first navigation Ionic would draw the previous page on top of the first one.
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

  /** Prepares for a page that the user comes to by the browser's "back" or "forward". */
  private keepPages(): void {
    clearOverlays();
    // Otherwise Ionic would treat the next page as a replacement and destroy this one, with all that is filled in.
    const extras = this.router.currentNavigation()?.extras;
    if (extras) extras.replaceUrl = false;
  }

  /** Hides the splash picture. The usual first pages do that themselves, once they have something to show. */
  private uncover(firstPage: string): void {
    setTimeout(() => this.screen.hideSplash(), firstPages.test(firstPage) ? delay : 0);
  }

  /**
   * Decides what "back" does, by what is in front:
   * 1. a question, which lies above the loader: it closes;
   * 2. the loader, while something is being sent or a tap waits for an answer: `Loader` cancels the request, and the
   * page stays with all that is filled in;
   * 3. another overlay, or the side menu: it closes;
   * 4. a tab or the front page: the app asks before it exits;
   * 5. another page: it may handle "back" itself (`PageLifecycle.onBack`), to close a view or to ask about unsaved
   * input;
   * 6. otherwise the app goes back one page in the browser's history (`Back`).
   */
  private back(): void {
    // An alert with the class "loads" lies below the loader.
    if (closeTop('ion-alert:not(.loads)') || this.loader.breakOff()) return;
    // Ionic closes overlays on "back", too, but not while a toast is shown.
    if (closeTop()) return;
    if (shownMenu()) closeMenu();
    // While a tab is still loading, "back" only dismisses its loader.
    else if (exits.test(this.router.url)) {
      if (this.loader.isOpen) this.loader.letGo();
      else void this.showExitConfirm();
    } else {
      // Otherwise the loader would cover the page's question about unsaved input.
      this.loader.letGo();
      if (!this.browser.inPage?.()) this.leave();
    }
  }

  private leave(): void {
    if (this.router.url === '/swapp') void this.nav.navigateRoot('/tabs', { replaceUrl: true });
    else this.nav.back();
  }

  private showExitConfirm(): Promise<void> {
    return this.exits.take(() =>
      this.alerts.show({
        header: 'App termination',
        message: 'Do you want to close the app?',
        backdropDismiss: false,
        buttons: ['Stay', { text: 'Exit', handler: () => this.running.exit() }],
      }),
    );
  }
}
