/*
 * Collects the details of an event participant, with qualifications and special needs chosen from
 * lists that the server sends. Both lists start loading when the form is created. A choice is kept
 * twice: as rows for the select field, and as plain text in the shared record. A participant who
 * misses an entry can add one, which then joins the list and is chosen at once.
 */
import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { accessibility, school } from 'ionicons/icons';
import type { Degree } from '../../api/college';
import type { SpecialNeed } from '../../api/events';
import { AskAddition } from '../cmmnpsts/ask-addition';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ChoiceField } from '../shared/fields/choice-field';
import { DateField } from '../shared/fields/date-field';
import { genders, occupations, worksSomewhere } from '../shared/fields/person-choices';
import { mailAddress, personName, webLink } from '../rules/typed';
import { SearchSelect } from '../shared/fields/search-select';
import { TextField } from '../shared/fields/text-field';
import { PickList } from '../shared/lists/pick-list';
import { CodeAgain } from './code-again';
import { linkTexts, mailTexts, nameTexts } from './field-texts';
import { OtpverifyRecords } from './otpverify.records';

/** Registers a participant of events. */
@Component({
  selector: 'app-event-form',
  templateUrl: './event-form.html',
  styleUrl: './rows.css',
  imports: [ChoiceField, CodeAgain, DateField, IonIcon, SearchSelect, TextField],
})
export class EventForm {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly additions = inject(AskAddition);
  protected readonly records = inject(OtpverifyRecords);

  /**
   * The shared object itself, not a copy, so what is typed here is at once in the records.
   */
  protected readonly record = this.records.otpverifyData;
  protected readonly rules = { personName, mailAddress, webLink };
  protected readonly texts = { nameTexts, mailTexts, linkTexts };
  protected readonly genders = genders;
  protected readonly occupations = occupations;
  protected readonly worksSomewhere = worksSomewhere;

  /**
   * Needs `records` from above, and takes the phone number as it is when the form is created.
   */
  private readonly question = { code: '', cusphone: this.records.phn, cusname: '', cusemail: '' };
  protected readonly qualifications = new PickList(
    async () => (await this.authSevice.mgspostData(this.question, 'qulfctndtl')).qulfctnData,
  );
  protected readonly needs = new PickList(
    async () => (await this.authSevice.vntpostData(this.question, 'dsbltsdtl')).dsbltsData,
  );

  protected qulfctn: readonly Degree[] = [];
  protected dffrntlyabld: readonly SpecialNeed[] = [];

  /**
   * Neither load is awaited, so the form shows before the lists are there.
   */
  constructor() {
    addIcons({ accessibility, school });
    void this.qualifications.load();
    void this.needs.load();
  }

  /**
   * Keeps the rows and the record in step. Only the first row counts for the record, and an empty
   * choice clears it to ''.
   */
  protected qulfctnfn(chosen: readonly Degree[]): void {
    this.qulfctn = chosen;
    this.record.qulfctn = chosen[0]?.dgr ?? '';
  }

  protected dsblts(chosen: readonly SpecialNeed[]): void {
    this.dffrntlyabld = chosen;
    this.record.dffrntlyabld = chosen[0]?.dsblts ?? '';
  }

  /**
   * The present rows go along with the question. Without a name, nothing changes and the field
   * stays open. Otherwise the new entry joins the list before it is chosen, and the field closes
   * last.
   */
  protected async addqulfctn(field: { close(): void }): Promise<void> {
    const dgr = await this.additions.ask('10', this.qualifications.rows);
    if (!dgr) return;
    this.records.qulfctnDataadd = { dgr };
    this.qualifications.add({ dgr });
    this.qulfctnfn([{ dgr }]);
    field.close();
  }

  /**
   * Works like `addqulfctn`, but for the special needs, and leaves the addition in a record of its
   * own.
   */
  protected async adddsblts(field: { close(): void }): Promise<void> {
    const dsblts = await this.additions.ask('9', this.needs.rows);
    if (!dsblts) return;
    this.records.dffrntlyablddata = { dsblts };
    this.needs.add({ dsblts });
    this.dsblts([{ dsblts }]);
    field.close();
  }
}
