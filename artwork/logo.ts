import { at, box, coral, line, shape, sunny, svg, teal, white } from './shapes';
import { font } from './type';

/** A map pin that speaks: a K in the head and two waves beside it. The tip stands at 0 0, the head ends at -72. */
const mark = (pin: string, letter: string) =>
  shape('M0 0C-8-13-32-26-32-49A32 32 0 0 1 32-49C32-26 8-13 0 0Z', pin) +
  line('M-9-64V-34M11-64L-7-49 11-34', letter, 8.5);

const waves = line('M41-65Q50-49 41-33', sunny, 7) + line('M53-75Q68-49 53-23', coral, 7);

const word = (text: string, x: number, fill: string) =>
  `<text x="${x}" y="59" font-family="${font}" font-size="54" font-weight="800" letter-spacing="-2" fill="${fill}">${text}</text>`;

export const logoPictures = {
  'icont.png': {
    art: svg(
      325,
      90,
      at(36, 88, mark(teal, white) + waves) + word('Kelu', 110, teal) + word('App', 218, coral),
    ),
    scale: 2,
  },
  'icon/icon.png': {
    art: svg(128, 128, box(0, 0, 128, 128, 28, teal) + at(48, 106, mark(white, teal) + waves, 1.06)),
    scale: 4,
  },
  'icon/favicon.png': { art: svg(80, 80, at(40, 79, mark(teal, white), 0.94)), scale: 0.8 },
};
