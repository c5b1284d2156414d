import { ElementRef, Injectable, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { Alerts } from '../../services/alerts';
import { Turns } from '../sending/turns';
import { PageLifecycle } from './page-lifecycle';

/** Asks before "back" drops unsaved input. Each page provides its own instance, beside `PageLifecycle`. */
@Injectable()
export class Leaving {
  private readonly alerts = inject(Alerts);
  private readonly nav = inject(NavController);
  private readonly lifecycle = inject(PageLifecycle);
  private readonly page = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly turns = new Turns();

  /** True once the user has typed, chosen or tapped something. */
  dirty = false;
  /** True if the user would lose something by leaving. */
  isFilled = (): boolean => false;

  /** True while the question is open. */
  get isAsked(): boolean {
    return this.turns.isBusy;
  }

  /** From now on "back" asks first, as long as `isFilled` is true. */
  askIf(isFilled: () => boolean, message?: string): void {
    this.isFilled = isFilled;
    this.lifecycle.onBack(isFilled, () => this.goback(message));
  }

  /** For a form: "back" asks first once the user has typed, chosen or tapped something there. */
  askOnceDirty(): void {
    for (const kind of ['input', 'ionChange', 'click']) {
      this.page.addEventListener(kind, ({ type, target }) => {
        this.dirty ||=
          type !== 'click' || !!(target as Element).closest('ion-content :is(button, ion-button)');
      });
    }
    this.askIf(() => this.dirty);
  }

  goback(message = 'Do you want to go back?'): Promise<void> {
    return this.turns.take(async () => {
      const { role } = await this.alerts.show({
        header: 'Confirm Back',
        message,
        backdropDismiss: false,
        buttons: [
          { text: 'Leave', role: 'confirm' },
          { text: 'Stay', role: 'cancel' },
        ],
      });
      if (role === 'confirm') this.nav.back();
    });
  }
}
