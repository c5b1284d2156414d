/*
 * Draws the pictures for forms, cards and list heads as SVG strings, keyed by file name and each
 * with a scale. The small builders at the top draw around their own origin, and `at` then places
 * them on the canvas, so one phone or bubble serves several pictures. Parts are joined from back
 * to front, since later markup covers earlier markup. `img/6.png` is made here because the
 * numbering of the bands leaves that place free.
 */
import { cast } from './cast';
import { object } from './objects';
import { bunting, college, skyline } from './places';
import {
  at,
  berry,
  box,
  circle,
  coral,
  dark,
  ink,
  leaf,
  line,
  oval,
  pale,
  shape,
  sunny,
  svg,
  teal,
  white,
} from './shapes';

/**
 * The body reaches from -48 to 48 across and from -88 to 88 down, with the screen inside it from
 * -41 to 41 and from -80 to 80. The content is painted last and is not clipped, so it has to fit
 * the screen by its own measures.
 */
const phone = (screen: string, content: string) =>
  box(-48, -88, 96, 176, 17, ink) +
  box(-41, -80, 82, 160, 10, screen) +
  box(-12, -76, 24, 5, 2.5, ink) +
  content;

/** A message that comes from the left, with its text around 0 0. */
const bubble = (colour: string, text: string) =>
  shape('M-62-22Q-62-36-48-36H48Q62-36 62-22V14Q62 28 48 28H-28L-50 46V28Q-62 26-62 14Z', colour) + text;

/**
 * Six dots, 17 apart, from x -42 to 43: the first four are solid white and the last two faint,
 * like a code being typed. White needs a coloured bubble beneath it. In `otp.png` the bubble is
 * mirrored and the digits are added outside the mirrored group, so that they still fill from the
 * left.
 */
const digits =
  [0, 1, 2, 3, 4, 5].map((i) => circle(-42 + i * 17, 6, 5.5, i < 4 ? white : '#ffffff66')).join('') +
  line('M-42-16H4', '#ffffff99', 6);

/**
 * Ends at y 5, which leaves the lower half of the screen to `rows`. The body is painted after the
 * shackle and hides its lower ends.
 */
const lock =
  circle(0, -22, 27, pale(coral)) +
  line('M-8-22V-30A8 8 0 0 1 8-30V-22', coral, 5) +
  box(-14, -24, 28, 21, 5, coral) +
  circle(0, -14, 3, white);

/**
 * Spans y -56 to 6, so like the lock it fits above `rows`; the tick comes second to lie on top.
 */
const shield =
  shape('M0-56Q16-46 30-46 32-10 0 6-32-10-30-46-16-46 0-56Z', leaf) + line('M-12-27L-3-17 13-35', white, 7);

/**
 * Two lines of mock text at y 26 and 42, the second one shorter, within the width of the phone's
 * screen.
 */
const rows = line('M-26 26H26M-26 42H12', '#d3e2e5', 7);

/**
 * The upper right corner is cut off by the step from 10 to 28 across and from -38 to -20 down. The
 * colour tells the two cards of `upda1.png` apart: one lies outside, the other is the content of
 * the phone that the arrow points to.
 */
const sim = (colour: string) =>
  shape('M-26-38H10L28-20V38Q28 44 22 44H-20Q-26 44-26 38Z', colour) +
  box(-15, -8, 32, 36, 5, sunny) +
  line('M-15 10H17M1-8V28', dark(sunny), 3);

/** Stands for every user alike. */
const user = svg(
  100,
  100,
  `<clipPath id="round"><circle cx="50" cy="50" r="50"/></clipPath><g clip-path="url(#round)">${circle(50, 50, 50, pale(teal))}${circle(50, 39, 18, teal)}${oval(50, 98, 35, 34, teal)}</g>`,
);

/**
 * The background goes first, as it would cover the scene otherwise. The lower edge is y 180, which
 * is why the skyline of the placement picture is set there.
 */
const wide = (colour: string, scene: string) => ({
  art: svg(390, 180, box(0, 0, 390, 180, 0, pale(colour)) + scene),
  scale: 2,
});

/** Pictures that stand over a form, in a card or at the head of a list. */
export const cardPictures = {
  'img/6.png': {
    art: svg(
      300,
      200,
      circle(142, 100, 98, pale(teal)) +
        at(106, 100, phone(white, lock + rows)) +
        at(206, 76, bubble(teal, digits)),
    ),
    scale: 2.5,
  },
  'otp.png': {
    art: svg(
      300,
      200,
      circle(158, 100, 98, pale(coral)) +
        at(196, 100, phone(white, shield + rows)) +
        at(92, 84, `<g transform="scale(-1 1)">${bubble(coral, '')}</g>` + digits),
    ),
    scale: 2.5,
  },
  'upda1.png': {
    art: svg(
      300,
      160,
      oval(150, 82, 142, 76, pale(teal)) +
        at(66, 82, sim('#9fb6bc'), 1.1, -8) +
        line('M112 82H152M140 68L154 82 140 96', coral, 8) +
        at(218, 80, phone(white, sim(teal)), 0.8),
    ),
    scale: 2.5,
  },
  'imgs/profile.png': { art: user, scale: 2.64 },
  'screen/event.jpeg': wide(
    sunny,
    shape('M195-30L40 190H130ZM195-30L350 190H260Z', '#ffffff99') +
      bunting(10) +
      box(70, 152, 250, 40, 6, coral) +
      at(195, 62, cast.singer, 0.56) +
      object('ticket', 76, 96, 84) +
      object('calendar', 312, 98, 70),
  ),
  'screen/blood.jpeg': wide(
    berry,
    object('donation', 195, 78, 96) + at(88, 72, cast.donor, 0.84) + at(302, 70, cast.recipient, 0.84),
  ),
  'screen/placement.png': wide(
    teal,
    at(0, 180, skyline('#bfe2e6')) +
      at(195, 186, college(coral), 0.9) +
      at(92, 72, cast.student, 0.8) +
      at(300, 70, cast.officer, 0.8),
  ),
  // For the upper and the lower right corner of a card.
  'img/blue.png': {
    art: svg(64, 64, shape('M64 0H0Q4 58 64 64Z', pale(teal)) + shape('M64 0H24Q26 36 64 40Z', '#9fd3da')),
    scale: 3,
  },
  'img/green.png': {
    art: svg(64, 64, shape('M64 64H0Q4 6 64 0Z', pale(leaf)) + shape('M64 64H24Q26 28 64 24Z', '#a9dab8')),
    scale: 3,
  },
};
