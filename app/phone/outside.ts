import { Injectable } from '@angular/core';

/** Opens what lies outside the app: web pages, the dialler, the mail program. */
@Injectable({ providedIn: 'root' })
export class Outside {
  open(address: string): void {
    window.open(address, '_blank', 'noopener');
  }

  /** Opens a web link that another user typed. A missing scheme is added; any other scheme opens nothing. */
  openTyped(link: string): void {
    const address = webAddress(link);
    if (address) this.open(address);
  }
}

export function webAddress(link: string): string | undefined {
  const text = link.trim();
  const address = /^[a-z][a-z0-9+.-]*:(?!\d)/i.test(text) ? text : `http://${text}`;
  try {
    const url = new URL(address);
    return url.protocol === 'http:' || url.protocol === 'https:' ? url.href : undefined;
  } catch {
    return undefined;
  }
}
