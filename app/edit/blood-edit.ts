/*
 * Loads a stored blood request into an editable record when the form opens, and posts that record
 * back as a whole on Update. The constructor starts the load, and `editbld()` fills `bldpstrData`
 * before it returns, so the fields, which wait for `stored.record`, find it in place. On sending,
 * `update()` lays the food, price and requester members over the record. Members without a field
 * start from the fixed values in `leftAlone`, not from what the server has stored.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { StoredBloodRequest } from '../../api/blood-requests';
import { dayLater } from '../rules/dates';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { ChoiceField } from '../shared/fields/choice-field';
import { radii } from '../shared/fields/radii';
import { LoadNote } from '../shared/lists/load-note';
import { RecordLoad } from '../shared/lists/record-load';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { BloodFields, BloodPrice, priceOffered } from '../shared/post-form/blood-fields';
import { BloodText } from '../shared/post-form/blood-text';
import { FoodFields, servedFood } from '../shared/post-form/food-fields';
import { QuestionFields } from '../shared/post-form/question-fields';
import { Requester, requesterIdentity } from '../shared/post-form/requester';
import type { Outcome } from '../shared/sending/errand';
import { FormSender } from '../shared/sending/form-sender';
import { updateWords } from './update-words';

/** The members of a change that have no field in the form. */
const leftAlone = {
  bldcusid: '',
  bldprsnnm: '',
  bldprsnml: '',
  ctg: '',
  vntname: '',
  vntcusphn: '',
  reqdt: '',
  payment_id: '',
  pydt: '',
  pdvnt: '0',
  autoapprv: '0',
  erlybrdffr: '0',
  ffrtyp: '',
  erlybrdst: '',
  erlybrddt: '',
  dscnttyp: '',
  dscntprcntg: '',
  dscntprz: '',
  totalvalue: '',
} as const;

/** The form in which a user changes a blood request. The blood group and the days can't be changed. */
@Component({
  selector: 'app-edit-blood-edit',
  template: `
    <app-header title="Edit Details" />
    <ion-content class="paper">
      @if (stored.record) {
        <app-blood-fields [fixed]="true" [need]="bldpstrData">
          <app-choice-field label="Search Radius" [choices]="radii" [(value)]="bldpstrData.srchkms" />
        </app-blood-fields>
        <app-blood-text [(text)]="bldpstrData.reqcontent" />
        <app-food-fields [food]="bldpstrData" />
        <app-blood-price [need]="bldpstrData" (declined)="bldpstrData.bldperunt = ''" />
        <app-question-fields mayHaveAnswers [questions]="bldpstrData">
          Would you like to ask questions to the donor (Optional)
        </app-question-fields>
      }
      <app-load-note [load]="stored" />
    </ion-content>
    @if (stored.record) {
      <app-actions>
        <ion-button (click)="bldPstrUpd()">Update</ion-button>
      </app-actions>
    }
  `,
  host: { class: 'view' },
  providers: [Requester],
  imports: [
    Actions,
    BloodFields,
    BloodPrice,
    BloodText,
    ChoiceField,
    FoodFields,
    Header,
    IonButton,
    IonContent,
    LoadNote,
    QuestionFields,
  ],
})
export class BloodEdit {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly sender = new FormSender();
  private readonly requester = inject(Requester);

  private readonly bldid = inject(PageLifecycle).parameters.bldid ?? '';
  protected readonly stored = new RecordLoad(() => this.editbld());

  /**
   * Has no value until `editbld()` assigns it, hence the `!`. Whatever reads it must stay behind
   * the template's `stored.record` condition or run after the load.
   */
  protected bldpstrData!: ReturnType<typeof change>;

  protected readonly radii = radii;

  constructor() {
    // The three empty members follow the spread, so they win over members of the same name from
    // `requesterIdentity()`. `update()` later asks this same instance for its members, because the
    // component provides a `Requester` of its own.
    this.requester.wllntrbld({ ...requesterIdentity(), reqdt: '', bldcusmail: '', bldcusnm: '' });
    void this.stored.load();
  }

  protected bldPstrUpd(): void {
    // `post` is a function, so the record is put together when the sender calls it and carries
    // what the form holds at that moment.
    void this.sender.send(() => ({ post: () => this.update(), ...updateWords }));
  }

  private async update(): Promise<Outcome> {
    const { bldpstrData } = this;
    const requester = await this.requester.members();
    const bldreqsentdate = this.scrpt.newdate();
    // The order decides what is sent: a later spread replaces members of the same name. The form's
    // values come first, then what is derived from them, and `bldid` and the dates last. Both
    // dates come from one reading of `newdate()`, so they can't disagree.
    const change = {
      ...bldpstrData,
      ...servedFood(bldpstrData),
      ...priceOffered(bldpstrData),
      ...requester,
      bldid: this.bldid,
      bldreqsentdate,
      pclreqenddate: dayLater(bldreqsentdate),
    };
    return this.authService.bldpostData(change, 'bldPstrUpd');
  }

  private async editbld(): Promise<StoredBloodRequest> {
    const question = { bldid: this.bldid, ...requesterIdentity() };
    const { bldData } = await this.authService.bldpostData(question, 'bldfulldetails');
    // Failing here keeps `change()` from reading members of a missing record.
    if (!bldData) throw new Error('The server has no such request');
    this.bldpstrData = change(bldData);
    // The loaded values must be in place first, because the function given to `keep()` reads the
    // field. Whatever `keep()` hands back becomes the record that the form edits.
    this.bldpstrData = this.sender.keep(() => this.bldpstrData);
    return bldData;
  }
}

/** The record of a change, filled in with the stored request. */
function change(stored: StoredBloodRequest) {
  const { bldgrup, wllpay } = stored;
  const { ntapplcbl, brkfst, lnch, dnnr, cffsncks } = stored;
  const { qust1, qust2, qust3, qust4, qust5 } = stored;
  // `elbldgrup` turns a comma-separated text into a list and falls back to the request's own
  // group: 'A+, B+,' becomes ['A+', 'B+'], and if both are empty the list is empty. `srchkms` uses
  // `||`, so 0 or an empty text becomes '10', while `nounts` uses `??` and keeps a 0 as '0'.
  return {
    ...leftAlone,
    bldpnm: stored.bldpnm ?? '',
    bldgrup,
    elbldgrup: (stored.elbldgrup || bldgrup || '').split(/, */).filter(Boolean),
    nounts: String(stored.nounts ?? ''),
    srchkms: String(stored.srchkms || '10'),
    reqcontent: stored.reqcontent ?? '',
    ...{ ntapplcbl, brkfst, lnch, dnnr, cffsncks },
    wllpay,
    bldperunt: String(stored.bldperunt ?? ''),
    ...{ qust1, qust2, qust3, qust4, qust5 },
  };
}
