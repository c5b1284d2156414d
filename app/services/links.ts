import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Back } from '../phone/back';
import { DeepLinks, type LinkArguments } from '../phone/deep-links';
import { collegeEvents, eventKinds } from '../rules/post-kinds';
import { Loader, slow, tooLate } from './loader';
import { clearOverlays } from './overlays';
import { type HandedOver, type PageParameters, Pages } from './pages';
import type { UserKind } from './sign-in';
import { Toasts } from './toasts';

/** Follows links to shared posts and profiles, and keeps what one page leaves for the next. */
@Injectable({ providedIn: 'root' })
export class Links {
  private readonly pages = inject(Pages);
  private readonly links = inject(DeepLinks);
  private readonly back = inject(Back);
  private readonly loader = inject(Loader);
  private readonly router = inject(Router);
  private readonly toasts = inject(Toasts);

  senddata?: HandedOver;

  private followed = 0;

  /** Follows links from now on. Returns whether one was waiting and has opened its post. */
  deeplink(): Promise<boolean> {
    return this.links.listen((link) => this.follow(link));
  }

  private async follow(link: LinkArguments): Promise<boolean> {
    const target = targets[link['type']]?.(link);
    if (!target) {
      console.warn('A link of an unknown type', link['type']);
      return false;
    }
    clearOverlays();
    this.senddata = target.senddata;
    // A details page with the very same address may be open, or lie below the open one: the number tells them apart.
    const parameters = { ...target.parameters, kind: target.kind, link: ++this.followed };
    // If the link has opened the app again in the same window, "back" leads to the page from before, not to the first
    // one.
    const { isOver } = this.back;
    const options = isOver ? { replaceUrl: true, state: { isOver } } : undefined;
    return this.cover(this.pages.open('/requ', parameters, options));
  }

  /**
   * Covers the page in view while the files of the post are loading, because a tap there would open another page in
   * place of the post. If the user presses "back", the page in view stays. If the loader gives up, the post still opens
   * when its files have come. Call this once the navigation has begun, because its start closes the loader.
   */
  private cover(opening: Promise<boolean>): Promise<boolean> {
    const navigation = this.router.currentNavigation();
    const call = () => {
      const signal = this.loader.signal!;
      signal.addEventListener('abort', () => {
        if (signal.reason === tooLate) void this.toasts.show(slow);
        else navigation?.abort();
      });
      return opening;
    };
    return this.loader.during('Loading...', call, { delay: 400, cancellable: true });
  }
}

/**
 * The details page that a link opens. Its parameters stand in the same order as from the map, because `KeptForm` finds a
 * payment by the page's address.
 */
interface Target {
  kind: UserKind;
  parameters?: PageParameters['/requ'];
  senddata?: HandedOver;
}

const targets: Record<string, ((link: LinkArguments) => Target) | undefined> = {
  mer_prf: ({ mapid: id, shopid }) => ({ kind: 'shopper', parameters: { id, shopid } }),
  srvc_prf: ({ srvcid: id, srvctypeid }) => ({
    kind: 'serviceCustomer',
    senddata: { professional: { id, srvctypeid } },
  }),
  vnt_post: ({ vntpstid: vntid }) => ({ kind: 'eventUser', parameters: { vntid } }),
  bld_post: ({ bldpstid: bldid }) => ({ kind: 'bloodUser', parameters: { bldid } }),
  std_post: ({ pstrid, ctg }) => ({ kind: 'student', parameters: { ctg, pstrid } }),
};
for (const ctg of eventKinds) {
  targets[collegeEvents[ctg].link] = ({ vntid: pstrid }) => ({
    kind: 'student',
    parameters: { ctg, pstrid },
  });
}
