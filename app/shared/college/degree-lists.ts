import { inject } from '@angular/core';
import type { Degree, Specialization } from '../../../api/college-basics';
import { AuthServiceProvider } from '../../services/auth-service.provider';
import { PickList } from '../lists/pick-list';

/**
 * The lists from which a degree is chosen, for each level. Entries that the user adds stay for further degrees of the
 * level.
 */
export class DegreeLists {
  private readonly authService = inject(AuthServiceProvider);

  readonly specializations: Record<string, PickList<Specialization>> = {
    ITI: new PickList(async () => (await this.ask('iti', '', 'All ITI')).itiData),
    Diploma: new PickList(async () => (await this.ask('dplm', '')).dplmData),
    UG: new PickList(async () => (await this.ask('ndrgrdt', 'UG')).ndrgrdtData),
    PG: new PickList(async () => (await this.ask('pstgrdt', 'PG')).psgrdtData),
    PhD: new PickList(async () => (await this.ask('phd', 'PhD')).phdData),
  };

  /** Degrees of the other levels have no names of their own. */
  readonly names: Record<string, PickList<Degree> | undefined> = {
    UG: new PickList(async () => (await this.ask('pgdgrunq', 'UG')).psdgrData),
    PG: new PickList(async () => (await this.ask('pgdgrunq', 'PG')).psdgrData),
  };

  readonly types = new PickList(async () => (await this.ask('crplist1', 'dgtyp')).shopyData);

  constructor(private readonly dgrtyp: string) {}

  private ask<E extends 'iti' | 'dplm' | 'ndrgrdt' | 'pstgrdt' | 'phd' | 'pgdgrunq' | 'crplist1'>(
    endpoint: E,
    dgrgrdt: string,
    dgrtyp = this.dgrtyp,
  ) {
    return this.authService.mgspostData({ dgrtyp, dgrgrdt }, endpoint);
  }
}
