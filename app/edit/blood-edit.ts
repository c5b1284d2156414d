import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { StoredBloodRequest } from '../../api/blood-requests';
import { dayLater } from '../rules/dates';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedIdentity } from '../services/sign-in';
import { ChoiceField } from '../shared/fields/choice-field';
import { radii } from '../shared/fields/radii';
import { LoadNote } from '../shared/lists/load-note';
import { RecordLoad } from '../shared/lists/record-load';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
import { Visit } from '../shared/page/visit';
import { BloodFields, BloodPrice, noNeed, tidyNeed } from '../shared/post-form/blood-fields';
import { BloodText } from '../shared/post-form/blood-text';
import { hasArrived } from '../shared/post-form/changes';
import { FoodFields, noFood, servedFood } from '../shared/post-form/food-fields';
import { QuestionFields, noQuestions } from '../shared/post-form/question-fields';
import { Requester } from '../shared/post-form/requester';
import { unused } from '../shared/post-form/unused';
import { SendUpdate } from './send-update';

const leftAlone = unused(
  [
    'ctg',
    'vntname',
    'vntcusphn',
    'reqdt',
    'payment_id',
    'pydt',
    'ffrtyp',
    'erlybrdst',
    'erlybrddt',
    'dscnttyp',
    'dscntprcntg',
    'dscntprz',
    'totalvalue',
  ],
  ['pdvnt', 'autoapprv', 'erlybrdffr'],
);

/** Changes a blood request. Its group and its days stay. */
@Component({
  selector: 'app-edit-blood-edit',
  template: `
    <app-header title="Edit Details" />
    <ion-content class="paper">
      @if (stored.record) {
        <app-blood-fields [fixed]="true" [need]="need">
          <app-choice-field label="Search Radius" [choices]="radii" [(value)]="srchkms" />
        </app-blood-fields>
        <app-blood-text [(text)]="reqcontent" />
        <app-food-fields [food]="food" />
        <app-blood-price [need]="need" />
        <app-question-fields [questions]="questions">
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
  providers: [Requester, SendUpdate],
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
  private readonly sender = inject(SendUpdate);
  private readonly requester = inject(Requester);

  private readonly bldid = inject(Visit).parameters.bldid ?? '';
  protected readonly stored = new RecordLoad(() => this.editbld());

  protected need = noNeed();
  protected srchkms = '10';
  protected reqcontent = '';
  protected food = noFood();
  protected questions = noQuestions();

  protected readonly radii = radii;

  constructor() {
    void this.stored.load();
  }

  protected bldPstrUpd(): void {
    const told = this.told();
    void this.sender.send(
      async () => {
        const request = { ...this.bldpstrData(), ...told, ...(await this.requester.members()) };
        return this.authService.bldpostData(request, 'bldPstrUpd');
      },
      async () => hasArrived(await this.ask(), told),
    );
  }

  private async ask(): Promise<StoredBloodRequest> {
    const { id: bldcusid, phone: bldcusphn } = storedIdentity('bloodUser');
    const question = { bldid: this.bldid, bldcusphn, bldcusid };
    const { bldData } = await this.authService.bldpostData(question, 'bldfulldetails');
    if (!bldData) throw new Error('The server has no such request');
    return bldData;
  }

  private async editbld(): Promise<StoredBloodRequest> {
    const stored = await this.ask();
    const { bldpnm, bldgrup, nounts, wllpay, bldperunt } = stored;
    this.need = {
      bldpnm: bldpnm ?? '',
      bldgrup,
      elbldgrup: (stored.elbldgrup || bldgrup || '').split(/, */).filter(Boolean),
      nounts: String(nounts ?? ''),
      wllpay,
      bldperunt: String(bldperunt ?? ''),
    };
    this.srchkms = String(stored.srchkms || this.srchkms);
    this.reqcontent = stored.reqcontent ?? '';
    const { ntapplcbl, brkfst, lnch, dnnr, cffsncks } = stored;
    this.food = { ntapplcbl, brkfst, lnch, dnnr, cffsncks };
    const { qust1, qust2, qust3, qust4, qust5 } = stored;
    this.questions = { qust1, qust2, qust3, qust4, qust5 };
    return stored;
  }

  private told() {
    return {
      ...tidyNeed(this.need),
      srchkms: this.srchkms,
      reqcontent: this.reqcontent,
      ...servedFood(this.food),
      ...this.questions,
    };
  }

  private bldpstrData() {
    const bldreqsentdate = this.scrpt.newdate();
    return { ...leftAlone, bldid: this.bldid, bldreqsentdate, pclreqenddate: dayLater(bldreqsentdate) };
  }
}
