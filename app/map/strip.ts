import { Component, computed, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { addIcons } from 'ionicons';
import { businessOutline, calendarOutline, chevronDown, schoolOutline } from 'ionicons/icons';
import { pauseTaps } from '../services/overlays';
import { MapRecords } from './map.records';
import { stripWindow } from './strip-window';

/** A choice in the strip, with a picture or an icon. A day shows its number instead. */
export interface Tile {
  key: string;
  label: string;
  image?: string;
  icon?: string;
  day?: string;
}

/**
 * The foot of the map tab. Collapsed it shows the chosen item and its neighbours in one row, and any tap opens it;
 * open it shows everything, and a tap chooses.
 */
@Component({
  selector: 'app-strip',
  templateUrl: './strip.html',
  styleUrl: './strip.css',
  host: { class: 'foot', '[class.open]': 'map.iconswap()' },
  imports: [IonIcon],
})
export class Strip {
  protected readonly map = inject(MapRecords);

  readonly items = input.required<readonly Tile[]>();
  readonly hint = input.required<string>();
  /** How "All" is shown. */
  readonly all = input<Partial<Tile>>({});
  /** The key of the chosen item; empty or absent while all are searched for. */
  readonly chosen = input<string>();
  /** How many items the collapsed strip shows. */
  readonly size = input(4);
  readonly choose = output<string>();

  protected readonly tiles = computed<Tile[]>(() => [
    { key: '', label: 'All', ...this.all() },
    ...(this.map.iconswap() ? this.items() : stripWindow(this.items(), this.chosen(), this.size())),
  ]);

  constructor() {
    addIcons({ businessOutline, calendarOutline, chevronDown, schoolOutline });
  }

  /** The picture for a tile that has none, or whose picture can't be loaded. */
  protected readonly plain = 'assets/imgs/shopi.png';

  protected swap(tap: MouseEvent): void {
    this.map.iconswap.update((open) => (open ? 0 : 1));
    // The strip grows under the finger. A second tap would choose the item that arrives there.
    pauseTaps(tap);
  }

  protected tap(key: string, tap: MouseEvent): void {
    if (this.map.iconswap()) this.choose.emit(key);
    else this.swap(tap);
  }
}
