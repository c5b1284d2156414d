import { Component, effect, inject, input, model, untracked } from '@angular/core';
import type { Coordinate, Digit, SavedAddresses } from '../../../api/common';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { Pages } from '../../services/pages';
import { ScriptProvider } from '../../services/script.provider';
import { type PictureChoice, PictureChoices } from '../fields/picture-choices';
import { MapLink } from './map-link';

type Kind = 'home' | 'work' | 'other';

/** One of a customer's saved addresses, as a request carries it. */
export interface ChosenAddress {
  add: Kind | '';
  cusaddsid: Digit;
  cusaddress: string;
  lat: Coordinate;
  lng: Coordinate;
}

export const noAddress: ChosenAddress = { add: '', cusaddsid: '', cusaddress: '', lat: '', lng: '' };

const names: Record<Kind, string> = { home: 'Home', work: 'Work', other: 'Other' };

/**
 * The choice between the customer's home, work and other address, for a delivery or a professional. The page loads the
 * saved addresses again at each entry.
 */
@Component({
  selector: 'app-address-choice',
  template: `
    <app-picture-choices field="address" [choices]="tiles" [chosen]="chosen().add" (choose)="take($event)" />
    @if (chosen().cusaddress) {
      <div class="place">
        <img src="assets/imgs/location_pin.png" alt="" />
        <p>
          <strong>{{ title() }}</strong>
          <br />
          {{ chosen().cusaddress }}
        </p>
        <app-map-link [lat]="chosen().lat" [lng]="chosen().lng" />
      </div>
    }
  `,
  styles: `
    .place {
      display: flex;
      align-items: center;
      gap: 12px;
      margin-top: 14px;
    }

    p {
      flex: 1;
      margin: 0;
      line-height: 1.4;
    }

    img {
      width: 24px;
      height: 24px;
    }
  `,
  imports: [MapLink, PictureChoices],
})
export class AddressChoice {
  private readonly scrpt = inject(ScriptProvider);
  private readonly connectivity = inject(ConnectivityProvider);
  private readonly pages = inject(Pages);

  readonly title = input.required<string>();
  readonly addresses = input<SavedAddresses | undefined>();
  readonly chosen = model.required<ChosenAddress>();
  /** Loads the saved addresses, if the user taps before they are there. */
  readonly load = input.required<() => Promise<SavedAddresses | undefined>>();

  protected readonly tiles: PictureChoice<Kind | ''>[] = [
    { value: 'home', label: 'Home', img: 'home_add_icon' },
    { value: 'work', label: 'Work', img: 'work_add_icon' },
    { value: 'other', label: 'Other', img: 'location_pin' },
  ];

  constructor() {
    // The profile may have changed since the address was chosen.
    effect(() => {
      const addresses = this.addresses();
      const { add } = untracked(this.chosen);
      if (addresses && add) this.chosen.set(savedAddress(addresses, add));
    });
  }

  /** Chooses an address. If the user has none of this kind yet, the profile opens to add it. */
  protected async take(add: Kind | ''): Promise<void> {
    if (!add) return;
    this.chosen.set({ ...noAddress, add });
    const addresses = this.addresses() ?? (await this.loadNow());
    if (!addresses || this.chosen().add !== add) return;
    this.chosen.set(savedAddress(addresses, add));
    if (this.chosen().cusaddsid) return;
    this.scrpt.presentToast(`Please Fill ${names[add]} address in your Profile`);
    this.pages.open('/profile', { address: names[add] });
  }

  private async loadNow(): Promise<SavedAddresses | undefined> {
    if (!this.connectivity.requireOnline()) return undefined;
    const addresses = await this.scrpt.lookUp(this.load());
    if (!addresses) this.scrpt.presentToast('Something Went Wrong!!! Please Try Again!!!');
    return addresses;
  }
}

function savedAddress(saved: SavedAddresses, add: Kind): ChosenAddress {
  const [cusaddsid, text, lat, lng] = {
    home: [saved.cushaddsid, saved.cusaddress, saved.cushlat, saved.cushlng] as const,
    work: [saved.cuswaddsid, saved.cuswaddress, saved.cuswlat, saved.cuswlng] as const,
    other: [saved.cusoaddsid, saved.cusoaddress, saved.cusolat, saved.cusolng] as const,
  }[add];
  // The server joins the parts of an address without blanks.
  return { add, cusaddsid: cusaddsid || '', cusaddress: (text ?? '').replace(/,\s*/g, ', '), lat, lng };
}
