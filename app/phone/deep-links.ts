import { Injectable } from '@angular/core';

export type LinkArguments = Record<string, string>;

/**
 * Links that open the app: addresses below /type/. The one that started the app waits until somebody listens;
 * later ones arrive as "deeplink" events of the window.
 */
@Injectable({ providedIn: 'root' })
export class DeepLinks {
  private waiting?: URL;
  private follow?: (link: LinkArguments) => void;

  constructor() {
    if (isLink(location)) {
      this.waiting = new URL(location.href);
      history.replaceState(null, '', '/');
    }
    addEventListener('deeplink', (event) => this.receive(new URL((event as CustomEvent<string>).detail)));
  }

  /** Several listeners would each follow the same link: the latest one takes the place of the others. */
  listen(follow: (link: LinkArguments) => void): void {
    this.follow = follow;
    if (this.waiting) this.receive(this.waiting);
  }

  private receive(link: URL): void {
    if (!isLink(link)) return console.warn('A link that the app does not know', link.pathname);
    if (!this.follow) {
      this.waiting = link;
      return;
    }
    this.waiting = undefined;
    this.follow(Object.fromEntries(link.searchParams));
  }
}

function isLink(address: { pathname: string }): boolean {
  return address.pathname.startsWith('/type/');
}
