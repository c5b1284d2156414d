/** The colours of all pictures: a main one, its shade and its pale ground. */
export const teal = '#2193a2';
export const coral = '#f2784b';
export const sunny = '#f6b93b';
export const leaf = '#5bb377';
export const berry = '#d64550';
export const violet = '#7d6cc4';
export const sky = '#3f8fd2';
export const ink = '#17323a';
export const white = '#ffffff';

/**
 * The keys are the colour values themselves, so changing a colour above keeps its entry here, but
 * not a shade that fits.
 */
const shades: Record<string, [dark: string, pale: string]> = {
  [teal]: ['#176e7a', '#d9eff1'],
  [coral]: ['#d35a30', '#fde8df'],
  [sunny]: ['#d9951a', '#fef2d4'],
  [leaf]: ['#3f8c5a', '#e1f3e6'],
  [berry]: ['#aa2f3b', '#fbe3e4'],
  [violet]: ['#5c4ba3', '#eae6f8'],
  [sky]: ['#2c6ca8', '#dfecf8'],
  [ink]: ['#0d2229', '#e6edef'],
  [white]: ['#dbe7ea', '#ffffff'],
};

/**
 * A colour without an entry comes back unchanged: dark('#4aa067') is '#4aa067'.
 */
export const dark = (colour: string) => shades[colour]?.[0] ?? colour;
export const pale = (colour: string) => shades[colour]?.[1] ?? colour;

export const circle = (x: number, y: number, r: number, fill: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${fill}"/>`;

export const oval = (x: number, y: number, rx: number, ry: number, fill: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}"/>`;

export const box = (x: number, y: number, width: number, height: number, r: number, fill: string) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${r}" fill="${fill}"/>`;

/**
 * Overlapping outlines follow the default fill rule of SVG; a hole that depends on evenodd needs a
 * path of its own.
 */
export const shape = (d: string, fill: string) => `<path d="${d}" fill="${fill}"/>`;

/**
 * The round ends reach half the width past the path: a stroke of 22 from y 24 to 46 covers y 13 to
 * 57.
 */
export const line = (d: string, stroke: string, width = 4) =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

/** Art moved to a place, scaled (a negative scale mirrors it) and turned. */
export const at = (x: number, y: number, art: string, scale = 1, turn = 0) =>
  `<g transform="translate(${x} ${y}) scale(${scale} ${Math.abs(scale)}) rotate(${turn})">${art}</g>`;

/**
 * The size equals the viewBox, so one unit is one CSS pixel and the scale of a Picture alone sets
 * the pixels of the file: 390 wide at scale 2 gives 780.
 */
export const svg = (width: number, height: number, art: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}">${art}</svg>`;
