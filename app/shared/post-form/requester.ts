import { Injectable, inject } from '@angular/core';
import type { BloodApi } from '../../../api/blood';
import type { NewBloodRequest } from '../../../api/blood-requests';
import { AuthServiceProvider } from '../../services/auth-service.provider';
import { storedIdentity } from '../../services/sign-in';

type Identity = Pick<NewBloodRequest, 'bldcusid' | 'bldcusphn'>;

export function requesterIdentity(): Identity {
  const { id: bldcusid, phone: bldcusphn } = storedIdentity('bloodUser');
  return { bldcusid, bldcusphn };
}

/** Who asks for blood. Donors read the name, which the server keeps as it is sent. */
@Injectable()
export class Requester {
  private readonly authService = inject(AuthServiceProvider);
  private question!: BloodApi['bldmlnmdtls']['sent'];
  private name?: ReturnType<Requester['bldmlnmdtls']>;

  /** Asks for the name. The question tells whose. */
  wllntrbld(question: BloodApi['bldmlnmdtls']['sent']): void {
    this.question = question;
    this.name = this.bldmlnmdtls();
  }

  /** The members of a request that tell of the user. A name that could not be loaded is asked for once more. */
  async members(): Promise<Identity & Pick<NewBloodRequest, 'bldprsnnm' | 'bldprsnml'>> {
    const name = (await this.name) ?? (await (this.name = this.bldmlnmdtls()));
    return { ...requesterIdentity(), bldprsnnm: name?.cusname ?? '', bldprsnml: name?.cusemail ?? '' };
  }

  private async bldmlnmdtls() {
    const reply = await this.authService.bldpostData(this.question, 'bldmlnmdtls').catch(() => undefined);
    return reply?.cusData1;
  }
}
