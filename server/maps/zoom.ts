import L from 'leaflet';
import type { Marker } from './marker';

/** What stands in the upper left corner of the map, in pixels of the whole world at a zoom. */
export interface Corner {
  corner: L.Point;
  zoom: number;
}

/** A marker's picture, and where it stands on the map. */
export interface Sprite {
  picture: HTMLImageElement;
  opacity: number;
  x: number;
  y: number;
  width: number;
  height: number;
}

/** While the map zooms, one canvas shows all its markers: hundreds of elements that move would stall a phone. */
export class Zoom {
  private readonly canvas = document.createElement('canvas');
  private readonly pen = this.canvas.getContext('2d')!;
  private readonly sharpness = Math.min(2, devicePixelRatio);
  private readonly stamps = new Map<string, ImageBitmap>();
  private shown?: Corner;
  private step = 0;

  constructor(
    private readonly view: L.Map,
    private readonly markers: Set<Marker>,
  ) {
    this.canvas.className = 'map-zoom';
    this.canvas.hidden = true;
    view.getContainer().append(this.canvas);
    view
      .on('zoomstart', () => this.start())
      .on('zoom', () => this.draw(this.at(view.getCenter(), view.getZoom())))
      .on('zoomanim', ({ center, zoom }) => this.glide(this.at(center, zoom)))
      .on('zoomend', () => this.end());
  }

  private at(center: L.LatLng, zoom: number): Corner {
    return { corner: this.view.project(center, zoom).subtract(this.view.getSize().divideBy(2)), zoom };
  }

  private start(): void {
    const { x, y } = this.view.getSize();
    const [width, height] = [x * this.sharpness, y * this.sharpness];
    if (this.canvas.width !== width) this.canvas.width = width;
    if (this.canvas.height !== height) this.canvas.height = height;
    this.pen.setTransform(this.sharpness, 0, 0, this.sharpness, 0, 0);
    this.shown = this.at(this.view.getCenter(), this.view.getZoom());
  }

  /** The fingers are off: on to where the map comes to rest, as fast as its tiles. */
  private glide(to: Corner): void {
    const from = this.shown!;
    const begun = performance.now();
    const go = () => {
      const part = Math.min(1, (performance.now() - begun) / 250);
      this.draw(from, to, 1 - (1 - part) ** 3);
      this.step = requestAnimationFrame(go);
    };
    go();
  }

  private end(): void {
    cancelAnimationFrame(this.step);
    this.show(false);
  }

  private show(canvas: boolean): void {
    this.canvas.hidden = !canvas;
    this.view.getPane('markerPane')!.style.contentVisibility = canvas ? 'hidden' : '';
  }

  private draw(from: Corner, to = from, part = 0): void {
    if (part === 0) this.shown = from;
    const { x, y } = this.view.getSize();
    if (this.canvas.hidden) this.show(true);
    this.pen.clearRect(0, 0, x, y);
    const markers = [...this.markers].sort((a, b) => a.level - b.level);
    for (const marker of markers) {
      const sprite = marker.between(from, to, part);
      if (!sprite) continue;
      const { opacity, width, height } = sprite;
      if (sprite.x + width < 0 || sprite.y + height < 0 || sprite.x > x || sprite.y > y) continue;
      this.pen.globalAlpha = opacity;
      this.pen.drawImage(this.stamp(sprite), sprite.x, sprite.y, width, height);
    }
  }

  /** The picture in the size in which it is shown: to scale it for each marker would take the most time. */
  private stamp({ picture, width, height }: Sprite): ImageBitmap {
    const key = `${width} ${height} ${picture.src}`;
    let stamp = this.stamps.get(key);
    if (!stamp) {
      const canvas = new OffscreenCanvas(width * this.sharpness, height * this.sharpness);
      canvas.getContext('2d')!.drawImage(picture, 0, 0, canvas.width, canvas.height);
      stamp = canvas.transferToImageBitmap();
      this.stamps.set(key, stamp);
    }
    return stamp;
  }
}
