import { Component, type OnInit, inject, input, output } from '@angular/core';
import type { BloodRequestDraft } from '../../../api/blood-requests';
import { same } from '../../rules/codes';
import { listed } from '../../rules/listed';
import { type Rule, digits, hasOnlyDigits } from '../../rules/typed';
import { AuthServiceProvider } from '../../services/auth-service.provider';
import { type Choice, ChoiceField } from '../fields/choice-field';
import { TextField } from '../fields/text-field';
import { TickLine } from '../fields/tick-line';
import { ListLoad } from '../lists/list-load';
import { LoadAgain } from '../lists/load-again';

/** The members of a blood request for the patient, the blood groups, the units and the price per unit. */
export type BloodNeed = Pick<
  BloodRequestDraft,
  'bldpnm' | 'bldgrup' | 'elbldgrup' | 'nounts' | 'wllpay' | 'bldperunt'
>;

/** Members to send in place of the form's own: a typed price is cleared if the requester doesn't pay. */
export function priceOffered({ wllpay }: BloodNeed): Partial<BloodNeed> {
  return same(wllpay, 1) ? {} : { bldperunt: '' };
}

const symbols = 'Special Symbols or Unwanted Spaces are NOT Allowed.';

const price: Rule = { fits: (text) => hasOnlyDigits(text) && Number(text) > 0 };

/** The fields for the patient and the blood. Once a request is sent, its blood group is `fixed`. */
@Component({
  selector: 'app-blood-fields',
  template: `
    <h2>Enter Blood Details</h2>
    <app-text-field field="bldpnm" label="Patient Name/Id" [(text)]="need().bldpnm" />
    @if (fixed()) {
      <p>
        Blood Group Required
        <strong>{{ need().bldgrup }}</strong>
      </p>
    } @else {
      <app-choice-field
        field="bldgrup"
        label="Blood Group Required"
        [choices]="groups.rows"
        [value]="need().bldgrup"
        (valueChange)="bldselect($event)"
      />
    }
    <app-choice-field
      label="Eligible Blood Group"
      heading="Blood Type"
      [multiple]="true"
      [choices]="groups.rows"
      [fixed]="need().bldgrup"
      [(value)]="need().elbldgrup"
    >
      <app-load-again [list]="groups" />
    </app-choice-field>
    <app-text-field
      field="nounts"
      type="tel"
      label="Total No. of Units"
      [limit]="4"
      [rule]="digits"
      [texts]="{ pattern: symbols }"
      [(text)]="need().nounts"
    />
    <ng-content />
  `,
  styles: `
    p {
      display: flex;
      justify-content: space-between;
      margin: 0 0 14px;
    }
  `,
  host: { class: 'card' },
  imports: [ChoiceField, LoadAgain, TextField],
})
export class BloodFields implements OnInit {
  /** The record that is filled here. */
  readonly need = input.required<BloodNeed>();
  readonly fixed = input(false);

  private readonly authService = inject(AuthServiceProvider);
  protected readonly groups = new ListLoad(() => this.bldctglst());

  protected readonly digits = digits;
  protected readonly symbols = symbols;

  ngOnInit(): void {
    void this.groups.fetch();
  }

  /** Also resets the eligible blood groups to the needed one, which can always donate. */
  protected bldselect(bldgrup: string): void {
    Object.assign(this.need(), { bldgrup, elbldgrup: [bldgrup] });
  }

  private async bldctglst(): Promise<Choice[]> {
    const { shopyData } = await this.authService.bldpostData(this.need(), 'bldctglst');
    return listed(shopyData).map(({ bldgrptxt }) => ({ text: bldgrptxt, value: bldgrptxt }));
  }
}

/** A tick box for a requester who pays the donor, and the field for the price per unit. */
@Component({
  selector: 'app-blood-price',
  template: `
    <app-tick-line [ticked]="pays()" (toggled)="wllpay()">
      I'm Willing to Pay ₹ Price Per Unit
    </app-tick-line>
    @if (pays()) {
      <app-text-field
        field="bldperunt"
        type="tel"
        label="₹ Price Per Unit"
        [limit]="6"
        [rule]="price"
        [texts]="{ pattern: hasOnlyDigits(need().bldperunt) ? 'Please Enter a Valid Amount.' : symbols }"
        [(text)]="need().bldperunt"
      />
    }
  `,
  styles: `
    app-text-field {
      margin-top: 10px;
    }
  `,
  host: { class: 'card' },
  imports: [TextField, TickLine],
})
export class BloodPrice {
  readonly need = input.required<BloodNeed>();
  /** Emits when the requester no longer wants to pay. */
  readonly declined = output();

  protected readonly price = price;
  protected readonly symbols = symbols;
  protected readonly hasOnlyDigits = hasOnlyDigits;

  protected pays(): boolean {
    return same(this.need().wllpay, 1);
  }

  protected wllpay(): void {
    this.need().wllpay = this.pays() ? 0 : 1;
    if (!this.pays()) this.declined.emit();
  }
}
