/*
 * Lets the user narrow down blood requests by criteria that it copies from its opener into the
 * shared filter form. The blood groups to choose from are loaded once at the start, if the device
 * is online. A choice of more than five groups is reported when it is made and tested again when
 * the filter is applied.
 */
import { Component, type OnInit, inject, input } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { same } from '../rules/codes';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ChoiceField } from '../shared/fields/choice-field';
import { SearchSelect } from '../shared/fields/search-select';
import { FilterForm } from './filter-form';
import type { FilterCriteria } from './filter.records';
import { Radius } from './radius';

@Component({
  selector: 'app-blood-filter',
  templateUrl: './blood-filter.html',
  imports: [ChoiceField, IonButton, Radius, SearchSelect],
})
export class BloodFilter implements OnInit {
  /** The opener's criteria, which the form starts with. */
  readonly current = input.required<Partial<FilterCriteria>>();

  protected readonly form = inject(FilterForm);
  private readonly authService = inject(AuthServiceProvider);

  /**
   * The same object as in the form, so it must be changed in place; assigning a new one would cut
   * the form off from the fields.
   */
  protected readonly fltr = this.form.fltr;
  protected readonly same = same;
  /**
   * Keeps just the text of each group. A reply without shopyData gives undefined instead of an
   * error.
   */
  protected readonly bldctgs = this.form.createList(
    async () =>
      (await this.authService.bldpostData('bldctg', 'bldctglst')).shopyData?.map(
        ({ bldgrptxt }) => bldgrptxt,
      ),
    'Blood Group yet to be load. Please Wait!',
  );

  /**
   * A required input can't be read in the constructor, so the criteria are taken over here. The
   * defaults replace undefined, but not null.
   */
  ngOnInit(): void {
    const { vntsrctyp = '', dly = '', stdntgrdt = '', srchkms = '' } = this.current();
    // The clone keeps the opener's group array apart from the form's. Other fields of fltr are
    // left alone.
    Object.assign(this.fltr, structuredClone({ vntsrctyp, dly, stdntgrdt, srchkms }));
    if (this.form.online()) void this.bldctgs.load();
  }

  protected sel_bldgrptxt(groups: readonly string[]): void {
    // Sorts a copy, because sort works in place and the given array is readonly. The choice is
    // stored even if it is too long.
    this.fltr.stdntgrdt = [...groups].sort();
    this.form.passes([[groups.length <= 5, 'Maximum 5 Type of Blood Group can select']]);
  }

  protected filter(): void {
    // Five groups pass and six don't. The limit is repeated from sel_bldgrptxt, which keeps a
    // sixth group in the form, so change both together.
    this.form.filter([[this.fltr.stdntgrdt.length <= 5, "You can't select More then 5 Type of Blood Group"]]);
  }
}
