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

  /** The check for a connection, for a page that runs it together with others. */
  get onlineCheck(): Check {
    return [this.isOnline(), 'Please Check Your Internet Connection'];
  }

  /** True if there is a connection. If not, a toast says so. */
  requireOnline(): boolean {
    const [online, otherwise] = this.onlineCheck;
    if (!online) void this.toasts.show(otherwise);
    return online;
  }
}
