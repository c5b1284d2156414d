import { Component, effect, inject, untracked } from '@angular/core';
import { AlertController } from '@ionic/angular/alert-controller';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { shareSocialOutline } from 'ionicons/icons';
import type { BloodApplication, BloodProfile, BloodRequestRecord } from '../../api/blood';
import { Outside } from '../phone/outside';
import { AuthServiceProvider } from '../services/auth-service.provider';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { ScriptProvider } from '../services/script.provider';
import { storedUser } from '../services/sign-in';
import { settings } from '../settings';
import { type Check, firstFailure } from '../shared/checks';
import { same } from '../shared/codes';
import { ageOn } from '../shared/dates';
import { endsAfter, foodLines, questionsOf } from '../shared/event-terms';
import { Fact } from '../shared/fact';
import { Header } from '../shared/header';
import { QuestionsForm, allAnswered, noAnswers } from '../shared/questions-form';
import { SharePost, shareLink } from '../shared/share-post';
import { missingDetails } from './missing-details';
import { Opening } from './opening';

/** Somebody needs blood; the user may offer to donate. */
@Component({
  selector: 'app-blood-post',
  templateUrl: './blood-post.html',
  styleUrls: ['./requ.css', './post.css'],
  imports: [Fact, Header, IonButton, IonButtons, IonContent, IonIcon, QuestionsForm],
})
export class BloodPost {
  protected readonly scrpt = inject(ScriptProvider);
  private readonly authService = inject(AuthServiceProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly alerts = inject(AlertController);
  private readonly outside = inject(Outside);
  private readonly sharing = inject(SharePost);
  private readonly parameters = inject(Opening).parameters;

  protected readonly user = storedUser('blduserData');
  protected readonly answers = noAnswers();

  protected bldplydata1?: BloodRequestRecord;
  protected applied = false;
  protected currentTime = this.scrpt.newdate();

  private load = 0;

  constructor() {
    addIcons({ shareSocialOutline });
    const { entries } = inject(Opening);
    effect(() => {
      if (entries()) untracked(() => void this.bldreceived());
    });
  }

  protected get ownRequest(): boolean {
    const { user, bldplydata1: request } = this;
    return !!user && !!request && [request.bldcusphn, request.bldcrpphn].includes(user.cusphone);
  }

  protected get canApply(): boolean {
    const request = this.bldplydata1!;
    return (
      !this.applied && same(request.usractive, 1) && endsAfter(request.blddt, request.enddt, this.currentTime)
    );
  }

  protected get pays(): boolean {
    return !!this.bldplydata1?.bldperunt && same(this.bldplydata1.wllpay, 1);
  }

  protected get food(): string[] {
    return foodLines(this.bldplydata1!);
  }

  protected get hasQuestions(): boolean {
    return !!questionsOf(this.bldplydata1!).length;
  }

  protected get created(): string {
    const date = new Date(this.bldplydata1!.reqdt ?? '');
    return isNaN(date.getTime()) ? '' : `${this.scrpt.formatDate(date)} @ ${date.toTimeString().slice(0, 5)}`;
  }

  protected showPlace({ bldlt, bldlng }: BloodRequestRecord): void {
    this.outside.open(`${settings.mapPlace}${bldlt},${bldlng}`);
  }

  protected async pplycusbld(request: BloodRequestRecord): Promise<void> {
    const inAMinute = new Date(this.scrpt.newdate().getTime() + 60_000);
    if (
      !this.passes([
        [this.networkonline.isOnline(), 'Please Check Your Internet Connection'],
        [endsAfter(request.blddt, request.enddt, inAMinute), 'Request time has Elapsed'],
      ])
    ) {
      return;
    }
    const profile = await this.profile();
    if (!profile) return;
    const missing = missingDetails([
      ['Name', profile.cusname],
      ['Date of Birth', profile.cusdbh],
    ]);
    if (missing) {
      void this.alerts.create({ ...missing, buttons: ['Ok'] }).then((alert) => alert.present());
      this.scrpt.presentToast('Please Fill Your Details in Profile Page First!!');
      return;
    }
    const dob = ageOn(this.scrpt.newdate(), profile.cusdbh);
    if (
      !this.passes([
        [canDonate(request.elbldgrup, profile.bldgrup, dob), donorRule(request.elbldgrup)],
        [allAnswered(request, this.answers), 'Please Fill all the Answer for the Organization questions'],
      ])
    ) {
      return;
    }
    await this.send({
      ...this.blddate(),
      reqdt: this.scrpt.newdate(),
      bldcusmail: profile.cusemail,
      bldcusnm: profile.cusname,
      nounts: request.nounts,
      dob,
      bldgrup: request.bldgrup,
      startdt: request.startdt,
      enddt: request.enddt,
      cusorgid: request.bldcusid,
      cusorgphn: request.bldcusphn,
      text: `${profile.cusname} Applied  for this Blood Request.`,
    });
  }

  protected share_post(): void {
    const request = this.bldplydata1;
    if (!request) return;
    void this.sharing.share(
      `Wanted ${request.bldgrup} Blood Group near your Location on ${this.scrpt.formatDate(request.blddt)} ` +
        `Timing ${request.startdt} to ${request.enddt} For more details please login to KeluApp\n` +
        shareLink('bld_post', { bldpstid: this.parameters['bldid'] ?? '' }),
    );
  }

  private async profile(): Promise<BloodProfile | undefined> {
    const { bldcusid, cusphone } = this.user!;
    await this.scrpt.showLoader('Loading...');
    let profile: BloodProfile | undefined;
    try {
      profile = (await this.authService.bldpostData({ bldcusid, cusphone }, 'bldmlnmdtls')).cusData1;
    } catch {
      console.warn('The profile could not be loaded');
    }
    this.scrpt.loadingdismiss();
    return profile;
  }

  private async bldreceived(): Promise<void> {
    const load = ++this.load;
    await this.scrpt.showLoader('Loading...');
    const now = this.scrpt.newdate();
    try {
      const { requestData } = await this.authService.bldpostData(this.blddate(), 'blddatepply');
      if (requestData && load === this.load) {
        this.bldplydata1 = requestData[0];
        this.applied = !!requestData[1];
        this.currentTime = now;
      }
    } catch {
      console.warn('The blood request could not be loaded');
    }
    this.scrpt.loadingdismiss();
  }

  private async send(application: BloodApplication): Promise<void> {
    await this.scrpt.showLoader('Loading...');
    let told = 'Something went wrong please try again';
    try {
      if ((await this.authService.bldpostData(application, 'pplycusbld')).success) {
        told = 'You have Successfully applied.';
        void this.bldreceived();
      }
    } catch {
      console.warn('The application could not be sent');
    }
    this.scrpt.loadingdismiss();
    this.scrpt.presentToast(told);
  }

  /** The record that asks for the request, and applies to it. */
  private blddate(): BloodApplication {
    return {
      bldid: this.parameters['bldid'] ?? '',
      ctg: '',
      bldcusid: this.user?.bldcusid ?? '',
      bldcusphn: this.user?.cusphone ?? '',
      reqdt: '',
      bldcusmail: '',
      bldcusnm: '',
      nounts: '',
      status: '',
      dob: '',
      bldgrup: '',
      blddt: '',
      startdt: '',
      enddt: '',
      cusorgid: '',
      cusorgphn: '',
      text: '',
      ...this.answers,
      scrnsht: '',
      paysts: '',
      pymtmd: '',
      pdprz: '',
    };
  }

  private passes(checks: Check[]): boolean {
    const failure = firstFailure(checks);
    if (failure) this.scrpt.presentToast(failure);
    return !failure;
  }
}

/** A request without eligible groups takes any. */
export function canDonate(groups: string, group: string | null, age: number): boolean {
  return (!groups || groups.split(',').includes(group ?? '')) && age >= 18 && age <= 65;
}

function donorRule(groups: string): string {
  const are = groups.includes(',') ? 'are' : 'is';
  return `Eligible blood group ${are} ${groups}and Donor age must be between 18 and 65 yrs old`;
}
