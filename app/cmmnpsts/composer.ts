import { Component, inject, input, output } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { passes } from '../rules/checks';
import { ScriptProvider } from '../services/script.provider';
import { Actions } from '../shared/page/actions';
import { type Sms, type SmsGroup, smsGroups } from './sms';

/** Takes a text message and the groups of participants who get it. */
@Component({
  selector: 'app-composer',
  template: `
    <ion-content class="paper">
      <div class="field" field="groups">
        <span class="label">Category</span>
        <ion-select
          aria-label="Category"
          fill="outline"
          [multiple]="true"
          [interfaceOptions]="{ header: 'Category' }"
          [value]="sms().ctg"
          (ionChange)="onSelectChange($event.detail.value)"
        >
          @for (group of groups; track group) {
            <ion-select-option [value]="group">{{ group }}</ion-select-option>
          }
        </ion-select>
        <p class="note">“Approved” leaves out whoever has paid. Only “All” reaches every guest.</p>
      </div>
      <div class="field" field="text">
        <ion-textarea
          aria-label="Message"
          fill="outline"
          placeholder="Type here"
          autocapitalize="sentences"
          [rows]="6"
          [autoGrow]="true"
          [maxlength]="500"
          [counter]="true"
          [value]="sms().text"
          (ionInput)="sms().text = $event.detail.value ?? ''"
        />
      </div>
    </ion-content>
    <app-actions>
      <ion-button (click)="sendsms()">Send SMS</ion-button>
    </app-actions>
  `,
  host: { class: 'view' },
  imports: [Actions, IonButton, IonContent, IonSelect, IonSelectOption, IonTextarea],
})
export class Composer {
  private readonly scrpt = inject(ScriptProvider);

  /**
   * The draft of the message. The page that opens this window keeps it, so that an unsent text is there again next
   * time.
   */
  readonly sms = input.required<Sms>();
  readonly closed = output<Sms>();

  protected readonly groups = smsGroups;

  /** "All" includes every other group, so it replaces them. */
  protected onSelectChange(chosen: SmsGroup[]): void {
    this.sms().ctg = chosen.includes('All') ? ['All'] : chosen;
  }

  protected sendsms(): void {
    const complete = passes(this.scrpt, () => [
      [!!this.sms().ctg.length, 'Please select ctg', 'groups'],
      [!!this.sms().text.trim(), 'Please check text field', 'text'],
    ]);
    if (complete) this.closed.emit(this.sms());
  }
}
