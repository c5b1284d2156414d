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

/**
 * Loads the name and e-mail address of the user who asks for blood. Each request carries them, because donors read them
 * there.
 */
@Injectable()
export class Requester {
  private readonly authService = inject(AuthServiceProvider);
  private question!: BloodApi['bldmlnmdtls']['sent'];
  private readonly name = new OwnDetails(
    async () => (await this.authService.bldpostData(this.question, 'bldmlnmdtls')).cusData1,
  );

  /** Starts to load the name and e-mail address. The `question` says whose. */
  wllntrbld(question: BloodApi['bldmlnmdtls']['sent']): void {
    this.question = question;
    void this.name.load();
  }

  /** The members of a request that identify the user. */
  async members(): Promise<Identity & Pick<NewBloodRequest, 'bldprsnnm' | 'bldprsnml'>> {
    const name = await this.name.needed();
    return { ...requesterIdentity(), bldprsnnm: name?.cusname ?? '', bldprsnml: name?.cusemail ?? '' };
  }
}
