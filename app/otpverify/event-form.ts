import { Component, inject } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { accessibility, school } from 'ionicons/icons';
import type { Degree } from '../../api/college';
import type { SpecialNeed } from '../../api/events';
import type { Add } from '../cmmnpsts/additions';
import { CmmnpstsPage } from '../cmmnpsts/cmmnpsts.page';
import { ScriptProvider } from '../services/script.provider';
import { ChoiceField } from '../shared/fields/choice-field';
import { DateField } from '../shared/fields/date-field';
import { genders, occupations, worksSomewhere } from '../shared/fields/person-choices';
import { mailAddress, personName, webLink } from '../rules/typed';
import { SearchSelect } from '../shared/fields/search-select';
import { TextField } from '../shared/fields/text-field';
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
  private readonly scrpt = inject(ScriptProvider);
  protected readonly records = inject(OtpverifyRecords);

  protected readonly record = this.records.otpverifyData;
  protected readonly rules = { personName, mailAddress, webLink };
  protected readonly texts = { nameTexts, mailTexts, linkTexts };
  protected readonly genders = genders;
  protected readonly occupations = occupations;
  protected readonly worksSomewhere = worksSomewhere;

  protected qulfctn: readonly Degree[] = [];
  protected dffrntlyabld: readonly SpecialNeed[] = [];

  constructor() {
    addIcons({ accessibility, school });
  }

  protected qulfctnfn(chosen: readonly Degree[]): void {
    this.qulfctn = chosen;
    this.record.qulfctn = chosen[0]?.dgr ?? '';
  }

  protected dsblts(chosen: readonly SpecialNeed[]): void {
    this.dffrntlyabld = chosen;
    this.record.dffrntlyabld = chosen[0]?.dsblts ?? '';
  }

  protected async addqulfctn(select: SearchSelect<Degree>): Promise<void> {
    const list = this.records.qulfctnData ?? [];
    const add = await this.scrpt.presentPopover<Add>(CmmnpstsPage, { flag: '10', chkdata: list });
    if (!add) return;
    const entry = { dgr: add.qulfctn };
    this.records.qulfctnData = [...list, entry];
    this.records.qulfctnDataadd = entry;
    this.qulfctnfn([entry]);
    select.close();
  }

  protected async adddsblts(select: SearchSelect<SpecialNeed>): Promise<void> {
    const list = this.records.dsbltsData ?? [];
    const add = await this.scrpt.presentPopover<Add>(CmmnpstsPage, { flag: '9', chkdata: list });
    if (!add) return;
    const entry = { dsblts: add.dsblts };
    this.records.dsbltsData = [...list, entry];
    this.records.dffrntlyablddata = entry;
    this.dsblts([entry]);
    select.close();
  }
}
