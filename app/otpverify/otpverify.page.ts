import { Component, type OnInit, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Screen } from '../phone/screen';
import { Header } from '../shared/header';
import { PinnedPlace } from '../shared/pinned-place';
import { BloodForm } from './blood-form';
import { CodeStep } from './code-step';
import { CustomerForm } from './customer-form';
import { EventForm } from './event-form';
import { Lookup } from './lookup';
import { OneTimeCode } from './one-time-code';
import { OtpverifyRecords } from './otpverify.records';
import { Submit } from './submit';

@Component({
  selector: 'app-otpverify',
  templateUrl: './otpverify.page.html',
  imports: [BloodForm, CodeStep, CustomerForm, EventForm, Header, IonContent],
  providers: [Lookup, OneTimeCode, OtpverifyRecords, PinnedPlace, Submit],
})
export class OtpverifyPage implements OnInit {
  protected readonly records = inject(OtpverifyRecords);
  private readonly lookup = inject(Lookup);
  private readonly pinnedPlace = inject(PinnedPlace);
  private readonly screen = inject(Screen);

  ngOnInit(): void {
    this.lookup.ctgryDntfr();
  }

  ionViewWillEnter(): void {
    this.records.shown = true;
    this.pinnedPlace.take({
      Home: (place) => this.records.pin('Home', place),
      Work: (place) => this.records.pin('Work', place),
      Other: (place) => this.records.pin('Other', place),
    });
  }

  ionViewDidEnter(): void {
    this.screen.setStatusBar('#ffffff');
  }

  ionViewWillLeave(): void {
    this.records.shown = false;
  }
}
