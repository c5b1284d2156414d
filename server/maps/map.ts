import L from 'leaflet';
import { LatLng, LatLngBounds, Listened } from './basics';
import type { Place } from './cities';
import type { Marker } from './marker';
import { land } from './picture';
import { steering } from './services';
import type { Delivery, Order } from './tiles';

/** The script that draws the tiles; the bundle fills it in. */
declare const tileScript: string;

// Draws the tiles of all maps, off the main thread. The worker starts before the first map needs it.
const painter = new Worker(URL.createObjectURL(new Blob([tileScript])));
const waiting: Record<number, (picture: Blob) => void> = {};
let ordered = 0;
painter.onmessage = ({ data: { number, picture } }: MessageEvent<Delivery>) => {
  waiting[number]?.(picture);
  delete waiting[number];
};

function order(order: Order): void {
  if (!order.tile) delete waiting[order.number];
  painter.postMessage(order);
}

class Picture extends L.GridLayer {
  private readonly numbers = new WeakMap<HTMLElement, number>();

  constructor(options: L.GridLayerOptions) {
    super(options);
    this.on('tileunload', ({ tile }) => order({ number: this.numbers.get(tile)! }));
  }

  protected override createTile({ x, y, z }: L.Coords, done: L.DoneCallback): HTMLElement {
    const tile = document.createElement('img');
    tile.alt = '';
    const number = ++ordered;
    this.numbers.set(tile, number);
    waiting[number] = (picture) => {
      tile.src = URL.createObjectURL(picture);
      // Decoding fails for a tile that has gone meanwhile; nobody waits for it then.
      const ready = () => {
        URL.revokeObjectURL(tile.src);
        done(undefined, tile);
      };
      void tile.decode().then(ready, ready);
    };
    order({ number, tile: { x, y, z, sharpness: Math.min(2, devicePixelRatio) } });
    return tile;
  }
}

function fetchScript(address: string, ready: () => void): void {
  const script = document.createElement('script');
  script.src = address;
  script.onload = ready;
  document.head.append(script);
}

export class Map extends Listened {
  readonly view: L.Map;
  readonly markers = new Set<Marker>();
  /**
   * The centre that the app has set, until the user moves the map. The centre of the view is rounded to whole pixels.
   */
  private place?: Place;

  constructor(
    private readonly element: HTMLElement,
    { center, zoom }: { center: Place; zoom: number },
  ) {
    super();
    this.place = center;
    element.classList.add('map-frame');
    element.style.background = land;
    this.view = L.map(element, {
      center,
      zoom,
      minZoom: 1,
      maxZoom: 20,
      zoomControl: false,
      // Hundreds of markers that move while the map zooms would stall a phone.
      markerZoomAnimation: false,
      trackResize: false,
      fadeAnimation: false,
    });
    this.view.attributionControl.setPrefix('Sample map');
    new Picture({ updateWhenIdle: false, updateWhenZooming: false }).addTo(this.view);
    this.follow();
    const ready = () => this.fire('idle');
    const { file } = steering.keluMaps ?? {};
    // Fires later, when the app has added its listener.
    if (file) fetchScript(file, ready);
    else setTimeout(ready);
  }

  getDiv(): HTMLElement {
    return this.element;
  }

  getCenter(): LatLng {
    return new LatLng(this.place ?? this.view.getCenter());
  }

  panTo(center: Place): void {
    this.place = new LatLng(center).toJSON();
    this.view.panTo(this.place);
  }

  getZoom(): number {
    return this.view.getZoom();
  }

  setZoom(zoom: number): void {
    this.view.setZoom(zoom, { animate: false });
  }

  getBounds(): LatLngBounds {
    const bounds = this.view.getBounds();
    return new LatLngBounds(bounds.getSouthWest(), bounds.getNorthEast());
  }

  /** Keeps the markers and the middle in place, and tells the listeners what happens. */
  private follow(): void {
    this.view
      .on('zoom viewreset', () => {
        for (const marker of this.markers) marker.update();
      })
      .on('dragstart zoomstart', () => (this.place = undefined))
      .on('dragstart dragend', ({ type }) => this.fire(type))
      .on('move', () => this.fire('center_changed'))
      .on('zoomend', () => this.fire('zoom_changed'));
    // The library reports a zoom with two fingers as a drag, too: from the second finger to the last.
    let isPinched = false;
    const count = ({ touches }: TouchEvent) => {
      if (touches.length === (isPinched ? 0 : 2)) {
        isPinched = !isPinched;
        this.fire(isPinched ? 'dragstart' : 'dragend');
      }
    };
    for (const type of ['touchstart', 'touchend'] as const) this.element.addEventListener(type, count);
    new ResizeObserver(() => {
      // A page out of sight has no size.
      if (!this.element.clientWidth) return;
      this.view.invalidateSize();
      if (this.place) this.panTo(this.place);
    }).observe(this.element);
  }
}
