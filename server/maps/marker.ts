import type L from 'leaflet';
import { LatLng, Listened, Point } from './basics';
import type { Place } from './cities';
import type { Map } from './map';

interface Options {
  map: Map;
  position?: Place;
  icon: google.maps.Icon;
  title: string;
  clickable?: boolean;
  optimized?: boolean;
  zIndex?: number;
}

/** One picture in the page for each marker, without a transform or layer of its own: hundreds stay quick. */
export class Marker extends Listened {
  static readonly MAX_ZINDEX = 1_000_000;

  private readonly element = document.createElement('img');
  private map?: Map;
  private position?: LatLng;

  constructor({ map, position, icon, title, clickable = true, optimized = true, zIndex = 0 }: Options) {
    super();
    const { element } = this;
    element.className = 'map-marker';
    element.title = element.ariaLabel = title;
    if (!optimized) {
      element.role = 'button';
      element.tabIndex = 0;
    }
    if (clickable) {
      element.onclick = (click) => this.clicked(click);
      // Two quick taps on a marker don't zoom the map.
      element.ondblclick = (click) => click.stopPropagation();
      element.onkeydown = ({ key }) => key === 'Enter' && element.click();
    }
    this.setIcon(icon);
    this.setZIndex(zIndex);
    this.setPosition(position);
    this.setMap(map);
  }

  /**
   * Sets the picture of the marker. Its middle at the lower edge points to the position, unless the icon has an anchor.
   */
  setIcon({ url, scaledSize, anchor }: google.maps.Icon): void {
    const { element } = this;
    element.src = url;
    if (scaledSize) Object.assign(element, { width: scaledSize.width, height: scaledSize.height });
    const { x, y } = anchor ?? new Point(element.width / 2, element.height);
    element.style.margin = `${-y}px 0 0 ${-x}px`;
  }

  setZIndex(zIndex: number | null): void {
    this.element.style.zIndex = String(zIndex ?? 0);
  }

  getPosition(): LatLng | undefined {
    return this.position;
  }

  setPosition(position?: Place): void {
    this.position = position && new LatLng(position);
    this.element.hidden = !position;
    this.update();
  }

  setMap(map: Map | null): void {
    this.map?.markers.delete(this);
    this.element.remove();
    this.map = map ?? undefined;
    if (!map) return;
    map.markers.add(this);
    this.update();
    map.view.getPane('markerPane')!.append(this.element);
  }

  /** Moves the marker to its position in the current view. */
  update(): void {
    if (!this.map || !this.position) return;
    const { x, y } = this.map.view.latLngToLayerPoint(this.position.toJSON());
    Object.assign(this.element.style, { left: `${x}px`, top: `${y}px` });
  }

  private clicked(click: MouseEvent): void {
    click.stopPropagation();
    // The browser also takes the end of a drag for a click.
    const { dragging }: { dragging: L.Handler & { moved?(): boolean } } = this.map!.view;
    if (!click.detail || !dragging.moved?.()) this.fire('click');
  }
}
