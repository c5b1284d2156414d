/*
 * Registers an event participant through question lists, with two pick fields for the
 * qualification and the special need. The answers go into the shared records, and the rows of both
 * pick fields come from the server. Adding an entry is left to `AskAddition`, which works on the
 * pick field itself, so this class only notes the new name.
 */
import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { accessibility, school } from 'ionicons/icons';
import { AskAddition } from '../cmmnpsts/ask-addition';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { FormFields } from '../shared/fields/form-fields';
import { PickField } from '../shared/fields/pick-field';
import { PickList } from '../shared/lists/pick-list';
import { CodeAgain } from './code-again';
import { eventUserFields, eventUserLinks } from './customer-fields';
import { OtpverifyRecords } from './otpverify.records';
import { Registration } from './registration';

/** Registers a participant of events. */
@Component({
  selector: 'app-event-registration',
  templateUrl: './event-registration.html',
  imports: [CodeAgain, FormFields, IonIcon, PickField],
})
export class EventRegistration {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly additions = inject(AskAddition);
  protected readonly records = inject(OtpverifyRecords);
  protected readonly registration = inject(Registration);

  protected readonly record = this.records.otpverifyData;
  protected readonly person = eventUserFields;
  protected readonly links = eventUserLinks;

  /**
   * Sent with both list requests. The name and the e-mail address stay empty, as only the phone
   * number is known by then.
   */
  private readonly question = { code: '', cusphone: this.records.phn, cusname: '', cusemail: '' };
  protected readonly qualifications = new PickList(
    async () => (await this.authSevice.mgspostData(this.question, 'qulfctndtl')).qulfctnData,
  );
  protected readonly needs = new PickList(
    async () => (await this.authSevice.vntpostData(this.question, 'dsbltsdtl')).dsbltsData,
  );

  /**
   * The lists load side by side, and the form doesn't wait for them.
   */
  constructor() {
    addIcons({ accessibility, school });
    void this.qualifications.load();
    void this.needs.load();
  }

  /**
   * Records the addition only if a name came back, so giving up leaves an earlier addition in
   * place.
   */
  protected async addqulfctn(field: PickField<'dgr'>): Promise<void> {
    const dgr = await this.additions.addName('10', field);
    if (dgr) this.records.qulfctnDataadd = { dgr };
  }

  /**
   * The type of the field ties it to the `dsblts` key, so a field for qualifications can't be
   * passed by mistake.
   */
  protected async adddsblts(field: PickField<'dsblts'>): Promise<void> {
    const dsblts = await this.additions.addName('9', field);
    if (dsblts) this.records.dffrntlyablddata = { dsblts };
  }
}
