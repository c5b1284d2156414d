/*
 * Draws its button only while `hasPosition` accepts both coordinates. The padding makes the tap
 * area 44 pixels wide, and the negative margin takes it back, so that the layout still counts 24.
 */
import { Component, inject, input } from '@angular/core';
import type { Coordinate } from '../../../api/common';
import { Outside } from '../../phone/outside';
import { hasPosition } from '../../rules/address';
import { settings } from '../../settings';

/** A button that shows a place on the map outside the app. It is hidden if the position isn't known. */
@Component({
  selector: 'app-map-link',
  template: `
    @if (hasPosition(lat(), lng())) {
      <button type="button" aria-label="Show on the map" (click)="show()">
        <img src="assets/imgs/gps.png" alt="" />
      </button>
    }
  `,
  styles: `
    :host {
      flex: none;
    }

    button {
      display: block;
      margin: -10px;
      padding: 10px;
      border: 0;
      background: none;
    }

    img {
      display: block;
      width: 24px;
      height: 24px;
    }
  `,
})
export class MapLink {
  private readonly outside = inject(Outside);

  readonly lat = input.required<Coordinate>();
  readonly lng = input.required<Coordinate>();

  /**
   * A template reaches only members of its class, so the imported function needs this field.
   */
  protected readonly hasPosition = hasPosition;

  protected show(): void {
    // Latitude goes first: 8.5 and 76.9 add "8.5,76.9" to the setting.
    this.outside.open(`${settings.mapPlace}${this.lat()},${this.lng()}`);
  }
}
