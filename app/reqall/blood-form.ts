import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { NewBloodRequest } from '../../api/blood-requests';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { appMembers } from '../rules/payment';
import { isNumber } from '../rules/typed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { ChoiceField } from '../shared/fields/choice-field';
import { radii } from '../shared/fields/radii';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
import { BloodFields, BloodPrice, noNeed, tidyNeed } from '../shared/post-form/blood-fields';
import { BloodText } from '../shared/post-form/blood-text';
import { foodCheck } from '../shared/post-form/checks';
import { DateSlots, type DateWords } from '../shared/post-form/date-slots';
import { FoodFields, noFood, servedFood } from '../shared/post-form/food-fields';
import { QuestionFields, noQuestions } from '../shared/post-form/question-fields';
import { Requester, type RequesterMembers } from '../shared/post-form/requester';
import { type DateSlot, dateRows, fiveSlots, slotChecks } from '../shared/post-form/slots';
import { unused } from '../shared/post-form/unused';
import { type Venue, VenuePin, venueMembers } from '../shared/post-form/venue-pin';
import { SendRequest } from '../shared/sending/send-request';

const leftAlone = unused(
  [
    'ctg',
    'vntname',
    'vntcusphn',
    'avatar',
    'avatar1',
    'avatar2',
    'vntdt',
    'startdt',
    'enddt',
    'addrdif',
    'stamt',
    'ffrtyp',
    'erlybrdst',
    'erlybrddt',
    'dscnttyp',
    'dscntprcntg',
    'dscntprz',
    'totalvalue',
    'payment_id',
    'vntphtlnk',
    'vntphtlnk1',
    'vntvdlnk',
    'vntvdlnk1',
    'vntwbstlnk',
    'vntwbstlnk1',
    'elgblagestrt',
    'elgblagend',
    'elgblgndr',
    'elgblccptn',
    'elgblspclnds',
    'prrgs',
    'prrdt',
    ...appMembers,
    'pydt',
    'mgsphn',
  ],
  ['pdvnt', 'autoapprv', 'erlybrdffr', 'pymntmdnw', 'pymntmdnwaap', 'pymntmdvnt', 'pymntmd'],
);

const another = 'Blood Required On (Date) (Optional)';

/** Asks donors nearby for blood. */
@Component({
  selector: 'app-reqall-blood-form',
  templateUrl: './blood-form.html',
  styles: `
    .radius {
      display: block;
      margin-top: 16px;
    }
  `,
  host: { class: 'view' },
  providers: [Requester, SendRequest],
  imports: [
    Actions,
    BloodFields,
    BloodPrice,
    BloodText,
    ChoiceField,
    DateSlots,
    FoodFields,
    Header,
    IonButton,
    IonContent,
    QuestionFields,
    VenuePin,
  ],
})
export class BloodForm {
  private readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly sender = inject(SendRequest);
  private readonly requester = inject(Requester);

  protected readonly need = noNeed();
  protected slots: readonly DateSlot[] = fiveSlots();
  protected venue?: Venue;
  protected srchkms = '10';
  protected reqcontent = '';
  protected readonly food = noFood();
  protected readonly questions = noQuestions();

  protected readonly radii = radii;
  protected readonly dateWords: DateWords = {
    heading: 'Select Blood Needed Date(s) [max 5 dates]',
    optional: 'Select Blood Needed Date(s) [Optional]',
    dates: ['Blood Required On (Date)', 'Blood Required On (Date)(Optional)', another, another, another],
  };

  protected blddate(): void {
    const { need } = this;
    const ready = passes(this.scrpt, () => [
      [this.networkonline.isOnline(), 'Please Check your Internet connection'],
      [!!need.bldgrup, 'Please Select Blood Group Required!!', 'bldgrup'],
      [!!need.bldpnm.trim(), 'Please Enter your Patient Name/Id', 'bldpnm'],
      [isNumber(need.nounts) && Number(need.nounts) > 0, 'Please Enter Total No. of Units', 'nounts'],
      ...slotChecks(this.slots, '', this.scrpt.newdate()),
      [!!this.venue, 'Please locate your Address in Map!!', 'venue'],
      foodCheck(this.food),
      [
        !same(need.wllpay, 1) || (isNumber(need.bldperunt) && Number(need.bldperunt) > 0),
        'Please Check Price Per Unit',
        'bldperunt',
      ],
    ]);
    if (!ready) return;
    const request = this.bldpstrData();
    void this.sender.send(
      'Loading...',
      request,
      async () =>
        this.authService.bldpostData({ ...request, ...(await this.requester.members()) }, 'bldpstr'),
      () => ({ header: 'Request Failed', message: 'Oh no! Your request is failed' }),
      {
        header: 'Success',
        message:
          request.rows.length > 1 ? 'Blood Request Created Successfully' : 'Your request has been sent',
      },
    );
  }

  private bldpstrData(): Omit<NewBloodRequest, keyof RequesterMembers> {
    const { venue, srchkms, reqcontent } = this;
    const parts = venueMembers(venue?.parts, 'bld');
    return {
      ...leftAlone,
      ...tidyNeed(this.need),
      srchkms,
      reqcontent,
      bldmplctn: [
        parts.bldsbthrghfr,
        parts.bldthrghfr,
        parts.bldsbLclty,
        parts.bldsbAdmnstrtvr,
        parts.bldlclty,
        parts.bldadmnstrtvr,
        parts.bldpstlCd,
        parts.bldctryNm,
      ].join(', '),
      bldlt: venue?.place.lat ?? '',
      bldlng: venue?.place.lng ?? '',
      ...parts,
      ...servedFood(this.food),
      ...this.questions,
      reqdt: this.scrpt.newdate(),
      rows: dateRows(this.slots, 'blddt'),
    };
  }
}
