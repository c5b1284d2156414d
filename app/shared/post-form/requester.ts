import { Injectable, inject } from '@angular/core';
import type { NewBloodRequest } from '../../../api/blood-requests';
import { AuthServiceProvider } from '../../services/auth-service.provider';
import { storedIdentity } from '../../services/sign-in';

export type RequesterMembers = Pick<NewBloodRequest, 'bldcusid' | 'bldcusphn' | 'bldprsnnm' | 'bldprsnml'>;

/** Who asks for blood. Donors read the name, which the server keeps as it is sent. */
@Injectable()
export class Requester {
  private readonly authService = inject(AuthServiceProvider);
  private name = this.wllntrbld();

  /** The members of a request that tell of the user. A name that could not be loaded is asked for once more. */
  async members(): Promise<RequesterMembers> {
    const { id: bldcusid, phone: bldcusphn } = storedIdentity('bloodUser');
    const name = (await this.name) ?? (await (this.name = this.wllntrbld()));
    return { bldcusid, bldcusphn, bldprsnnm: name?.cusname ?? '', bldprsnml: name?.cusemail ?? '' };
  }

  private async wllntrbld() {
    const { id: bldcusid, phone: bldcusphn } = storedIdentity('bloodUser');
    const reply = await this.authService
      .bldpostData({ bldcusid, bldcusphn }, 'bldmlnmdtls')
      .catch(() => undefined);
    return reply?.cusData1;
  }
}
