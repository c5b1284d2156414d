/*
 * Composes tall pictures, each with an arched window above a headline and a short text. The table
 * holds the content, and slide turns an entry into a whole SVG: the scene is cut off at the
 * window, while the front may reach over its edge. Both use the coordinates of the whole picture,
 * so things in them line up without conversion. The finished table goes to the renderer, which
 * takes the file names from its keys.
 */
import { cast } from './cast';
import { object, type ObjectName } from './objects';
import { skins } from './people';
import { bunting, cloud, college, pin, pride, shop, skyline, streets, tree } from './places';
import {
  at,
  berry,
  box,
  circle,
  coral,
  dark,
  leaf,
  line,
  pale,
  shape,
  sunny,
  svg,
  teal,
  violet,
  white,
} from './shapes';
import { lines } from './type';

/** A round picture that floats beside the people. */
const token = (name: ObjectName, x: number, y: number, ground: string, r = 33) =>
  circle(x, y, r + 5, white) + circle(x, y, r, ground) + object(name, x, y, r * 1.25);

/** Somebody in the crowd, seen from behind. */
const fan = (x: number, y: number, skin: string, hair: string, top: string, scale = 0.86) =>
  at(
    x,
    y,
    line('M0 16V44', skin, 22) +
      line('M42 66L62 22', top, 22) +
      line('M62 22L58-26', skin, 16) +
      circle(-27, 4, 6, skin) +
      circle(27, 4, 6, skin) +
      shape('M-29 0A29 33 0 0 1 29 0Q29 24 16 30H-16Q-29 24-29 0Z', hair) +
      shape('M-52 120V76Q-50 44-18 42Q0 50 18 42 50 44 52 76V120Z', top),
    scale,
  );

interface Slide {
  /**
   * Its pale partner fills the window. A colour that shapes does not list would fill it at full
   * strength, because pale returns it unchanged.
   */
  colour: string;
  /**
   * The pairs here and in text are fixed at two lines because slide puts both blocks at fixed
   * heights, 548 and 636, and does not measure them.
   */
  headline: [string, string];
  text: [string, string];
  /** Stands in the window, 390 wide, its sill at 480. */
  scene: string;
  /** Lies over the edge of the window. */
  front?: string;
}

/**
 * Scenes are listed from back to front. The ground in colleges starts at y 388 and comes after the
 * trees, whose feet are at 400, so it hides them; the people come after the ground and stay whole.
 * In events, the scale of -0.86 mirrors the first fan: the raised hand, at x 58 in the drawing,
 * lands near 28 instead of 128.
 */
const slides: Record<string, Slide> = {
  blood: {
    colour: berry,
    headline: ['Find blood donors', 'near you'],
    text: ['Ask everybody around in minutes,', 'or give blood yourself'],
    scene: streets + at(110, 324, cast.donor) + at(284, 318, cast.recipient),
    front: object('donation', 197, 236, 130) + at(70, 240, pin(berry, 'O+')) + at(322, 218, pin(berry, 'B+')),
  },
  colleges: {
    colour: teal,
    headline: ['Internships and jobs', 'come to you'],
    text: ['For students and placement', 'officers of every college'],
    scene:
      cloud(112, 172) +
      cloud(268, 140, 0.8) +
      at(195, 390, college(coral), 1.2) +
      tree(50, 400, 1.2) +
      tree(346, 400, 1.3) +
      box(0, 388, 390, 100, 0, '#a8d9b7') +
      at(122, 292, cast.student) +
      at(252, 284, cast.officer, 1.02),
    front: token('suitcase', 64, 206, pale(coral)) + token('graduation', 330, 204, pale(sunny)),
  },
  colleges_dis: {
    colour: leaf,
    headline: ['Equal chances', 'for every student'],
    text: ['Careers and events', 'for differently abled students'],
    scene:
      cloud(128, 160, 0.9) +
      at(214, 390, college(teal), 1.1) +
      tree(350, 400, 1.3, '#4aa067') +
      box(0, 388, 390, 100, 0, '#9ed3af') +
      shape('M0 480V446L390 424V480Z', '#d7dfe0') +
      at(134, 226, cast.onWheels, 0.83) +
      at(284, 226, cast.withCane, 0.7),
    front: token('suitcase', 60, 218, pale(teal)) + token('trophy', 334, 186, pale(violet)),
  },
  colleges_tg: {
    colour: violet,
    headline: ['Study, work and', 'shine with pride'],
    text: ['Careers and events', 'for transgender students'],
    scene:
      at(195, 424, pride) +
      at(82, 334, cast.friend, 0.94) +
      at(308, 334, cast.mate, 0.94) +
      at(195, 276, cast.proud, 1.18),
    front: token('graduation', 64, 200, pale(sunny)) + token('laptop', 326, 200, pale(teal)),
  },
  events: {
    colour: sunny,
    headline: ['Events around', 'the corner'],
    text: ['Choose a day, get your ticket', 'and check in by QR code'],
    scene:
      shape('M195 80L20 420H130ZM195 80L370 420H260Z', '#ffffff77') +
      bunting(146) +
      box(30, 380, 330, 110, 8, dark(coral)) +
      box(22, 368, 346, 18, 6, coral) +
      at(195, 196, cast.singer, 0.62) +
      fan(78, 424, skins[2], '#3b2a25', teal, -0.86) +
      fan(188, 432, skins[0], '#2b1f1d', violet) +
      fan(306, 422, skins[3], '#4a332b', leaf),
    front: token('ticket', 64, 226, pale(teal)) + token('calendar', 326, 226, pale(violet)),
  },
  services: {
    colour: coral,
    headline: ['Trusted hands', 'for your home'],
    text: ['Electricians, plumbers, tutors', 'and many more near you'],
    scene:
      at(0, 430, skyline('#f9cfbf')) +
      box(0, 428, 390, 60, 0, '#f6bfa9') +
      at(112, 308, cast.plumber, 1.04) +
      at(286, 310, cast.electrician, 1.02),
    front:
      token('bulb', 62, 222, pale(teal)) +
      token('tap', 196, 140, pale(sunny)) +
      token('roller', 328, 222, pale(leaf)),
  },
  'm-commerce': {
    colour: teal,
    headline: ['Your neighbourhood', 'shops in one place'],
    text: ['Order, pay and have it brought', 'home, or pick it up'],
    scene:
      cloud(92, 190, 0.9) +
      cloud(284, 150, 0.8) +
      tree(352, 428, 1.1) +
      box(0, 422, 390, 70, 0, '#b5dfe4') +
      at(190, 428, shop(coral, 'groceries', ['vegetables', 'bakery', 'milk']), 1.3) +
      at(300, 306, cast.shopkeeper, 0.74),
    front: object('scooter', 90, 432, 128) + at(90, 340, pin(teal, object('house', 0, -48, 34))),
  },
};

/**
 * The window runs from x 26 to 364, which is 338 wide, so the radius of 169 makes its top a half
 * circle that peaks at y 249 - 169 = 80. Moving a side means changing the radius as well. The
 * beams of light in events start at that peak.
 */
const frame = 'M26 448V249A169 169 0 0 1 364 249V448Q364 480 332 480H58Q26 480 26 448Z';

/**
 * The clip sits on a group around the ground and the scene, so parts that run past the window,
 * such as grounds that end below the sill, are cut off. front is added after that group and stays
 * whole. Its default is an empty string because undefined would be printed as a word into the SVG.
 */
const slide = ({ colour, headline, text, scene, front = '' }: Slide) =>
  svg(
    390,
    760,
    box(0, 0, 390, 760, 0, white) +
      `<clipPath id="frame"><path d="${frame}"/></clipPath>` +
      `<g clip-path="url(#frame)">${shape(frame, pale(colour))}${scene}</g>` +
      front +
      lines(headline, 195, 548, 32, 800) +
      lines(text, 195, 636, 17.5, 600, '#4a626a'),
  );

/**
 * The key becomes the path below the assets folder, and its ending makes the renderer send the
 * picture through pngquant. Scale 2 gives files of 780 by 1520 pixels.
 */
export const slidePictures = Object.fromEntries(
  Object.entries(slides).map(([name, content]) => [`${name}.png`, { art: slide(content), scale: 2 }]),
);
