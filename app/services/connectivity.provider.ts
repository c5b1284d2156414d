import { Injectable, inject } from '@angular/core';
import { Network } from '../phone/network';

@Injectable({ providedIn: 'root' })
export class ConnectivityProvider {
  private readonly network = inject(Network);

  isOnline(): boolean {
    return this.network.type ? this.network.type !== 'none' : this.network.online;
  }
}
