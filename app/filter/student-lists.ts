import { Injectable, inject } from '@angular/core';
import type { Degree, Detail, Specialization } from '../../api/college-basics';
import type { SpecialNeed } from '../../api/events';
import type { Several } from '../rules/student-criteria';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { FilterForm } from './filter-form';

type DetailList = 'skllst' | 'lng' | 'crs';

/** What the student criteria offer to choose from. A list is absent until it is loaded. */
@Injectable()
export class StudentLists {
  private readonly authService = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly form = inject(FilterForm);

  qualifications?: string[];
  degrees?: Degree[];
  specializations?: Specialization[];
  specialNeeds?: SpecialNeed[];
  readonly details: Partial<Record<DetailList, Detail[]>> = {};

  private selects = 0;

  load(): void {
    this.dgrgrdtData();
    this.degreeDatas();
    this.select('');
    this.dsbltsdtl();
    for (const list of ['skllst', 'lng', 'crs'] as const) this.loadDetails(list);
  }

  /** Loads the specializations of the given degrees. */
  select(clficspz: Several<Degree>): void {
    if (!this.form.online()) return;
    const request = ++this.selects;
    void this.form.load(
      this.authService
        .mgspostData({ clficspz }, 'dgrspclztnData')
        .then(({ shopyData }) => (request === this.selects ? shopyData : null)),
      (specializations) => (this.specializations = specializations),
      'NOT Registered',
    );
  }

  private dgrgrdtData(): void {
    if (!this.form.online()) return;
    void this.form.load(
      this.authService.mgspostData({ clfictxt: '' }, 'dgrgrdtData').then(({ shopyData }) => shopyData),
      (qualifications) => (this.qualifications = qualifications.map(({ dgrgrdt }) => dgrgrdt)),
      'Degree yet to be loaded for the selected degree type',
    );
  }

  private degreeDatas(): void {
    void this.form.load(
      this.authService.mgspostData({ dgrgrdt: '' }, 'dgrData').then(({ shopyData }) => shopyData),
      (degrees) => (this.degrees = degrees),
      'NOT Registered',
    );
  }

  private dsbltsdtl(): void {
    void this.form.load(
      this.authService.vntpostData('', 'dsbltsdtl').then(({ dsbltsData }) => dsbltsData),
      (needs) => (this.specialNeeds = needs),
    );
  }

  private loadDetails(list: DetailList): void {
    const call = this.authService.mgspostData(list, 'details').then(({ detailDatas }) => detailDatas);
    const take = (entries: Detail[]) => (this.details[list] = entries);
    void this.scrpt.loading('Loading...', () => this.form.load(call, take));
  }
}
