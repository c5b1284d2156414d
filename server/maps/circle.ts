/*
 * Wraps a Leaflet circle in the interface of google.maps.Circle. Options and setters act directly
 * on the one shape, which also holds the state that the getters read.
 */
import L from 'leaflet';
import { LatLng, plain, type Where } from './basics';
import { clickAt, event, Listened } from './event';
import type { Map } from './map';

export class Circle
  extends Listened
  implements
    Pick<google.maps.Circle, 'getCenter' | 'getRadius' | 'setCenter' | 'setMap' | 'setOptions' | 'setRadius'>
{
  /**
   * With bubbling off, a click on the circle does not also count as a click on the Leaflet map
   * below.
   */
  private readonly shape = L.circle([0, 0], { radius: 0, color: '#000000', bubblingMouseEvents: false });

  constructor(options: google.maps.CircleOptions = {}) {
    super();
    this.setOptions(options);
    this.shape.on('click', ({ latlng, originalEvent }) =>
      event.trigger(this, 'click', clickAt(new LatLng(latlng), originalEvent)),
    );
  }

  getCenter(): LatLng {
    return new LatLng(this.shape.getLatLng());
  }

  setCenter(center: Where | null): void {
    if (center) this.shape.setLatLng(plain(center));
  }

  getRadius(): number {
    return this.shape.getRadius();
  }

  setRadius(radius: number): void {
    this.shape.setRadius(radius);
  }

  setMap(map: google.maps.Map | null): void {
    // Removing first takes the circle off its former map; null therefore just hides it.
    this.shape.remove();
    if (map) this.shape.addTo((map as unknown as Map).view);
  }

  setOptions(options: google.maps.CircleOptions | null): void {
    const {
      center,
      radius,
      map,
      strokeColor,
      strokeOpacity,
      strokeWeight,
      fillColor,
      fillOpacity,
      clickable,
    } = options ?? {};
    const style = {
      color: strokeColor,
      opacity: strokeOpacity,
      weight: strokeWeight,
      fillColor,
      fillOpacity,
      interactive: clickable,
    };
    // Options left out must not reach setStyle, since an undefined value would overwrite the
    // present style.
    this.shape.setStyle(
      Object.fromEntries(Object.entries(style).filter(([, value]) => value !== undefined && value !== null)),
    );
    if (center) this.setCenter(center);
    // The type check lets a radius of 0 through.
    if (typeof radius === 'number') this.setRadius(radius);
    // The map comes last, so the circle is drawn with its style, centre and radius in place. Null
    // removes it, while undefined leaves it where it is.
    if (map !== undefined) this.setMap(map);
  }
}
