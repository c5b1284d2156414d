import { Component, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { chevronForward, closeCircle, star } from 'ionicons/icons';
import type { Digit } from '../../api/common';
import { GoogleMapsProvider } from '../services/google-maps.provider';
import { MapRecords } from './map.records';

/** The card of the tapped marker. A tap anywhere on it opens the details, as the arrow says. */
@Component({
  selector: 'app-map-card',
  templateUrl: './map-card.html',
  styleUrl: './map-card.css',
  // Hidden while the strip is open, because the strip needs the room.
  host: { '[class.high]': 'maps.showpop?.low', '[hidden]': 'map.iconswap()' },
  imports: [IonIcon],
})
export class MapCard {
  protected readonly maps = inject(GoogleMapsProvider);
  protected readonly map = inject(MapRecords);

  readonly image = input.required<string>();
  /** The text on the picture: a date, or whether a shop is open. */
  readonly badge = input<string>();
  readonly badgeColour = input<string>();
  /** The title in front of the name. */
  readonly label = input<string>();
  readonly name = input.required<string | undefined>();
  readonly rating = input<Digit>();
  /** A second line, such as the category. If there is one, it has the rating. */
  readonly detail = input<[label: string, text: Digit | undefined]>();
  readonly open = output();

  constructor() {
    addIcons({ chevronForward, closeCircle, star });
  }

  protected closepop(): void {
    this.maps.showpop = undefined;
  }
}
