/*
 * Hosts the steps of signing in and registering, and owns the state they share. The services are
 * provided on the component, so the forms inside it get the same records and the same
 * registration, and another opening of the page starts with its own. The lookup of the user starts
 * when the page is set up.
 */
import { Component, type OnInit, inject } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonContent } from '@ionic/angular/ion-content';
import { Screen } from '../phone/screen';
import { Actions } from '../shared/page/actions';
import { Header } from '../shared/page/header';
import { Leaving } from '../shared/page/leaving';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { RedirectHome } from '../shared/page/redirect-home';
import { KeptForm } from '../shared/sending/kept-form';
import { BloodRegistration } from './blood-registration';
import { CodeStep } from './code-step';
import { CustomerForm } from './customer-form';
import { EventRegistration } from './event-registration';
import { Lookup } from './lookup';
import { NewOfficer } from './new-officer';
import { NewStudent } from './new-student';
import { OfficerForm } from './officer-form';
import { OtpverifyRecords } from './otpverify.records';
import { Pins } from './pins';
import { Registration } from './registration';
import { StudentForm } from './student-form';
import { Submit } from './submit';

@Component({
  selector: 'app-otpverify',
  templateUrl: './otpverify.page.html',
  imports: [
    Actions,
    BloodRegistration,
    CodeStep,
    CustomerForm,
    RedirectHome,
    EventRegistration,
    Header,
    IonButton,
    IonContent,
    OfficerForm,
    StudentForm,
  ],
  providers: [
    KeptForm,
    Leaving,
    Lookup,
    NewOfficer,
    NewStudent,
    OtpverifyRecords,
    Pins,
    Registration,
    Submit,
    PageLifecycle,
  ],
})
export class OtpverifyPage implements OnInit {
  protected readonly records = inject(OtpverifyRecords);
  protected readonly registration = inject(Registration);
  protected readonly submit = inject(Submit);
  private readonly lookup = inject(Lookup);
  private readonly screen = inject(Screen);

  constructor() {
    // The condition is handed over as a function, so it is worked out when it is called and not
    // now. An `otpvrfy` of 0 or undefined gives false.
    inject(Leaving).askIf(() => !!this.registration.otpvrfy);
  }

  ngOnInit(): void {
    this.lookup.ctgryDntfr();
  }

  /**
   * Ionic calls this each time the page has come into view, also on a return to it, while
   * `ngOnInit` runs once. So the colour is set again after another page has changed it.
   */
  ionViewDidEnter(): void {
    this.screen.setStatusBar('#ffffff');
  }
}
