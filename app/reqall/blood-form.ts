import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import type { NewBloodRequest } from '../../api/blood-requests';
import { passes } from '../rules/checks';
import { same } from '../rules/codes';
import { hasOnlyDigits } from '../rules/typed';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { ChoiceField } from '../shared/fields/choice-field';
import { radii } from '../shared/fields/radii';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
import { BloodFields, BloodPrice, priceOffered } from '../shared/post-form/blood-fields';
import { BloodText } from '../shared/post-form/blood-text';
import { foodCheck } from '../shared/post-form/checks';
import { DateSlots, type DateWords } from '../shared/post-form/date-slots';
import { FoodFields, servedFood } from '../shared/post-form/food-fields';
import { QuestionFields } from '../shared/post-form/question-fields';
import { Requester } from '../shared/post-form/requester';
import { type DateSlot, dateRows, fiveSlots, slotChecks } from '../shared/post-form/slots';
import { type Venue, VenuePin, venueMembers } from '../shared/post-form/venue-pin';
import { type Form, FormSender } from '../shared/sending/form-sender';
import { newBloodRequest } from './new-blood-request';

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
  providers: [Requester],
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
  private readonly sender = new FormSender();
  private readonly requester = inject(Requester);

  protected readonly bldpstrData = newBloodRequest();
  protected slots: readonly DateSlot[] = fiveSlots();
  protected venue?: Venue;

  protected readonly radii = radii;
  protected readonly dateWords: DateWords = {
    heading: 'Select Blood Needed Date(s) [max 5 dates]',
    optional: 'Select Blood Needed Date(s) [Optional]',
    dates: ['Blood Required On (Date)', 'Blood Required On (Date)(Optional)', another, another, another],
  };

  constructor() {
    const kept = this.sender.keep(() => {
      const { bldpstrData, slots, venue } = this;
      return { bldpstrData, slots, venue };
    });
    Object.assign(this, kept);
    this.requester.wllntrbld(this.bldpstrData);
  }

  protected blddate(): void {
    void this.sender.send(() => this.isReady() && this.form());
  }

  private isReady(): boolean {
    const { bldpstrData: need } = this;
    return passes(this.scrpt, () => [
      [this.networkonline.isOnline(), 'Please Check your Internet connection'],
      [!!need.bldgrup, 'Please Select Blood Group Required!!', 'bldgrup'],
      [!!need.bldpnm.trim(), 'Please Enter your Patient Name/Id', 'bldpnm'],
      [hasOnlyDigits(need.nounts) && Number(need.nounts) > 0, 'Please Enter Total No. of Units', 'nounts'],
      ...slotChecks(this.slots, '', this.scrpt.newdate()),
      [!!this.venue, 'Please locate your Address in Map!!', 'venue'],
      foodCheck(need),
      [
        !same(need.wllpay, 1) || (hasOnlyDigits(need.bldperunt) && Number(need.bldperunt) > 0),
        'Please Check Price Per Unit',
        'bldperunt',
      ],
    ]);
  }

  private form(): Form {
    const request = this.request();
    const message =
      request.rows.length > 1 ? 'Blood Request Created Successfully' : 'Your request has been sent';
    return {
      post: async () =>
        this.authService.bldpostData({ ...request, ...(await this.requester.members()) }, 'bldpstr'),
      thanks: { header: 'Success', message },
      failure: { header: 'Request Failed', message: 'Oh no! Your request is failed' },
      list: { name: 'Created Blood Requests', page: '/evntstts' },
    };
  }

  private request(): NewBloodRequest {
    const { venue, bldpstrData } = this;
    const parts = venueMembers(venue?.parts, 'bld');
    return {
      ...bldpstrData,
      ...servedFood(bldpstrData),
      ...priceOffered(bldpstrData),
      ...parts,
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
      reqdt: this.scrpt.newdate(),
      mgsphn: '',
      rows: dateRows(this.slots, 'blddt'),
    };
  }
}
