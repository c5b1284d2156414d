/*
 * Gathers the criteria of an event search in the injected `FilterForm` and closes the filter
 * through it. The choices of two fields come from the server, and their loading starts on
 * construction if the device is online. The two selection handlers store a sorted copy and check
 * the limit of five at once, and `filter()` passes the same limits again before the form closes.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { same } from '../rules/codes';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ChoiceField } from '../shared/fields/choice-field';
import { occupations } from '../shared/fields/person-choices';
import { SearchSelect } from '../shared/fields/search-select';
import { PickList } from '../shared/lists/pick-list';
import { FilterForm } from './filter-form';
import { Radius } from './radius';

@Component({
  selector: 'app-event-filter',
  templateUrl: './event-filter.html',
  imports: [ChoiceField, IonButton, Radius, SearchSelect],
})
export class EventFilter {
  protected readonly form = inject(FilterForm);
  private readonly authService = inject(AuthServiceProvider);

  protected readonly fltr = this.form.fltr;
  protected readonly same = same;
  protected readonly ageDatas = new PickList(async () =>
    Array.from({ length: 100 }, (_, index) => index + 1),
  );
  protected readonly occupations = [{ value: 'All', text: 'All' }, ...occupations];
  /**
   * A reply without `vntctgsData` gives undefined, for which `createList` shows the text below. An
   * empty array is a valid reply and shows none.
   */
  protected readonly vntctgs = this.form.createList(
    async () =>
      (await this.authService.vntpostData('vntctg', 'vntctg')).vntctgsData?.map(({ nvtctgtxt }) => nvtctgtxt),
    'Event Category yet to be load. Please Wait!',
  );
  protected readonly dffrntlyabldDatas = this.form.createList(
    async () =>
      (await this.authService.vntpostData('differntlyAbled', 'dffrntAlybld')).dffrntlyabldData?.map(
        ({ dsblts }) => dsblts,
      ),
    'Differently Abled Category yet to be load. Please Wait!',
  );

  constructor() {
    for (const list of [this.vntctgs, this.dffrntlyabldDatas]) if (this.form.online()) void list.load();
  }

  protected sel_nvtctgtxt(types: readonly string[]): void {
    // Sorting works in place, so the readonly argument is copied first.
    this.fltr.stdntgrdt = [...types].sort();
    // The result isn't used: a sixth type is stored all the same, and `filter()` checks it again.
    this.form.passes([[types.length <= 5, 'MAximum 5 Event Type can select']]);
  }

  protected sel_dsblts(needs: readonly string[]): void {
    this.fltr.phychl = [...needs].sort();
    this.form.passes([[needs.length <= 5, 'MAximum 5 Differently Abled can be select']]);
  }

  protected filter(): void {
    this.form.filter([
      [this.fltr.stdntgrdt.length <= 5, "You can't select More then 5 Event Type"],
      [this.fltr.phychl.length <= 5, "You can't select More then 5 Differently Abled Type"],
    ]);
  }
}
