import { Injectable } from '@angular/core';

export type LinkArguments = Record<string, string>;

/**
 * Links that open the app: addresses below /type/. The one that started the app waits until somebody listens. Later ones
 * arrive as "deeplink" events of the window, which a package for an app store would send. Browsers send none.
 */
@Injectable({ providedIn: 'root' })
export class DeepLinks {
  private waiting?: URL;
  private follow?: (link: LinkArguments) => Promise<boolean>;

  constructor() {
    if (isLink(location)) {
      this.waiting = new URL(location.href);
      history.replaceState(null, '', '/');
    }
    addEventListener(
      'deeplink',
      (event) => void this.receive(new URL((event as CustomEvent<string>).detail)),
    );
  }

  /** Whether a link has started the app and is not followed yet. */
  get isWaiting(): boolean {
    return !!this.waiting;
  }

  /**
   * Several listeners would each follow the same link: the latest one takes the place of the others. `follow` returns
   * whether the link has opened a page. Returns the same for a link that was waiting, else false.
   */
  async listen(follow: (link: LinkArguments) => Promise<boolean>): Promise<boolean> {
    this.follow = follow;
    return !!this.waiting && this.receive(this.waiting);
  }

  private async receive(link: URL): Promise<boolean> {
    if (!isLink(link)) {
      console.warn('A link that the app does not know', link.pathname);
      return false;
    }
    this.waiting = this.follow ? undefined : link;
    return !!this.follow && this.follow(Object.fromEntries(link.searchParams));
  }
}

function isLink(address: { pathname: string }): boolean {
  return address.pathname.startsWith('/type/');
}
