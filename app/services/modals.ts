import { EnvironmentInjector, Injectable, type Type, inject, runInInjectionContext } from '@angular/core';

/** Opens pages as modals and popovers. Their code loads with the first one, because the app's first view has none. */
@Injectable({ providedIn: 'root' })
export class Modals {
  private readonly environment = inject(EnvironmentInjector);
  /** The page that is being opened, so that a second tap doesn't open it again. */
  private opening?: Type<unknown>;
  /** Settles once the latest page is in view: Ionic can't close it before. */
  private shown = Promise.resolve();

  /** Gives what the page was closed with; undefined when it was closed without a result. */
  async open<Result>(component: Type<unknown>, inputs: object): Promise<Result | undefined> {
    return this.result(component, async () => {
      const { ModalController } = await import('@ionic/angular/modal-controller');
      return this.controller(ModalController).create({ component, componentProps: { ...inputs } });
    });
  }

  /** A small window in the middle, which only the opened page itself closes. */
  async openPopover<Result>(component: Type<unknown>, inputs: object): Promise<Result | undefined> {
    return this.result(component, async () => {
      const { PopoverController } = await import('@ionic/angular/popover-controller');
      return this.controller(PopoverController).create({
        component,
        componentProps: { ...inputs },
        backdropDismiss: false,
        cssClass: 'centred-popover',
      });
    });
  }

  /** Closes the modal on top. */
  async close(result?: unknown): Promise<void> {
    const { ModalController } = await import('@ionic/angular/modal-controller');
    await this.shown;
    await this.controller(ModalController).dismiss(result);
  }

  private async result<Result>(
    component: Type<unknown>,
    create: () => Promise<HTMLIonModalElement | HTMLIonPopoverElement>,
  ): Promise<Result | undefined> {
    if (this.opening === component) return undefined;
    this.opening = component;
    let overlay;
    try {
      overlay = await create();
      await (this.shown = overlay.present());
    } finally {
      this.opening = undefined;
    }
    return (await overlay.onDidDismiss<Result>()).data;
  }

  private controller<Controller>(type: Type<Controller>): Controller {
    return runInInjectionContext(this.environment, () => new type());
  }
}
