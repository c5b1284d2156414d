import L from 'leaflet';
import type { Marker } from './marker';

/** What a map shows: the point in its upper left corner, in pixels of the whole world, and the pixels of a quarter. */
export interface Section {
  corner: L.Point;
  scale: number;
}

export function sectionAt(corner: L.Point, zoom: number): Section {
  return { corner, scale: 2 ** (zoom - 7) };
}

/** While the map zooms, one canvas shows all its markers: hundreds of elements that move would stall a phone. */
export class Zoom {
  private readonly canvas = document.createElement('canvas');
  private readonly pen = this.canvas.getContext('2d')!;
  private readonly sharpness = Math.min(2, devicePixelRatio);
  private readonly stamps = new Map<string, ImageBitmap>();
  private step = 0;

  constructor(
    private readonly view: L.Map,
    private readonly markers: Set<Marker>,
  ) {
    this.canvas.className = 'map-zoom';
    this.canvas.hidden = true;
    view.getContainer().append(this.canvas);
    view
      .on('zoomstart', () => this.fit())
      .on('zoom', () => this.draw(this.section()))
      .on('zoomanim', ({ center, zoom }) => this.glide(this.section(), this.section(center, zoom)))
      .on('zoomend', () => {
        cancelAnimationFrame(this.step);
        this.show(false);
      });
  }

  private section(center = this.view.getCenter(), zoom = this.view.getZoom()): Section {
    return sectionAt(this.view.project(center, zoom).subtract(this.view.getSize().divideBy(2)), zoom);
  }

  private fit(): void {
    const { x: width, y: height } = this.view.getSize().multiplyBy(this.sharpness).round();
    // To set a size, even the same one, makes a new picture.
    if (this.canvas.width !== width) this.canvas.width = width;
    if (this.canvas.height !== height) this.canvas.height = height;
    this.pen.setTransform(this.sharpness, 0, 0, this.sharpness, 0, 0);
  }

  /** The fingers are off: on to where the map comes to rest, as fast as its tiles. */
  private glide(from: Section, to: Section): void {
    const begun = performance.now();
    const go = () => {
      const part = 1 - (1 - Math.min(1, (performance.now() - begun) / 250)) ** 3;
      this.draw({
        corner: from.corner.add(to.corner.subtract(from.corner).multiplyBy(part)),
        scale: from.scale + (to.scale - from.scale) * part,
      });
      this.step = requestAnimationFrame(go);
    };
    go();
  }

  private show(canvas: boolean): void {
    this.canvas.hidden = !canvas;
    this.view.getPane('markerPane')!.style.contentVisibility = canvas ? 'hidden' : '';
  }

  private draw(section: Section): void {
    if (this.canvas.hidden) this.show(true);
    const size = this.view.getSize();
    this.pen.clearRect(0, 0, size.x, size.y);
    for (const marker of [...this.markers].sort((a, b) => a.level - b.level)) {
      const { x, y, width, height } = marker.placeIn(section);
      if (!marker.visible || x + width < 0 || y + height < 0 || x > size.x || y > size.y) continue;
      this.pen.globalAlpha = marker.opacity;
      this.pen.drawImage(this.stamp(marker.element, width, height), x, y, width, height);
    }
  }

  /** The picture in the size in which it is shown: to scale it for each marker would take the most time. */
  private stamp(picture: HTMLImageElement, width: number, height: number): ImageBitmap {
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
