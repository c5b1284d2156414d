import { Component, type OnInit, inject, input, signal, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { IonButtons } from '@ionic/angular/ion-buttons';
import { IonContent } from '@ionic/angular/ion-content';
import { IonHeader } from '@ionic/angular/ion-header';
import { IonIcon } from '@ionic/angular/ion-icon';
import { IonItem } from '@ionic/angular/ion-item';
import { IonLabel } from '@ionic/angular/ion-label';
import { IonList } from '@ionic/angular/ion-list';
import { IonSearchbar } from '@ionic/angular/ion-searchbar';
import { IonToolbar } from '@ionic/angular/ion-toolbar';
import { addIcons } from 'ionicons';
import { arrowBack, locationOutline } from 'ionicons/icons';
import type { Place } from '../phone/position';
import { GoogleMapsProvider, type Prediction } from '../services/google-maps.provider';
import { Loader, tryLater } from '../services/loader';
import { Modals } from '../services/modals';

/** Finds a place by its name. Opened as a modal, which closes with the chosen prediction. */
@Component({
  selector: 'app-location',
  templateUrl: './location.page.html',
  styles: '.note { margin: 14px 16px 4px; }',
  imports: [
    IonButton,
    IonButtons,
    IonContent,
    IonHeader,
    IonIcon,
    IonItem,
    IonLabel,
    IonList,
    IonSearchbar,
    IonToolbar,
  ],
})
export class LocationPage implements OnInit {
  private readonly maps = inject(GoogleMapsProvider);
  private readonly modals = inject(Modals);

  /** The text at the beginning. What is typed isn't written back, because the field may have another letter by then. */
  readonly query = input('');
  /** Places near this point come first. */
  readonly latlng = input<Place>();

  protected readonly places = signal<Prediction[]>([]);
  /** Says why the latest text has brought no places. The list still shows the places for an earlier text. */
  protected readonly note = signal('');
  private readonly searchbar = viewChild.required(IonSearchbar);
  private text = '';
  private asked = 0;

  constructor() {
    addIcons({ arrowBack, locationOutline });
    // The map below may still be opening. Its loader must not cover this page.
    inject(Loader).letGo();
  }

  ngOnInit(): void {
    this.text = this.query();
    setTimeout(() => void this.searchbar().setFocus(), 500);
    void this.search();
  }

  protected type(text: string): void {
    this.text = text;
    void this.search();
  }

  protected dismiss(place?: Prediction): void {
    void this.modals.close(place);
  }

  private async search(): Promise<void> {
    const turn = ++this.asked;
    const { text } = this;
    this.note.set('');
    if (!text) {
      this.places.set([]);
      return;
    }
    // Waits for the library first, so that only the latest text is searched and paid for.
    await this.maps.prepare();
    if (turn !== this.asked) return;
    const places = await this.maps.searchPlace(text, this.latlng()).catch(() => undefined);
    if (turn !== this.asked) return;
    if (places?.length) this.places.set(places);
    // The first text comes from the page that opened this one: the user hasn't typed it, so no note about it shows.
    else if (turn > 1) this.note.set(places ? 'No place was found.' : tryLater);
  }

  /**
   * Selects the text from the page that opened this one, so that typing replaces it. Runs after a tap, too, because a
   * tap puts the cursor into the text.
   */
  protected select({ target }: Event): void {
    const field = (target as Element).closest('ion-searchbar')!.querySelector('input')!;
    setTimeout(() => this.asked === 1 && field.select());
  }
}
