/*
 * Composes small cards with a scene on top, a coloured band below it, and a name with one or two
 * lines of text at the bottom. The table maps file names to content, and some entries share one
 * object, so they give the same picture under two names. Scenes are laid out 185 wide and shrunk
 * by tile to the 172 of the card, which makes their numbers differ from those in the finished SVG.
 */
import { cast } from './cast';
import { object } from './objects';
import { bunting, college, pride, shop, skyline, tree } from './places';
import {
  at,
  berry,
  box,
  circle,
  coral,
  ink,
  leaf,
  line,
  pale,
  shape,
  sky,
  sunny,
  svg,
  teal,
  violet,
  white,
} from './shapes';
import { lines } from './type';

interface Tile {
  /**
   * Used twice: at full strength for the band, and as its pale partner for the ground of the whole
   * card.
   */
  colour: string;
  /**
   * Not unique, as several cards say COLLEGES; the key in tiles tells them apart.
   */
  name: string;
  text: string[];
  /** Stands on the line y 100, from x 0 to 185. */
  scene: string;
}

/**
 * Used for both clg1 and clg11, so a change here alters two files.
 */
const students: Tile = {
  colour: teal,
  name: 'COLLEGES',
  text: ['(Students or POs)'],
  scene:
    tree(14, 104, 0.6) +
    at(92, 104, college(coral), 0.56) +
    at(58, 50, cast.student, 0.56) +
    at(128, 48, cast.officer, 0.56),
};
const differentlyAbled: Tile = {
  colour: leaf,
  name: 'COLLEGES',
  text: ['(Differently Abled', 'Students or POs)'],
  scene: tree(170, 104, 0.6, '#4aa067') + at(70, 24, cast.onWheels, 0.28) + at(124, 20, cast.withCane, 0.25),
};
/**
 * The rings are centred at y 112, below the visible scene, so only their upper part shows. The
 * outermost has a radius of 215 * 0.46, about 99, and reaches up to y 13 and past both sides,
 * where the clip cuts it.
 */
const transgender: Tile = {
  colour: violet,
  name: 'COLLEGES',
  text: ['(Transgender', 'Students or POs)'],
  scene: at(92, 112, pride, 0.46) + at(92, 47, cast.proud, 0.62),
};

/** Two to a row on the front page and on the page for changing the category. */
const tiles: Record<string, Tile> = {
  bd: {
    colour: berry,
    name: 'BLOOD',
    text: ['(To reach nearby', 'Donors or Recipients)'],
    scene: at(44, 50, cast.donor, 0.55) + at(142, 48, cast.recipient, 0.55) + object('donation', 94, 38, 56),
  },
  clg1: students,
  clg11: students,
  clg2: differentlyAbled,
  clg22: differentlyAbled,
  clg3: transgender,
  clg33: transgender,
  po: {
    colour: ink,
    name: 'COLLEGES',
    text: ['(Placement Officials)'],
    scene: at(40, 104, college(teal), 0.52) + at(94, 46, cast.officer, 0.6) + object('suitcase', 158, 78, 44),
  },
  ev: {
    colour: sunny,
    name: 'EVENTS',
    text: ['(To reach nearby', 'Participants or Organizers)'],
    scene:
      shape('M92-10L20 110H78ZM92-10L164 110H106Z', '#ffffff99') +
      at(0, 10, bunting(0), 0.475) +
      at(92, 46, cast.singer, 0.56) +
      object('ticket', 30, 70, 46) +
      object('calendar', 156, 70, 42),
  },
  sv: {
    colour: coral,
    name: 'SERVICES',
    text: ['(To reach nearby', 'Professionals)'],
    scene:
      at(0, 104, skyline('#fbd3c4'), 0.475) +
      at(54, 48, cast.plumber, 0.56) +
      at(138, 48, cast.electrician, 0.56),
  },
  sh: {
    colour: sky,
    name: 'SHOPS',
    text: ['(To reach nearby', 'Merchants)'],
    scene:
      tree(16, 104, 0.66) +
      at(86, 103, shop(coral, 'groceries', ['vegetables', 'bakery', 'milk']), 0.46) +
      at(154, 48, cast.shopkeeper, 0.46),
  },
  cm: {
    colour: ink,
    name: 'WHAT NEXT?',
    text: ['Launching Soon...'],
    scene:
      [
        [22, 40, 4, sunny],
        [44, 70, 5, teal],
        [148, 34, 5, coral],
        [166, 66, 4, leaf],
        [34, 22, 3, berry],
        [132, 76, 3, violet],
      ]
        .map(([x, y, r, colour]) => circle(+x, +y, +r, String(colour)))
        .join('') +
      at(
        92,
        62,
        shape('M-9 26L0 48 9 26Z', sunny) +
          shape('M-16 8L-28 26-14 26ZM16 8L28 26 14 26Z', coral) +
          shape('M0-44Q18-26 18 4L12 28H-12L-18 4Q-18-26 0-44Z', white) +
          shape('M0-44Q10-34 14-22H-14Q-10-34 0-44Z', coral) +
          circle(0, -6, 9, teal) +
          circle(0, -6, 5.5, pale(teal)) +
          line('M-10 28H10', ink, 5),
        1,
        24,
      ),
  },
};

/**
 * The factor 172 / 185 and the shift by 1 bring the line y 100 of a scene to 1 + 93 = 94, where
 * the band begins. Things placed at 104 end a little lower and lose their feet to the clip. The
 * clip lies on the outer group and is therefore in units of the card, not of the scene. A single
 * line of text starts at 142 instead of 134, to sit nearer the middle of the space.
 */
const tile = ({ colour, name, text, scene }: Tile) =>
  svg(
    172,
    164,
    `<clipPath id="card"><path d="M0 94V14A14 14 0 0 1 14 0H158A14 14 0 0 1 172 14V94Z"/></clipPath>` +
      box(0, 0, 172, 164, 14, pale(colour)) +
      `<g clip-path="url(#card)">${at(0, 1, scene, 172 / 185)}</g>` +
      box(0, 94, 172, 3, 0, colour) +
      lines([name], 86, 117, 16.5, 800) +
      lines(text, 86, text.length === 1 ? 142 : 134, 12, 600, '#3c555d'),
  );

/**
 * The folder is part of the key, and the renderer creates it if needed. Scale 3 gives files of 516
 * by 492 pixels.
 */
export const tilePictures = Object.fromEntries(
  Object.entries(tiles).map(([name, content]) => [`infornt/${name}.png`, { art: tile(content), scale: 3 }]),
);
