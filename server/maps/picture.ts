/*
 * Paints the map tiles on a canvas, from the whole country down to single houses. Up to zoom 10 a
 * tile shows cities and highways, beyond that the quarters it touches. Shapes are measured in
 * quarters, and the pen's scale turns them into pixels, so a width meant in pixels is divided by
 * that scale. The paths of a quarter are kept in a cache that later tiles reuse. Labels come last,
 * in plain pixels, once the scale is undone.
 */
import type { Landmark } from './areas';
import { atSea, cities, type City, distance } from './cities';
import { between, type Corners, length, quartersIn, type Spot, toPlace, toSpot } from './grid';
import { cityLabels, detail, type Label, labelsOf } from './labels';
import { type Block, quarter, type Street } from './streets';

export const land = '#f0eee9';
const water = '#b3d7e6';
const green = '#cde5c4';
const homes = '#e6e0d6';
const grounds = '#e7e3ef';

/** By rank: the width in quarters, the least width in pixels, the colour, and that of the edge. */
const roads: [width: number, least: number, colour: string, edge: string][] = [
  [0.024, 3, '#fbe5ab', '#e3c988'],
  [0.017, 2, '#ffffff', '#cfcac1'],
  [0.011, 1.5, '#ffffff', '#d9d5cd'],
  [0.008, 1.2, '#ffffff', '#d9d5cd'],
  [0.007, 1, '#ffffff', '#d9d5cd'],
  [0.006, 1, '#ffffff', '#d9d5cd'],
];
const river = 0.09;

/** Draws one tile: 256 pixels square, of a world that doubles its width at every zoom. */
export function drawTile(
  pen: OffscreenCanvasRenderingContext2D,
  column: number,
  row: number,
  zoom: number,
): void {
  // Pixels per quarter. At zoom 15 that is 256, so a tile shows one quarter; at zoom 11 it is 16,
  // so a tile spans 16 by 16.
  const size = 2 ** (zoom - 7);
  const side = 256 / size;
  const [x, y] = [column * side, row * side];
  const near = zoom > 10;
  // The middle of the tile decides for the whole of it. A tile at sea is finished after the fill
  // and gets no labels.
  const sea = near && atSea(toPlace({ x: x + side / 2, y: y + side / 2 }));
  pen.fillStyle = sea ? water : land;
  pen.fillRect(0, 0, 256, 256);
  if (sea) return;

  pen.save();
  pen.scale(size, size);
  pen.translate(-x, -y);
  if (near) drawTown(pen, zoom, size, quartersIn(x, y, side, river));
  else drawCountry(pen, size);
  pen.restore();

  // Names may reach in from the next tile.
  const labels = near
    ? quartersIn(x, y, side, 80 / size).flatMap(([i, j]) => labelsOf(i, j, zoom))
    : cityLabels(zoom);
  // Labels are placed in pixels of the whole world at this zoom; x * size is column * 256, the
  // left edge of the tile in that measure.
  for (const label of labels) drawLabel(pen, label, label.x - x * size, label.y - y * size);
}

function drawTown(
  pen: OffscreenCanvasRenderingContext2D,
  zoom: number,
  size: number,
  quarters: [number, number][],
): void {
  const sheets = quarters.map(([i, j]) => sheetOf(i, j, detail(zoom)));
  // Each sheet is measured from its own corner, so the pen moves to the first quarter and the
  // others are offset against it. The list must not be empty.
  const [{ i: column, j: row }] = sheets;
  pen.translate(column, row);
  /** The shapes of all quarters as one path, because drawing one after the other would take most of the time. */
  const every = (shape: Shape) => {
    const path = new Path2D();
    for (const { i, j, shapes } of sheets) {
      const part = shapes.get(shape);
      if (part) path.addPath(part, { e: i - column, f: j - row });
    }
    return path;
  };
  // Draws the edges of all given ranks before any surface, so that roads open into each other at
  // crossings. An edge adds one pixel on either side. At zoom 13 a quarter has 64 pixels and rank
  // 0 would get 0.024 * 64 = 1.5, so its least width of 3 applies.
  const lay = (ranks: number[]) => {
    for (const edged of [true, false]) {
      for (const rank of ranks) {
        const [width, least, colour, edge] = roads[rank];
        const wide = Math.max(width, least / size);
        stroke(pen, edged ? edge : colour, wide + (edged ? 2 / size : 0), every(rank));
      }
    }
  };
  fill(pen, green, every('park'));
  fill(pen, grounds, every('public'));
  fill(pen, water, every('lake'));
  if (zoom > 15) fill(pen, homes, every('homes'));
  // Rank 2 appears from zoom 13, rank 5 from zoom 16. These streets lie under the river, while
  // ranks 0 and 1 are drawn after it and cross it like bridges.
  lay([5, 4, 3, 2].filter((rank) => rank <= zoom - 11));
  pen.lineCap = 'round';
  stroke(pen, green, river * 1.5, every('river'));
  stroke(pen, water, river, every('river'));
  lay(zoom > 11 ? [1, 0] : [0]);
}

/** From far away only the cities show, and the highways between neighbours. */
function drawCountry(pen: OffscreenCanvasRenderingContext2D, size: number): void {
  const towns = new Path2D();
  const highways = new Path2D();
  for (const city of cities) {
    const { x, y } = toSpot(city);
    towns.moveTo(x, y);
    towns.arc(x, y, 9, 0, 2 * Math.PI);
    const away = (other: City) => distance(city, other);
    // Index 0 is the city itself, at distance 0, so the slice leaves its three nearest neighbours.
    // The sort needs a copy because the list is shared.
    for (const other of [...cities].sort((one, two) => away(one) - away(two)).slice(1, 4)) {
      const end = toSpot(other);
      // The same from either end, so two cities that pick each other get one curve drawn twice,
      // not two different ones.
      const bend = Math.abs(end.x - x) / 8;
      highways.moveTo(x, y);
      highways.quadraticCurveTo((x + end.x) / 2, (y + end.y) / 2 + bend, end.x, end.y);
    }
  }
  fill(pen, homes, towns);
  stroke(pen, roads[0][3], 3.5 / size, highways);
  stroke(pen, roads[0][2], 2 / size, highways);
}

function fill(pen: OffscreenCanvasRenderingContext2D, colour: string, shape: Path2D): void {
  pen.fillStyle = colour;
  pen.fill(shape);
}

function stroke(pen: OffscreenCanvasRenderingContext2D, colour: string, width: number, shape: Path2D): void {
  pen.strokeStyle = colour;
  pen.lineWidth = width;
  pen.stroke(shape);
}

/** What a quarter is drawn of; a number is the rank of its roads. */
type Shape = Landmark['use'] | 'homes' | 'river' | number;

/** The shapes of one quarter, measured from its own corner, for every tile that shows a part of it. */
interface Sheet {
  i: number;
  j: number;
  shapes: Map<Shape, Path2D>;
}

const sheets = new Map<string, Sheet>();

/**
 * Takes the sheet from the cache or draws it. The cuts belong to the key because the shapes depend
 * on them. A full cache is emptied at once; a tile in progress still holds the sheets it has
 * collected.
 */
function sheetOf(i: number, j: number, cuts: number): Sheet {
  const key = `${i} ${j} ${cuts}`;
  let sheet = sheets.get(key);
  if (!sheet) {
    if (sheets.size > 3000) sheets.clear();
    sheets.set(key, (sheet = drawSheet(i, j, cuts)));
  }
  return sheet;
}

function drawSheet(i: number, j: number, cuts: number): Sheet {
  const { roads: around, streets, blocks } = quarter(i, j, cuts);
  const shapes = new Map<Shape, Path2D>();
  const path = (shape: Shape) => {
    const path = shapes.get(shape) ?? new Path2D();
    shapes.set(shape, path);
    return path;
  };
  // The other two roads belong to the next quarters.
  for (const { from, to, rank, river } of [around[0], around[3], ...streets] satisfies Street[]) {
    const line = path(river ? 'river' : rank);
    line.moveTo(from.x - i, from.y - j);
    line.lineTo(to.x - i, to.y - j);
  }
  for (const block of blocks) {
    const corners = block.corners.map(({ x, y }) => ({ x: x - i, y: y - j })) as Corners;
    const use = block.landmark?.use;
    // A lake block is laid out as park first, and the water, inset below, leaves a green border.
    if (use) outline(path(use === 'public' ? 'public' : 'park'), corners);
    if (use === 'lake') shore(path('lake'), inset(corners, 0.88));
    if (use === 'public') outline(path('homes'), inset(corners, 0.45));
    if (!use && cuts === 7) build(path('homes'), corners, block);
  }
  return { i, j, shapes };
}

function inset(corners: Corners, part: number): Corners {
  const middle = between(corners[0], corners[2], 0.5);
  return corners.map((corner) => between(middle, corner, part)) as Corners;
}

function outline(path: Path2D, [first, ...others]: Spot[]): void {
  path.moveTo(first.x, first.y);
  for (const { x, y } of others) path.lineTo(x, y);
  path.closePath();
}

/**
 * Each corner only pulls the curve, which runs from the middle of one side to the middle of the
 * next. The fourth curve ends where the first began, so the outline closes by itself.
 */
function shore(path: Path2D, corners: Corners): void {
  const start = between(corners[3], corners[0], 0.5);
  path.moveTo(start.x, start.y);
  corners.forEach((corner, index) => {
    const end = between(corner, corners[(index + 1) % 4], 0.5);
    path.quadraticCurveTo(corner.x, corner.y, end.x, end.y);
  });
}

/** Two rows of houses, back to back along the longer sides of the block. */
function build(path: Path2D, [a, b, c, d]: Corners, { seed }: Block): void {
  // Across is 0 on the side from a to b and 1 on the side from d to c. Both arguments are shares,
  // so the margin is divided by the side lengths.
  const at = (along: number, across: number) => between(between(a, b, along), between(d, c, along), across);
  const margin = 0.009;
  const [ends, front] = [margin / length(a, b), margin / length(b, c)];
  // A side of 0.3 gives (0.3 - 0.018) / 0.019 = 14.8, so 15 houses in a row.
  const count = Math.max(1, Math.round((length(a, b) - 2 * margin) / 0.019));
  const width = (1 - 2 * ends) / count;
  for (let index = 0; index < 2 * count; index++) {
    // Depends on seed and index alone, so a redrawn block keeps its houses. Below 0.1 the plot
    // stays empty. A seed of 0.5 gives 3959.5 % 1 = 0.5 for index 0, a house that reaches back to
    // 0.47 - 0.16 * 0.5 = 0.39, and 0 for index 1, a gap.
    const chosen = (seed * 7919 * (index + 1)) % 1;
    const back = 0.47 - 0.16 * ((chosen * 13) % 1);
    if (chosen < 0.1 || back < front) continue;
    const left = ends + width * (index >> 1);
    const right = left + width * (chosen < 0.3 ? 1 : 0.86);
    // Odd indexes mirror the even ones on the opposite side. The back stays at 0.47 or less, so
    // the two rows keep apart at the middle.
    const [near, far] = index % 2 ? [1 - front, 1 - back] : [front, back];
    outline(path, [at(left, near), at(right, near), at(right, far), at(left, far)]);
  }
}

function drawLabel(pen: OffscreenCanvasRenderingContext2D, label: Label, x: number, y: number): void {
  // Half the text is as far as it can reach in any direction, however it is turned; the 12 leaves
  // room for the dot's offset.
  const reach = label.width / 2 + 12;
  if (x < -reach || y < -reach || x > 256 + reach || y > 256 + reach) return;
  pen.save();
  pen.translate(x, y);
  if (label.dot) {
    const dot = new Path2D();
    dot.arc(0, 0, 4, 0, 2 * Math.PI);
    stroke(pen, '#ffffff', 2, dot);
    fill(pen, label.dot, dot);
    // Moving before the rotation puts the name straight below the dot, whatever the angle.
    pen.translate(0, 12);
  }
  pen.rotate(label.angle);
  pen.font = label.font;
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  pen.lineJoin = 'round';
  pen.lineWidth = 3;
  pen.strokeStyle = 'rgb(255 255 255 / 85%)';
  // The pale outline goes first, or it would cover part of the letters.
  pen.strokeText(label.text, 0, 0);
  pen.fillStyle = label.colour;
  pen.fillText(label.text, 0, 0);
  pen.restore();
}
