import { Injectable, inject } from '@angular/core';
import type { BloodApi } from '../../../api/blood';
import type { NewBloodRequest } from '../../../api/blood-requests';
import { AuthServiceProvider } from '../../services/auth-service.provider';
import { storedIdentity } from '../../services/sign-in';
import { OwnDetails } from '../sending/own-details';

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
  private readonly name = new OwnDetails(
    async () => (await this.authService.bldpostData(this.question, 'bldmlnmdtls')).cusData1,
  );

  /** Asks for the name. The question tells whose. */
  wllntrbld(question: BloodApi['bldmlnmdtls']['sent']): void {
    this.question = question;
    void this.name.load();
  }

  /** The members of a request that tell of the user. */
  async members(): Promise<Identity & Pick<NewBloodRequest, 'bldprsnnm' | 'bldprsnml'>> {
    const name = await this.name.needed();
    return { ...requesterIdentity(), bldprsnnm: name?.cusname ?? '', bldprsnml: name?.cusemail ?? '' };
  }
}
