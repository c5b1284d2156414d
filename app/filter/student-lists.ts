/*
 * Holds the server's choices for the student criteria, built by `FilterForm.createList`. `load()`
 * starts the requests, and `select()` later swaps the list of specializations for a new one when
 * the degrees change. Templates must therefore read `specializations` afresh instead of keeping
 * the list.
 */
import { Injectable, inject } from '@angular/core';
import type { Degree, Specialization } from '../../api/college-basics';
import type { Several } from '../rules/student-criteria';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import type { PickList } from '../shared/lists/pick-list';
import { FilterForm } from './filter-form';

/** The choices of the student criteria. */
@Injectable()
export class StudentLists {
  /**
   * The injected fields must stay above the lists, whose initializers already use `form`.
   */
  private readonly authService = inject(AuthServiceProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly form = inject(FilterForm);

  readonly qualifications = this.form.createList(
    async () =>
      (await this.authService.mgspostData({ clfictxt: '' }, 'dgrgrdtData')).shopyData?.map(
        ({ dgrgrdt }) => dgrgrdt,
      ),
    'Degree yet to be loaded for the selected degree type',
  );
  readonly degrees = this.form.createList(
    async () => (await this.authService.mgspostData({ dgrgrdt: '' }, 'dgrData')).shopyData,
    'NOT Registered',
  );
  /** The specializations of the chosen degrees. */
  specializations = this.specializationsOf('');
  /**
   * Without a text, a reply that has no needs shows no toast.
   */
  readonly specialNeeds = this.form.createList(
    async () => (await this.authService.vntpostData('', 'dsbltsdtl')).dsbltsData,
  );
  readonly details = {
    skllst: this.detailsOf('skllst'),
    lng: this.detailsOf('lng'),
    crs: this.detailsOf('crs'),
  };

  /**
   * Nothing is awaited, so the lists fill independently and in no fixed order.
   */
  load(): void {
    if (this.form.online()) void this.qualifications.load();
    void this.degrees.load();
    this.select('');
    void this.specialNeeds.load();
    for (const list of Object.values(this.details)) {
      void this.scrpt.loading('Loading...', () => list.load());
    }
  }

  /** Loads the specializations of the given degrees. If the server has none, the previous ones stay. */
  select(degrees: Several<Degree>): void {
    // Offline, the current list stays in place.
    if (!this.form.online()) return;
    // The old list is passed on before the field is overwritten. Its rows are used if the reply
    // has no `shopyData`; an empty array counts as a reply and leaves no choices.
    this.specializations = this.specializationsOf(degrees, this.specializations);
    void this.specializations.load();
  }

  private specializationsOf(
    clficspz: Several<Degree>,
    before?: PickList<Specialization>,
  ): PickList<Specialization> {
    return this.form.createList(
      async () => (await this.authService.mgspostData({ clficspz }, 'dgrspclztnData')).shopyData,
      'NOT Registered',
      before,
    );
  }

  private detailsOf(list: 'skllst' | 'lng' | 'crs') {
    // `list` serves as the request's argument, so the three names must stay as the server knows
    // them.
    return this.form.createList(
      async () => (await this.authService.mgspostData(list, 'details')).detailDatas,
    );
  }
}
