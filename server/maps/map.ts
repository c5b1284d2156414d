import L from 'leaflet';
import { LatLng, LatLngBounds, plain, type Where } from './basics';
import { clickAt, event, Listened } from './event';
import type { Marker } from './marker';
import { land } from './picture';
import type { Delivery, Order } from './tiles';
import { Zoom } from './zoom';

/** The script that draws the tiles; the bundle fills it in. */
declare const tileScript: string;

// Drawn beside the page, for all maps, by a worker that starts before the first of them asks.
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

export class Map
  extends Listened
  implements
    Pick<google.maps.Map, 'fitBounds' | 'getCenter' | 'getDiv' | 'getZoom' | 'moveCamera'>,
    Pick<google.maps.Map, 'panTo' | 'setCenter' | 'setZoom'>
{
  readonly view: L.Map;
  readonly markers = new Set<Marker>();
  /** Set for a moment after a drag, whose end the browser also takes for a click. */
  dragged = false;
  /** Where the running move leads, and where the last one led: the view itself goes by whole pixels. */
  private goal?: L.LatLngLiteral;
  private arrived?: L.LatLngLiteral;

  constructor(
    private readonly element: HTMLElement,
    options: google.maps.MapOptions = {},
  ) {
    super();
    const frame = document.createElement('div');
    frame.className = 'map-frame';
    frame.style.background = options.backgroundColor ?? land;
    if (getComputedStyle(element).position === 'static') element.style.position = 'relative';
    element.replaceChildren(frame);

    const moves = options.gestureHandling !== 'none';
    this.view = L.map(frame, {
      center: plain(options.center ?? { lat: 0, lng: 0 }),
      zoom: options.zoom ?? 1,
      minZoom: options.minZoom ?? 1,
      maxZoom: options.maxZoom ?? 20,
      zoomSnap: options.isFractionalZoomEnabled ? 0 : 1,
      zoomControl: false,
      dragging: moves,
      touchZoom: moves,
      scrollWheelZoom: moves,
      doubleClickZoom: moves,
      trackResize: false,
      fadeAnimation: false,
    });
    this.view.attributionControl.setPrefix('Sample map');
    if (!options.disableDefaultUI) L.control.zoom({ position: 'bottomright' }).addTo(this.view);
    this.follow();
    new Zoom(this.view, this.markers);
    new Picture({ updateWhenIdle: false, updateWhenZooming: false })
      .on('load', () => event.trigger(this, 'tilesloaded'))
      .addTo(this.view);

    new ResizeObserver(() => {
      const { x, y } = this.view.getSize();
      if (!frame.clientWidth || (frame.clientWidth === x && frame.clientHeight === y)) return;
      const center = this.goal ?? this.getCenter();
      this.view.invalidateSize({ pan: false });
      this.setCenter(center);
    }).observe(frame);
  }

  getDiv(): HTMLElement {
    return this.element;
  }

  getCenter(): LatLng {
    const center = this.view.getCenter();
    return new LatLng(this.arrived ?? (Math.abs(center.lng) > 180 ? center.wrap() : center));
  }

  setCenter(center: Where): void {
    this.moveCamera({ center });
  }

  panTo(center: Where): void {
    this.go({ center });
  }

  getZoom(): number {
    return this.view.getZoom();
  }

  setZoom(zoom: number): void {
    this.moveCamera({ zoom });
  }

  moveCamera(camera: google.maps.CameraOptions): void {
    this.go(camera, { animate: false });
  }

  getBounds(): LatLngBounds {
    const bounds = this.view.getBounds();
    return new LatLngBounds(bounds.getSouthWest(), bounds.getNorthEast());
  }

  fitBounds(
    bounds: google.maps.LatLngBounds | google.maps.LatLngBoundsLiteral,
    padding: number | google.maps.Padding = 45,
  ): void {
    const { south, west, north, east } = new LatLngBounds(bounds).toJSON();
    const {
      top = 0,
      left = 0,
      bottom = 0,
      right = 0,
    } = typeof padding === 'number'
      ? { top: padding, left: padding, bottom: padding, right: padding }
      : padding;
    this.view.fitBounds(
      [
        [south, west],
        [north, east],
      ],
      { paddingTopLeft: [left, top], paddingBottomRight: [right, bottom], animate: false },
    );
  }

  private go({ center, zoom }: google.maps.CameraOptions, options?: L.ZoomPanOptions): void {
    const goal = plain(center ?? this.goal ?? this.getCenter());
    this.view.stop();
    this.goal = goal;
    this.view.setView(goal, zoom ?? this.view.getZoom(), options);
  }

  /** Keeps the markers in place, and tells the listeners what happens. */
  private follow(): void {
    let idle = 0;
    const settle = () => {
      clearTimeout(idle);
      idle = window.setTimeout(() => event.trigger(this, 'idle'), 50);
    };
    this.view
      .on('zoomend viewreset', () => {
        for (const marker of this.markers) marker.update();
      })
      .on('movestart', () => {
        clearTimeout(idle);
        this.arrived = undefined;
      })
      .on('moveend', () => {
        const way = (to: L.LatLngLiteral) =>
          this.view.project(to).distanceTo(this.view.project(this.view.getCenter()));
        // A touch stops a move before its end.
        this.arrived = this.goal && way(this.goal) < 2 ? this.goal : undefined;
        this.goal = undefined;
        settle();
      })
      .on('dragstart drag dragend', ({ type }) => event.trigger(this, type))
      .on('dragend', () => {
        this.dragged = true;
        setTimeout(() => (this.dragged = false));
      })
      .on('move', () => event.trigger(this, 'center_changed'))
      .on('zoomend', () => event.trigger(this, 'zoom_changed'))
      .on('click', ({ latlng, originalEvent }) =>
        event.trigger(this, 'click', clickAt(new LatLng(latlng), originalEvent)),
      );
    this.view.getPane('markerPane')!.addEventListener('keydown', ({ key, target }) => {
      if (key === 'Enter' || key === ' ') (target as HTMLElement).click();
    });
    settle();
  }
}
