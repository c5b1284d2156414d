import { Component, type OnInit, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { Screen } from '../phone/screen';
import { Actions } from '../shared/page/actions';
import { Elsewhere } from '../shared/page/elsewhere';
import { Header } from '../shared/page/header';
import { Leaving } from '../shared/page/leaving';
import { Visit } from '../shared/page/visit';
import { Account } from './account';
import { BloodForm } from './blood-form';
import { CodeStep } from './code-step';
import { CustomerForm } from './customer-form';
import { EventForm } from './event-form';
import { Lookup } from './lookup';
import { NewOfficer } from './new-officer';
import { NewStudent } from './new-student';
import { OfficerForm } from './officer-form';
import { OneTimeCode } from './one-time-code';
import { OtpverifyRecords } from './otpverify.records';
import { Pins } from './pins';
import { StudentForm } from './student-form';
import { Submit } from './submit';

@Component({
  selector: 'app-otpverify',
  templateUrl: './otpverify.page.html',
  imports: [
    Actions,
    BloodForm,
    CodeStep,
    CustomerForm,
    Elsewhere,
    EventForm,
    Header,
    IonButton,
    IonContent,
    OfficerForm,
    StudentForm,
  ],
  providers: [
    Account,
    Leaving,
    Lookup,
    NewOfficer,
    NewStudent,
    OneTimeCode,
    OtpverifyRecords,
    Pins,
    Submit,
    Visit,
  ],
})
export class OtpverifyPage implements OnInit {
  protected readonly records = inject(OtpverifyRecords);
  protected readonly submit = inject(Submit);
  private readonly lookup = inject(Lookup);
  private readonly screen = inject(Screen);

  constructor() {
    inject(Leaving).askIf(() => !!this.records.otpvrfy);
  }

  ngOnInit(): void {
    this.lookup.ctgryDntfr();
  }

  ionViewDidEnter(): void {
    this.screen.setStatusBar('#ffffff');
  }
}
