import { EnvironmentInjector, Injectable, type Type, inject, runInInjectionContext } from '@angular/core';

/** Opens pages above the page. The code for it loads with the first of them: the app's first view has none. */
@Injectable({ providedIn: 'root' })
export class Modals {
  private readonly environment = inject(EnvironmentInjector);

  /** Gives what the page was closed with; undefined when it was closed without a result. */
  async open<Result>(component: Type<unknown>, inputs: object): Promise<Result | undefined> {
    const { ModalController } = await import('@ionic/angular/modal-controller');
    const modal = await this.controller(ModalController).create({ component, componentProps: { ...inputs } });
    await modal.present();
    return (await modal.onDidDismiss<Result>()).data;
  }

  /** A small window in the middle, which only the opened page itself closes. */
  async openPopover<Result>(component: Type<unknown>, inputs: object): Promise<Result | undefined> {
    const { PopoverController } = await import('@ionic/angular/popover-controller');
    const popover = await this.controller(PopoverController).create({
      component,
      componentProps: { ...inputs },
      backdropDismiss: false,
      cssClass: 'centred-popover',
    });
    await popover.present();
    return (await popover.onDidDismiss<Result>()).data;
  }

  /** Closes the modal on top. */
  async close(result?: unknown): Promise<void> {
    const { ModalController } = await import('@ionic/angular/modal-controller');
    await this.controller(ModalController).dismiss(result);
  }

  private controller<Controller>(type: Type<Controller>): Controller {
    return runInInjectionContext(this.environment, () => new type());
  }
}
