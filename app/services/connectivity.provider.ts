import { Injectable, inject } from '@angular/core';
import { Network } from '../phone/network';
import type { Check } from '../rules/checks';
import { Toasts } from './toasts';

@Injectable({ providedIn: 'root' })
export class ConnectivityProvider {
  private readonly network = inject(Network);
  private readonly toasts = inject(Toasts);

  isOnline(): boolean {
    return this.network.type ? this.network.type !== 'none' : this.network.online;
  }

  /** For a page that checks other things as well. */
  get onlineCheck(): Check {
    return [this.isOnline(), 'Please Check Your Internet Connection'];
  }

  /** Whether there is a connection. The user hears when there is none. */
  requireOnline(): boolean {
    const [online, otherwise] = this.onlineCheck;
    if (!online) void this.toasts.show(otherwise);
    return online;
  }
}
