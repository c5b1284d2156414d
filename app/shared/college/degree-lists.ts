import { inject } from '@angular/core';
import type { Degree, Specialization } from '../../../api/college-basics';
import type { ListQuestion } from '../../../api/college-choice';
import { AuthServiceProvider } from '../../services/auth-service.provider';
import { PickList } from '../lists/pick-list';

type Level = 'ITI' | 'Diploma' | 'UG' | 'PG' | 'PhD';

/**
 * The lists from which a degree is chosen, for each level. Entries that the user adds stay for further degrees of the
 * level.
 */
export class DegreeLists {
  private readonly server = inject(AuthServiceProvider);

  readonly specializations: Record<string, PickList<Specialization>> = {
    ITI: new PickList(async () => (await this.ask('iti', 'ITI')).itiData),
    Diploma: new PickList(async () => (await this.ask('dplm', 'Diploma')).dplmData),
    UG: new PickList(async () => (await this.ask('ndrgrdt', 'UG')).ndrgrdtData),
    PG: new PickList(async () => (await this.ask('pstgrdt', 'PG')).psgrdtData),
    PhD: new PickList(async () => (await this.ask('phd', 'PhD')).phdData),
  };

  /** Degrees of the other levels have no names of their own. */
  readonly names: Record<string, PickList<Degree> | undefined> = {
    UG: new PickList(async () => (await this.ask('pgdgrunq', 'UG')).psdgrData),
    PG: new PickList(async () => (await this.ask('pgdgrunq', 'PG')).psdgrData),
  };

  /** `questions` is what the server gets with the requests of each level. It differs between the pages. */
  constructor(private readonly questions: Record<Level, ListQuestion>) {}

  private ask<E extends 'iti' | 'dplm' | 'ndrgrdt' | 'pstgrdt' | 'phd' | 'pgdgrunq'>(
    endpoint: E,
    level: Level,
  ) {
    return this.server.mgspostData(this.questions[level], endpoint);
  }
}
