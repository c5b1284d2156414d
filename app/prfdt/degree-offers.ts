/*
 * Fetches what a degree of one level can be chosen from. Each list holds a loader that posts to an
 * endpoint through `ask` and takes the property in which that endpoint answers. The level is fixed
 * at construction, so another level needs a new instance.
 */
import type { Specialization } from '../../api/college-basics';
import type { AuthServiceProvider } from '../services/auth-service.provider';
import { PickList } from '../shared/lists/pick-list';

/** The lists from which a degree of this level is chosen. */
export class DegreeOffers {
  readonly types = new PickList(async () => (await this.ask('dgtyp', 'dgtyp')).dgrtypData);
  /** Only UG and PG degrees have names. */
  readonly names = new PickList(async () => (await this.ask('pgdgrunq', this.level.toLowerCase())).psdgrData);
  readonly specializations = new PickList(() => this.spclz());

  constructor(
    private readonly server: AuthServiceProvider,
    private readonly level: string,
  ) {}

  private async spclz(): Promise<readonly Specialization[] | undefined> {
    switch (this.level) {
      case 'ITI':
        return (await this.ask('iti', 'University', 'All ITI')).itiData;
      case 'Diploma':
        return (await this.ask('dplm', 'University', 'Diploma in')).dplmData;
      case 'UG':
        return (await this.ask('ndrgrdt', 'ug')).ndrgrdtData;
      case 'PG':
        return (await this.ask('pstgrdt', 'pg')).psgrdtData;
      default:
        // PhD ends up here, and so does a level that no case names, so a new level needs its own
        // case above.
        return (await this.ask('phd', 'PhD')).phdData;
    }
  }

  private ask<E extends 'dgtyp' | 'pgdgrunq' | 'iti' | 'dplm' | 'ndrgrdt' | 'pstgrdt' | 'phd'>(
    endpoint: E,
    dgrgrdt: string,
    dgrtyp = '',
  ) {
    return this.server.mgspostData({ dgrtyp, dgrgrdt }, endpoint);
  }
}
