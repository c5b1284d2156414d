import { Component, input } from '@angular/core';
import { FormsModule } from '@angular/forms';
import { IonInput } from '@ionic/angular/ion-input';
import type { PostTerms } from '../../../api/terms';
import { modeNames, paymentApps } from '../../rules/payment';
import { accountNumber, branchCode } from '../../rules/typed';
import { TextField } from '../fields/text-field';
import { typedMobile } from '../fields/typed-text';

/** The error texts below the bank account's fields. A fault without a text isn't shown. */
export interface PayeeWords {
  /** For an account number with other characters than digits, and for one that is too short. */
  digits?: string;
  short?: string;
  /** For a second account number that differs from the first. */
  different: string;
  /** For an IFSC code that is too short. */
  code?: string;
}

const apps = paymentApps.map((app) => ({
  name: modeNames[app],
  id: `vnt${app}upi` as const,
  phone: `vnt${app}nmbr` as const,
}));

/**
 * The fields for the accounts that participants pay to. They fill the form's `terms`; a form shows them for paid events
 * only.
 */
@Component({
  selector: 'app-payee-fields',
  template: `
    @let terms = this.terms();
    <section class="card">
      <app-text-field
        field="vntaccno"
        label="Bank Account Number"
        type="tel"
        [limit]="18"
        [rule]="accountNumber"
        [texts]="{ pattern: words().digits, short: words().short }"
        [text]="terms.vntaccno ?? ''"
        (textChange)="terms.vntaccno = $event ?? ''"
      />
      <app-text-field
        field="vntcnfrmaccno"
        label="Confirm Bank Account Number"
        type="tel"
        [limit]="18"
        [rule]="sameAccount"
        [texts]="{ pattern: words().different }"
        [needed]="terms.vntaccno ? words().different : ''"
        [text]="terms.vntcnfrmaccno ?? ''"
        (textChange)="terms.vntcnfrmaccno = $event ?? ''"
      />
      <app-text-field
        field="vntifsc"
        label="IFSC code"
        [limit]="codeLimit()"
        [rule]="branchCode"
        [texts]="{ short: words().code }"
        [text]="terms.vntifsc ?? ''"
        (textChange)="terms.vntifsc = $event ?? ''"
      />
    </section>

    <section class="card">
      @for (app of apps; track app.name) {
        <div class="field" role="group" [attr.aria-label]="app.name">
          <span class="label">{{ app.name }}</span>
          <ion-input
            fill="outline"
            [attr.field]="app.id"
            [attr.aria-label]="app.name + ' UPI ID'"
            [maxlength]="100"
            [placeholder]="app.name + ' UPI ID'"
            [ngModel]="terms[app.id]"
            (ngModelChange)="terms[app.id] = $event.trim()"
          />
          <ion-input
            fill="outline"
            type="tel"
            [attr.field]="app.phone"
            [attr.aria-label]="app.name + ' Mobile Number'"
            [placeholder]="app.name + ' Mobile Number'"
            [value]="terms[app.phone]"
            (ionInput)="terms[app.phone] = typedMobile($event.target)"
          />
        </div>
      }
    </section>
  `,
  styles: `
    :host {
      display: block;
    }

    ion-input + ion-input {
      margin-top: 8px;
    }
  `,
  host: { field: 'payee' },
  imports: [FormsModule, IonInput, TextField],
})
export class PayeeFields {
  readonly terms = input.required<PostTerms>();
  readonly words = input.required<PayeeWords>();
  /** How many characters of an IFSC code can be typed. */
  readonly codeLimit = input<number>();

  protected readonly apps = apps;
  protected readonly typedMobile = typedMobile;
  protected readonly accountNumber = accountNumber;
  protected readonly branchCode = branchCode;
  protected readonly sameAccount = { fits: (text: string) => text === this.terms().vntaccno };
}
