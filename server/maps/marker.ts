import { LatLng, plain, type Where } from './basics';
import { clickAt, event, Listened } from './event';
import { toSpot } from './grid';
import type { Map } from './map';
import { type Section, sectionAt } from './zoom';

type Icon = ReturnType<google.maps.Marker['getIcon']>;

const pin =
  'data:image/svg+xml,' +
  encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" width="27" height="43" viewBox="0 0 27 43">' +
      '<path d="M13.5 42C12 28 1 24 1 13.5a12.5 12.5 0 0 1 25 0C26 24 15 28 13.5 42z" fill="#ea4335" stroke="#b31412"/>' +
      '<circle cx="13.5" cy="13.5" r="4.5" fill="#b31412"/></svg>',
  );

/** One picture in the page for each marker, without a transform or layer of its own: hundreds stay quick. */
export class Marker
  extends Listened
  implements
    Pick<google.maps.Marker, 'getIcon' | 'getPosition' | 'getTitle'>,
    Pick<google.maps.Marker, 'setIcon' | 'setMap' | 'setOpacity' | 'setPosition'>
{
  readonly element = document.createElement('img');
  private map?: Map;
  private icon: Icon;
  private position?: LatLng;
  private spot = { x: 0, y: 0 };
  private size?: google.maps.Size | null;
  private anchor?: google.maps.Point | null;

  constructor(options: google.maps.MarkerOptions = {}) {
    super();
    const { element } = this;
    element.className = 'map-marker';
    element.addEventListener('load', () => this.update());
    if (options.title) element.title = element.ariaLabel = options.title;
    if (options.zIndex) element.style.zIndex = String(options.zIndex);
    if (options.clickable !== false) {
      element.role = 'button';
      element.tabIndex = 0;
      element.addEventListener('click', (click) => this.clicked(click));
    }
    this.setIcon(options.icon);
    this.setPosition(options.position);
    this.setMap(options.map ?? null);
  }

  getTitle(): string {
    return this.element.title;
  }

  getIcon(): Icon {
    return this.icon;
  }

  setIcon(icon?: Icon): void {
    this.icon = icon;
    const drawn: google.maps.Icon =
      typeof icon === 'string' ? { url: icon } : icon && 'url' in icon ? icon : { url: pin };
    this.size = drawn.scaledSize;
    this.anchor = drawn.anchor;
    this.element.src = drawn.url;
    this.element.style.width = this.size ? `${this.size.width}px` : '';
    this.element.style.height = this.size ? `${this.size.height}px` : '';
    this.update();
  }

  setOpacity(opacity?: number | null): void {
    this.element.style.opacity = String(opacity ?? 1);
  }

  getPosition(): LatLng | undefined {
    return this.position;
  }

  setPosition(position?: Where | null): void {
    this.position = position ? new LatLng(position) : undefined;
    this.spot = toSpot(position ? plain(position) : { lat: 0, lng: 0 });
    this.element.hidden = !position;
    this.update();
  }

  setMap(map: google.maps.Map | google.maps.StreetViewPanorama | null): void {
    this.map?.markers.delete(this);
    this.element.remove();
    this.map = (map as unknown as Map | null) ?? undefined;
    if (!this.map) return;
    this.map.markers.add(this);
    this.update();
    this.map.view.getPane('markerPane')!.append(this.element);
  }

  get level(): number {
    return Number(this.element.style.zIndex);
  }

  get opacity(): number {
    return Number(this.element.style.opacity || 1);
  }

  get visible(): boolean {
    return !this.element.hidden && !!this.element.naturalWidth;
  }

  placeIn({ corner, scale }: Section): { x: number; y: number; width: number; height: number } {
    const { naturalWidth, naturalHeight } = this.element;
    const { width, height } = this.size ?? { width: naturalWidth, height: naturalHeight };
    const { x, y } = this.anchor ?? { x: width / 2, y: height };
    return { x: this.spot.x * scale - corner.x - x, y: this.spot.y * scale - corner.y - y, width, height };
  }

  /** Puts the marker where it belongs on the map as it stands. */
  update(): void {
    if (!this.map) return;
    const { view } = this.map;
    const { x, y } = this.placeIn(sectionAt(view.getPixelOrigin(), view.getZoom()));
    this.element.style.left = `${Math.round(x)}px`;
    this.element.style.top = `${Math.round(y)}px`;
  }

  private clicked(click: MouseEvent): void {
    click.stopPropagation();
    if (!this.map?.dragged) event.trigger(this, 'click', clickAt(this.position!, click));
  }
}
