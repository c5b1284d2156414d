import { type AfterViewInit, Component, DestroyRef, type ElementRef, inject, viewChild } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { NavController } from '@ionic/angular/nav-controller';
import { addIcons } from 'ionicons';
import { locationSharp } from 'ionicons/icons';
import { LocationPage } from '../location/location.page';
import { type Place, Position } from '../phone/position';
import { Running } from '../phone/running';
import type { PingReply } from '../rules/address';
import { noParts } from '../rules/address';
import { withTimeout } from '../rules/with-timeout';
import { Alerts } from '../services/alerts';
import { ConnectivityProvider } from '../services/connectivity.provider';
import { GoogleMapsProvider, type Prediction } from '../services/google-maps.provider';
import { ScriptProvider } from '../services/script.provider';
import { Actions } from '../shared/page/actions';
import { BackButton } from '../shared/page/back-button';
import { MapStart, NoMap } from '../shared/places/map-start';
import { PinnedPlace } from '../shared/places/pinned-place';
import { PlaceLine } from '../shared/places/place-line';
import { Turns } from '../shared/sending/turns';

/** The user moves the map under a fixed pin; the address under the pin goes back to the page that asked for it. */
@Component({
  selector: 'app-pinglocation',
  templateUrl: './pinglocation.page.html',
  styleUrls: ['../shared/places/map-area.css', './pinglocation.page.css'],
  imports: [
    Actions,
    BackButton,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonIcon,
    IonToolbar,
    NoMap,
    PlaceLine,
  ],
  providers: [MapStart],
})
export class PinglocationPage implements AfterViewInit {
  protected readonly mapStart = inject(MapStart);
  private readonly maps = inject(GoogleMapsProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly alerts = inject(Alerts);
  private readonly nav = inject(NavController);
  private readonly running = inject(Running);
  private readonly position = inject(Position);
  private readonly pinnedPlace = inject(PinnedPlace);
  private readonly page = inject(DestroyRef);
  private readonly canvas = viewChild.required<ElementRef<HTMLElement>>('canvas');

  /** The place under the pin. Its address is that of this very point, or is missing. */
  private pinned?: PingReply;
  /** The address that was found last. */
  protected query = 'Your Location';
  private readonly turns = new Turns();
  /** Whether the pin is where the phone is. */
  protected gpschanged = true;
  /** Settles once the address of the pinned place is there, or after five seconds. */
  private looked?: Promise<void>;

  constructor() {
    addIcons({ locationSharp });
  }

  ngAfterViewInit(): void {
    void this.showPhone();
  }

  ionViewWillLeave(): void {
    this.pinnedPlace.answer();
  }

  /** Pins the place where the phone is. */
  private async showPhone(): Promise<void> {
    const place = await this.mapStart.locate();
    if (!place) return;
    this.gpschanged = true;
    await this.show(place);
    if (!this.mapStart.isOpen || !this.position.isRough) return;
    this.scrpt.presentToastlngtime(
      'Your phone tells only roughly where you are. Please move the map until the pin is at the right place.',
    );
  }

  private async show(place: Place): Promise<void> {
    if (!(await this.mapStart.open(() => this.mapview(place)))) return;
    this.maps.ping_moveanimated(place.lat, place.lng, 17);
    this.lctn(place);
  }

  private async mapview(centre: Place): Promise<boolean> {
    if (!(await this.maps.ping_mapload(this.canvas().nativeElement, centre))) return false;
    this.maps.onRest(this.maps.ping_goomap!, (centre) => this.take(centre));
    return true;
  }

  protected async curlctn(): Promise<void> {
    if (!this.networkonline.requireOnline()) return;
    if (!this.mapStart.isOpen && this.maps.broken) await this.askToRestart();
    else await this.showPhone();
  }

  /** Asks before the app is reloaded, because the page that asked for the address may hold a form. */
  private async askToRestart(): Promise<void> {
    await this.alerts.show({
      header: 'Open KeluApp Again?',
      message: 'The map needs it.',
      buttons: ['Stay', { text: 'Open Again', handler: () => this.running.restart() }],
    });
  }

  protected async searchp(): Promise<void> {
    const prediction = await this.scrpt.presentModal<Prediction>(LocationPage, { query: this.query });
    const place = prediction && (await this.mapStart.find(prediction));
    if (place) await this.show(place);
  }

  /** Pins the place at which the map has stopped, if it isn't the pinned one. */
  private take(centre: Place): void {
    if (this.pinned && !apart(centre, this.pinned)) return;
    this.gpschanged = false;
    this.lctn(centre);
  }

  private lctn(place: Place): void {
    this.pinned = { ...place, local: { ...noParts } };
    // Whoever gets no address soon can fill it in by hand.
    const looked = (this.looked = withTimeout(this.look(this.pinned), 5000));
    void this.mapStart.loading('Loading..', () => looked);
  }

  /** Looks up the address of a place. If another place is pinned by then, the address is dropped. */
  private async look(place: PingReply): Promise<void> {
    // In English, because other users read the address, and search for people by their town.
    const found = await this.maps.addressOf(place, 'en');
    if (!found || this.pinned !== place) return;
    this.query = found.line;
    Object.assign(place, { local: found.parts, address: found.line });
  }

  protected takedata(): Promise<void> {
    return this.turns.take(async () => {
      if (!this.networkonline.requireOnline()) return;
      if (!this.pinned) {
        this.scrpt.presentToast('Location Loading... Please wait!!');
        return;
      }
      const place = await this.scrpt.loading('Loading..', () => this.underPin());
      if (this.page.destroyed) return;
      await this.alerts.show(this.question(place));
    });
  }

  /**
   * The place that the user means. If the map is still moving, or its address is being looked up, this waits for it.
   */
  private async underPin(): Promise<PingReply> {
    if (this.mapStart.isOpen) this.take(await this.maps.rest(this.maps.ping_goomap!));
    await this.looked;
    return this.pinned!;
  }

  private question(place: PingReply): AlertOptions {
    const { lclty, admnstrtvr, pstlCd, ctryNm } = place.local;
    const handBack = () => {
      // With the address, if it has come by now
      this.scrpt.ping_senddata = { ...place };
      this.nav.back();
    };
    if (lclty && admnstrtvr && pstlCd && ctryNm) {
      return {
        header: 'Please Confirm your Details',
        message: `City:\t${lclty}\nState:\t${admnstrtvr}\nPin Code:\t${pstlCd}\nCountry:\t${ctryNm}`,
        cssClass: 'table',
        buttons: ['No', { text: 'Yes', handler: handBack }],
      };
    }
    return {
      message: "We can't able to get your address, so please fill your address...",
      buttons: [{ text: 'OK', handler: handBack }],
    };
  }
}

/** Whether two places differ by more than the rounding to whole pixels: about two metres. */
function apart(one: Place, other: Place): boolean {
  return Math.max(Math.abs(one.lat - other.lat), Math.abs(one.lng - other.lng)) > 0.00002;
}
