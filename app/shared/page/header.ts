/*
 * Builds the toolbar of a page from a title, an optional warning and projected content. The
 * router's address at creation decides between the menu button and the back arrow. Content with
 * the attribute `below` lands under the toolbar, all other content inside it. `MenuButton` has no
 * tag of its own in the template: it is a directive that attaches itself to `ion-menu-button`.
 */
import { Component, inject, input } from '@angular/core';
import { Router } from '@angular/router';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonMenuButton } from '@ionic/angular/ion-menu-button';
import { IonTitle } from '@ionic/angular/ion-title';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { BackButton } from './back-button';
import { MenuButton } from './menu-button';

/** The header of most pages: the menu on a tab, a way back everywhere else. Further buttons go inside. */
@Component({
  selector: 'app-header',
  template: `
    <ion-header>
      <ion-toolbar>
        <ion-buttons slot="start">
          @if (tab) {
            <ion-menu-button />
          } @else {
            <app-back-button />
          }
        </ion-buttons>
        <ion-title role="heading" aria-level="1" tabindex="-1">
          <div>
            {{ title() }}
            @if (warning()) {
              <span>{{ warning() }}</span>
            }
          </div>
        </ion-title>
        <ng-content />
      </ion-toolbar>
      <ng-content select="[below]" />
    </ion-header>
  `,
  styles: `
    :host {
      display: contents;
    }

    /* A long title takes further lines rather than being cut, and keeps away from the screen's edge. */
    div {
      padding-block: 6px;
      line-height: 1.2;
      white-space: normal;
    }

    /* Below the title, where there is room for both */
    span {
      display: block;
      color: var(--ion-color-danger);
      font-size: 0.8125rem;
      line-height: 1.2;
    }
  `,
  imports: [BackButton, IonButtons, IonHeader, IonMenuButton, MenuButton, IonTitle, IonToolbar],
})
export class Header {
  readonly title = input.required<string>();
  /** Stands in red under the title. */
  readonly warning = input('');

  /**
   * Read once, when the header is created, and not a signal: a later navigation doesn't swap the
   * buttons. An address such as /tabs/tab1 gives the menu.
   */
  protected readonly tab = inject(Router).url.startsWith('/tabs');
}
