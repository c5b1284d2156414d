import { Component, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { chevronForward, closeCircle, star } from 'ionicons/icons';
import type { Digit } from '../../api/common';
import { GoogleMapsProvider } from '../services/google-maps.provider';
import { MapRecords } from './map.records';

/** The card of the tapped marker. All of it leads on to the details, which a line with an arrow tells. */
@Component({
  selector: 'app-map-card',
  templateUrl: './map-card.html',
  styleUrl: './map-card.css',
  // The open strip takes the card's room.
  host: { '[class.high]': 'maps.showpop?.low', '[hidden]': 'map.iconswap()' },
  imports: [IonIcon],
})
export class MapCard {
  protected readonly maps = inject(GoogleMapsProvider);
  protected readonly map = inject(MapRecords);

  readonly image = input.required<string>();
  /** When, or whether somebody is there, on the picture. */
  readonly badge = input<string>();
  readonly badgeColour = input<string>();
  /** The title in front of the name. */
  readonly label = input<string>();
  readonly name = input.required<string | undefined>();
  readonly rating = input<Digit>();
  /** A second line, such as the category; its rating stands there. */
  readonly detail = input<[label: string, text: Digit | undefined]>();
  readonly open = output();

  constructor() {
    addIcons({ chevronForward, closeCircle, star });
  }

  protected closepop(): void {
    this.maps.showpop = undefined;
  }
}
