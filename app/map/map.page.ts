import { type AfterViewInit, Component, type ElementRef, inject, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonMenuButton } from '@ionic/angular/ion-menu-button';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { addIcons } from 'ionicons';
import { locationSharp } from 'ionicons/icons';
import { LocationPage } from '../location/location.page';
import { DeepLinks } from '../phone/deep-links';
import type { Place } from '../phone/position';
import { Running } from '../phone/running';
import { Screen } from '../phone/screen';
import { GoogleMapsProvider, type Prediction } from '../services/google-maps.provider';
import { ScriptProvider } from '../services/script.provider';
import { signedInKind } from '../services/sign-in';
import { MenuButton } from '../shared/page/menu-button';
import { PageLifecycle } from '../shared/page/page-lifecycle';
import { MapStart, NoMap } from '../shared/places/map-start';
import { PlaceLine } from '../shared/places/place-line';
import { BloodMap } from './blood-map';
import { EventMap } from './event-map';
import { MapRecords } from './map.records';
import { OfficerMap } from './officer-map';
import { ServiceMap } from './service-map';
import { ShopMap } from './shop-map';
import { MapView } from './strip-search';
import { StudentMap } from './student-map';

/** The first tab: a map with a pin in its middle, and around the pin whatever the signed-in kind of user looks for. */
@Component({
  selector: 'app-map',
  templateUrl: './map.page.html',
  styleUrls: ['../shared/places/map-area.css', './map.page.css'],
  imports: [
    BloodMap,
    EventMap,
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonIcon,
    IonMenuButton,
    IonToolbar,
    MenuButton,
    NoMap,
    OfficerMap,
    PlaceLine,
    ServiceMap,
    ShopMap,
    StudentMap,
  ],
  providers: [MapRecords, MapStart, PageLifecycle],
})
export class MapPage implements AfterViewInit {
  protected readonly map = inject(MapRecords);
  protected readonly mapStart = inject(MapStart);
  protected readonly maps = inject(GoogleMapsProvider);
  private readonly scrpt = inject(ScriptProvider);
  private readonly screen = inject(Screen);
  private readonly running = inject(Running);
  private readonly links = inject(DeepLinks);
  private readonly canvas = viewChild.required<ElementRef<HTMLElement>>('canvas');
  private readonly view = viewChild(MapView);

  protected readonly kind = signedInKind();
  protected query = 'Your Location';
  /** Whether the server has answered, so that the view can search. */
  protected ready = false;
  /** Whether the map has started to open. */
  private isStarted = false;

  constructor() {
    addIcons({ locationSharp });
    this.map.startAgain = () => void this.mplctn();
    this.mapStart.delay = 3000;
    // Removes the markers of an earlier page.
    this.map.clear();
    inject(PageLifecycle).onEntry(() => this.enter());
  }

  ngAfterViewInit(): void {
    if (!this.links.isWaiting) this.start();
  }

  ionViewDidEnter(): void {
    this.screen.showFrame();
  }

  /**
   * If a link has started the app, opens its post first. The map starts when the user comes back from the post, so that
   * no loader or question of the map covers it.
   */
  private async enter(): Promise<void> {
    let isPostOpen = false;
    try {
      isPostOpen = await this.scrpt.deeplink();
    } finally {
      if (!isPostOpen) this.start();
    }
  }

  private start(): void {
    if (this.isStarted) return;
    this.isStarted = true;
    void this.mplctn();
    void this.ctgryDntfr();
  }

  private async ctgryDntfr(): Promise<void> {
    await this.scrpt.updated(() => {
      this.screen.hideSplash();
      if (!this.map.online()) return;
      this.scrpt.presentToastlngtime("The server can't be reached. KeluApp goes on trying.");
    });
    this.ready = true;
    this.view()?.load?.();
    if (this.map.centre) this.view()?.searchHere();
  }

  /** Shows where the phone is. */
  private async mplctn(): Promise<void> {
    const place = await this.mapStart.locate();
    if (place) await this.show(place);
    this.screen.hideSplash();
  }

  private async show(centre: Place): Promise<void> {
    // The search starts while the map is still loading.
    void this.gpschange(centre);
    if (await this.mapStart.open(() => this.open(centre))) this.map.moveTo(centre);
  }

  private async open(centre: Place): Promise<boolean> {
    if (!(await this.maps.mapload(this.canvas().nativeElement, centre, this.map.zoom))) return false;
    this.maps.onRest(this.maps.goomap!, (centre, hasZoomed) => {
      if (!this.map.hasLeft(centre, hasZoomed)) return;
      this.map.clear();
      void this.gpschange(centre);
    });
    return true;
  }

  /** Searches at a new centre, and looks up what it is called. */
  private async gpschange(centre: Place): Promise<void> {
    this.map.centre = centre;
    if (this.ready) this.view()?.searchHere();
    const found = await this.maps.addressOf(centre);
    if (found && this.map.centre === centre) this.query = found.line;
  }

  protected async lctn(): Promise<void> {
    if (!this.map.online()) return;
    if (!this.mapStart.isOpen && this.maps.broken) this.running.restart();
    else await this.mplctn();
  }

  protected async searchp(): Promise<void> {
    const inputs = { query: this.query, latlng: this.map.centre };
    const prediction = await this.scrpt.presentModal<Prediction>(LocationPage, inputs);
    const place = prediction && (await this.mapStart.find(prediction));
    if (place) await this.show(place);
  }

  protected filter(): void {
    this.view()?.filter();
  }
}
