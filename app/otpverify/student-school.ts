/*
 * Asks for the results of the 12th and the 10th class and ends the registration. Submit checks the
 * entries, posts them and then finishes; Skip calls the same `finish` at once. The fields are
 * bound to the `school` object of `NewStudent`, so nothing has to be copied back before
 * `schoolRecord` builds what is sent.
 */
import { Component, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { passes } from '../rules/checks';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { PercentField } from '../shared/college/percent-field';
import { DateField } from '../shared/fields/date-field';
import { Actions } from '../shared/page/actions';
import { saveAgain } from '../shared/sending/errand';
import { Sender } from '../shared/sending/sender';
import { NewStudent } from './new-student';
import { schoolChecks } from './student-checks';
import { noSchool } from './student-records';

/** The last slide: what the student reached at school. */
@Component({
  selector: 'app-student-school',
  template: `
    <ion-content class="paper">
      <ion-button class="skip" fill="clear" (click)="skiplogin()">Skip &gt;&gt;</ion-button>
      <div class="card">
        <h2>Enter Your 12th &amp; 10th Details</h2>
        <app-percent-field
          field="xllprcnt"
          label="12th Percentage Details"
          [(percent)]="school.xllpercent"
          [(decimal)]="school.xlldecimal"
        />
        <app-date-field
          field="xllyrpsng"
          label="Year of Passing"
          precision="year"
          [(day)]="school.xllyrpsng"
        />
        <app-percent-field
          field="xprcnt"
          label="10th Percentage Details"
          [(percent)]="school.percent"
          [(decimal)]="school.decimal"
        />
        <app-date-field field="xyrpsng" label="Year of Passing" precision="year" [(day)]="school.xyrpsng" />
      </div>
    </ion-content>

    <app-actions>
      <ion-button fill="outline" (click)="clryrpsng()">Clear</ion-button>
      <ion-button (click)="tensubmit()">Submit</ion-button>
    </app-actions>
  `,
  styleUrl: './student-slide.css',
  imports: [Actions, DateField, IonButton, IonContent, PercentField],
})
export class StudentSchool {
  private readonly authSevice = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly student = inject(NewStudent);
  /**
   * Belongs to this slide alone, unlike the sender of `Submit` that the slide for a degree uses.
   */
  private readonly sender = new Sender();

  protected readonly school = this.student.school;

  protected clryrpsng(): void {
    // Overwrites the members in place, because the fields are bound to this object and
    // `NewStudent` holds the same one. A new object would cut that link. The members are plain
    // texts, so `noSchool` itself is not changed by later typing.
    Object.assign(this.school, noSchool);
  }

  protected skiplogin(): void {
    // Whatever has been typed is neither checked nor posted on this way.
    void this.student.finish();
  }

  protected tensubmit(): void {
    void this.sender.send(() => {
      // The checks are built inside the callback, from the entries as they are at that moment. The
      // result false gives the sender no task, so the student stays on the slide.
      if (!passes(this.scrpt, () => [...schoolChecks(this.school), this.networkonline.onlineCheck]))
        return false;
      // Built once, after the checks and outside `post`, so a repeated post uses the same record,
      // and `long` can depend on whether it carries an image.
      const record = this.student.schoolRecord();
      return {
        post: () => this.authSevice.mgspostData(record, 'tensubmit'),
        loader: 'Loading ...',
        long: !!record.idcardimg,
        unknown: saveAgain,
        // The content of the reply is not used. A successful post ends the registration just as
        // Skip does.
        done: () => this.student.finish(),
      };
    });
  }
}
