import { Directive, inject } from '@angular/core';
import { IonMenuButton } from '@ionic/angular/ion-menu-button';
import { MenuController } from '@ionic/angular/menu-controller';

/** Shows the menu button before the menu itself has loaded. A tap meanwhile opens the menu once it is there. */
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
