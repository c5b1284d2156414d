import { Component, input } from '@angular/core';
import type { Food } from '../../../api/posts';
import { same } from '../../rules/codes';
import { TickLine } from '../fields/tick-line';

const meals: { name: keyof Food; text: string }[] = [
  { name: 'brkfst', text: 'Breakfast' },
  { name: 'lnch', text: 'Lunch' },
  { name: 'dnnr', text: 'Dinner' },
  { name: 'cffsncks', text: 'Refreshment' },
];

export function noFood(): Food {
  return { lnch: '0', dnnr: '0', cffsncks: '0', ntapplcbl: '0', brkfst: '0' };
}

/** Members to send in place of the form's own: no meal is sent if "Not Applicable" is ticked. */
export function servedFood({ ntapplcbl }: Food): Partial<Food> {
  return same(ntapplcbl, 1) ? { lnch: 0, dnnr: 0, cffsncks: 0, brkfst: 0 } : {};
}

/**
 * The tick boxes for the meals at an event. A form starts with `noFood()`, which is filled here, checks it with
 * `foodCheck` and overwrites it with `servedFood` when it is sent.
 */
@Component({
  selector: 'app-food-fields',
  template: `
    @let none = same(food().ntapplcbl, 1);
    <app-tick-line [ticked]="none" (toggled)="toggle('ntapplcbl')">
      Food & Refreshment: Not Applicable
    </app-tick-line>
    @if (!none) {
      <div class="meals">
        @for (meal of meals; track meal.name) {
          <app-tick-line [ticked]="same(food()[meal.name], 1)" (toggled)="toggle(meal.name)">
            {{ meal.text }}
          </app-tick-line>
        }
      </div>
    }
  `,
  styles: `
    /* Side by side where there is room for the longest word. */
    .meals {
      display: grid;
      grid-template-columns: repeat(auto-fit, minmax(8.5em, 1fr));
      gap: 0 24px;
    }
  `,
  host: { class: 'card', field: 'food' },
  imports: [TickLine],
})
export class FoodFields {
  readonly food = input.required<Food>();

  protected readonly meals = meals;
  protected readonly same = same;

  protected toggle(name: keyof Food): void {
    this.food()[name] = same(this.food()[name], 1) ? 0 : 1;
  }
}
