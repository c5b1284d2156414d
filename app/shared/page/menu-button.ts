import { Directive, inject } from '@angular/core';
import { IonMenuButton } from '@ionic/angular/ion-menu-button';
import { MenuController } from '@ionic/angular/menu-controller';

/** The menu comes a moment after the first page. Its button stands there from the beginning, and a tap waits for it. */
@Directive({ selector: 'ion-menu-button', host: { '(click)': 'wait()' } })
export class MenuButton {
  private readonly menu = inject(MenuController);

  constructor() {
    inject(IonMenuButton).autoHide = false;
  }

  protected async wait(): Promise<void> {
    if (await this.menu.get()) return;
    document.body.addEventListener('ionMenuChange', () => void this.menu.open(), { once: true });
  }
}
