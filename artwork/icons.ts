/*
 * Collects the app's small pictures into one flat record, from a path such as img/home.png to SVG
 * art and a scale. The art comes from three sources: ionicons files read from disk and recoloured,
 * drawings of the objects module, and shapes composed here. Small builders wrap each source in a
 * canvas of fitting size, and the groups table calls them while the module loads. The builders
 * held in constants must therefore stand above that table, or loading fails on a constant not yet
 * set. Nothing is written to disk here; the last statement only joins folder and name into the
 * exported keys.
 */
import { readFileSync } from 'node:fs';
import { object, objects, type ObjectName } from './objects';
import { pin } from './places';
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
  shape,
  sky,
  svg,
  teal,
  violet,
  white,
} from './shapes';
import { lines } from './type';

/** A plain icon of the app's icon set in one colour, 24 wide. */
function glyph(name: string, colour: string): string {
  // The path is resolved from this module and not from the working directory, so the package must
  // lie in the node_modules folder one level above artwork. The read is synchronous, and the table
  // below calls this while loading, so a misspelled icon name throws and stops the import of the
  // whole module instead of leaving one picture empty. The name is a plain string that the
  // compiler can't check against the package. Nothing is cached: phone_call and call each read
  // call.svg again.
  const file = readFileSync(
    new URL(`../node_modules/ionicons/dist/svg/${name}.svg`, import.meta.url),
    'utf8',
  );
  // Only the inner drawing may stay, as the result is placed inside another svg element by the
  // callers. Taking off the outer tag also drops its viewBox, which is why the size has to be set
  // again by the group below. Ionicons use currentColor where a stroke or fill should follow the
  // text colour around the icon; there is no such text here, so the word is replaced by the real
  // colour.
  const art = file.replace(/<\/?svg[^>]*>/g, '').replaceAll('currentColor', colour);
  // Ionicons are drawn on a grid of 512, so the factor 24 / 512 brings a point at 256 to 12, the
  // middle of the new width. The origin stays at the top left corner, and callers count on both
  // facts: 44 / 24 makes a glyph 44 wide, and placed at x 28 it reaches from 28 to 72, centred in
  // 100. The fill on the group is inherited by shapes that name none, while outline paths with a
  // fill of their own keep it.
  return `<g transform="scale(${24 / 512})" fill="${colour}">${art}</g>`;
}

/**
 * The canvas is exactly as large as the glyph, so no offset is needed and no margin is added
 * beyond what the icon itself has. Teal is the default; entries that need another meaning or
 * weight pass a colour, as berry for blood-donation, leaf for save and ink for the tab bar.
 */
const plain = (name: string, colour = teal) => ({ art: svg(24, 24, glyph(name, colour)), scale: 4 });

/**
 * The drawing goes in without being moved, since the objects are already laid out from 0 to 100,
 * the same as this canvas. ObjectName lets the compiler refuse a name that has no drawing. Several
 * entries may share one drawing, as home and home_add_icon both use the house. The builder for
 * visits can't take the drawing as it is: it goes through object to shrink it to 88 around 44 44,
 * which leaves the lower right for the guest's circle.
 */
const thing = (name: ObjectName) => ({ art: svg(100, 100, objects[name]), scale: 1.44 });

/** A place, and in front of it who or what comes there. */
const visit = (place: ObjectName, guest: string) => ({
  art: svg(100, 100, object(place, 44, 44, 88) + circle(72, 70, 28, white) + at(72, 70, guest)),
  scale: 1.44,
});

/** A rounded card with one or two letters, for a way to pay or a page elsewhere. */
const letters = (text: string, colour: string, mark = '') => ({
  art: svg(
    48,
    48,
    box(2, 2, 44, 44, 12, colour) +
      mark +
      lines([text], 24, text.length > 1 ? 32 : 34, text.length > 1 ? 22 : 28, 800, white),
  ),
  scale: 2.5,
});

/**
 * A small bank front: the roof ends at y 19 and the body starts at 21, so a gap of 2 keeps them
 * apart, and the darker roof is derived from the same colour as the body. The body is 40 wide,
 * from 4 to 44, and x 24 is its middle. Unlike the card with one or two letters above, the text
 * size is fixed at 14 and doesn't adapt to the length. It is used for words of four letters, so a
 * longer one needs a smaller size to stay inside the body.
 */
const bankTransfer = (text: string, colour: string) => ({
  art: svg(
    48,
    48,
    shape('M24 1L46 14V19H2V14Z', dark(colour)) +
      box(4, 21, 40, 25, 6, colour) +
      lines([text], 24, 38.5, 14, 800, white),
  ),
  scale: 2.5,
});

/**
 * The stamp is drawn around 0 0, moved to the middle of the canvas at 76 42 and tilted by -16
 * degrees. It fits tightly: with half its stroke the tilted outer frame reaches about 74.4
 * sideways and 40.8 up or down, against 76 and 42 available. That holds only because of the
 * rounded corners, so a larger frame or turn needs a larger canvas. The opacity sits on the outer
 * group to fade frames and word as one, and the word stays outside the inner group so that its
 * letters don't inherit the stroke.
 */
const stamp = (text: string, colour: string) => ({
  art: svg(
    152,
    84,
    at(
      76,
      42,
      `<g opacity=".82"><g fill="none" stroke="${colour}"><rect x="-71" y="-22" width="142" height="44" rx="9" stroke-width="4.5"/><rect x="-64.5" y="-15.5" width="129" height="31" rx="5" stroke-width="1.5"/></g>${lines([text], 0, 7.5, 21, 800, colour)}</g>`,
      1,
      -16,
    ),
  ),
  scale: 2.5,
});

/**
 * Shared by the ground of an empty slot and the ring around its plus, and the two must stay equal.
 * The ring is a disc of radius 13 under the coral one of 10.5, so 2.5 of it shows. The glyph
 * reaches from 24 to 76 across and from 22 to 74 down, under the badge at 73 70; in the colour of
 * the ground the ring looks like a piece cut out of the icon.
 */
const paper = '#f4fafb';

/** An empty place for a picture: dashed, with what it waits for and a plus. */
const slot = (icon: string) => ({
  art: svg(
    100,
    100,
    `<rect x="3" y="3" width="94" height="94" rx="14" fill="${paper}" stroke="#8cc4cc" stroke-width="2.5" stroke-dasharray="7 5.2"/>` +
      at(24, 22, glyph(icon, teal), 52 / 24) +
      circle(73, 70, 13, paper) +
      circle(73, 70, 10.5, coral) +
      line('M73 65V75M68 70H78', white, 2.8),
  ),
  scale: 6,
});

/** The round button that leads the map back to the phone's place. */
const gpsButton = (here: boolean) => ({
  art: svg(
    48,
    48,
    circle(24, 25, 22, '#17323a26') +
      circle(24, 23.5, 21.5, white) +
      `<circle cx="24" cy="23.5" r="8.5" fill="none" stroke="${here ? teal : '#6d858c'}" stroke-width="2.6"/>` +
      line('M24 11V15M24 32V36M11.5 23.5H15.5M32.5 23.5H36.5', here ? teal : '#6d858c', 2.6) +
      (here ? circle(24, 23.5, 4.5, teal) : ''),
  ),
  scale: 3,
});

/**
 * A map marker with its tip at 0 0, so placing it at 16 31.5 sets the tip at the middle of the
 * lower edge, half a unit inside the canvas. The head is a half circle around 0 -19: radius 11 in
 * white and 9.5 in the colour on top, which leaves a rim of 1.5. The top comes to 31.5 - 30 = 1.5,
 * so the marker nearly fills the height. Whoever changes the outline should keep the tip where it
 * is, as it is the point that marks the place.
 */
const dot = (colour: string) => ({
  art: svg(
    32,
    32,
    at(
      16,
      31.5,
      shape('M0 0C-2.5-5-11-9.5-11-19A11 11 0 0 1 11-19C11-9.5 2.5-5 0 0Z', white) +
        shape('M0-2C-2.5-6-9.5-10.5-9.5-19A9.5 9.5 0 0 1 9.5-19C9.5-10.5 2.5-6 0-2Z', colour) +
        circle(0, -19, 4, white),
    ),
  ),
  scale: 3,
});

/** Each with its folder; the names are those that the pages ask for. */
const groups: Record<string, Record<string, { art: string; scale: number }>> = {
  icon: { 'blue-dot': dot(dark(sky)), 'red-dot': dot(berry) },
  img: {
    home: plain('home'),
    phone_call: plain('call'),
    call: plain('call'),
    mail: plain('mail'),
    email: plain('mail'),
    globe: plain('globe-outline'),
    map: plain('location'),
    user: plain('person'),
    birthday: plain('calendar'),
    'blood-donation': plain('water', berry),
    gender: plain('male-female'),
    career: plain('briefcase'),
    Organization: plain('business'),
    linkedin: letters('in', teal),
    facebook: letters('f', teal),
    instagram: letters('', teal, at(10, 10, glyph('camera-outline', white), 28 / 24)),
  },
  imgs: {
    // Tab bar and side menu
    mapi: plain('map-outline', ink),
    order: plain('bag-handle-outline', ink),
    status: plain('receipt-outline', ink),
    status2: plain('list-circle-outline', ink),
    prof: plain('person-circle-outline', ink),
    sim: {
      art: svg(
        24,
        24,
        line(
          'M6 3H14L19 8V19.5Q19 21 17.5 21H6.5Q5 21 5 19.5V4.5Q5 3 6 3ZM9 11.5H15V17H9ZM12 11.5V17',
          ink,
          1.5,
        ),
      ),
      scale: 4,
    },

    // Controls
    edit: plain('create'),
    editpen: plain('pencil'),
    save: plain('checkmark-circle', leaf),
    gps: plain('locate'),
    filtercrp: plain('options'),
    filterreset: plain('refresh'),
    crtingps: gpsButton(true),
    crtoutgps: gpsButton(false),

    // Pictures that are not there
    'bill-img': slot('camera-outline'),
    req: slot('image-outline'),
    img_na: {
      art: svg(
        100,
        100,
        box(0, 0, 100, 100, 14, '#eaf1f3') +
          at(28, 16, glyph('image-outline', '#8fa6ad'), 44 / 24) +
          line('M30 20L70 58', '#eaf1f3', 7) +
          line('M30 20L70 58', '#8fa6ad', 3.4) +
          lines(['No picture'], 50, 80, 13, 700, '#5d757d'),
      ),
      scale: 4,
    },

    // Places and ways to get there
    location_pin: { art: svg(100, 100, at(50, 96, pin(berry, circle(0, -47, 9, berry)), 1.22)), scale: 1.44 },
    home: thing('house'),
    home_add_icon: thing('house'),
    work_add_icon: thing('office'),
    suitcase: thing('suitcase'),
    shopi: thing('shopping'),
    delivery: thing('scooter'),
    door_delivery: thing('parcel'),
    pickup: thing('groceries'),
    homevist: visit('house', object('hardware', 0, 0, 46)),
    cusvisit: visit('office', at(-23, -23, glyph('walk', coral), 1.9)),

    // Prices and ways to pay
    amount_icon: thing('rupee'),
    discount_icon: thing('discount'),
    bank: thing('bank'),
    noofpies: thing('pieces'),
    kg: thing('weight'),
    cashp: thing('note'),
    gglpy: letters('G', leaf),
    phnpe: letters('Pe', violet),
    pytm: letters('Pt', sky),
    neft: bankTransfer('NEFT', ink),
    imps: bankTransfer('IMPS', berry),
    amtpaid: stamp('PAID', dark(leaf)),
    cancel: stamp('CANCELLED', berry),
    ELAPSED: stamp('ELAPSED', '#5d757d'),

    // Kinds of posts and requests
    intern: thing('graduation'),
    placement: thing('suitcase'),
    project: thing('bulb'),
    parttime: thing('clock'),
    cltrls: thing('drama'),
    spts: thing('cricket'),
    crp: thing('office'),
    iv: thing('factory'),
    gs: thing('megaphone'),
    vnt: thing('ticket'),
    sponr: thing('handshake'),
    bld: thing('drop'),
  },
};

/**
 * Each folder gives a list of pairs, flatMap joins the lists, and fromEntries makes the record.
 * The folder in the key keeps equal names apart: home under img becomes img/home.png, the plain
 * glyph, while home under imgs becomes imgs/home.png, the drawn house. Without it the later one
 * would silently replace the earlier. The logo pictures also use keys beginning with icon/, so a
 * new name in that group should differ from icon and favicon. The resulting type has plain string
 * keys, so the compiler won't notice a misspelled path.
 */
export const iconPictures = Object.fromEntries(
  Object.entries(groups).flatMap(([folder, icons]) =>
    Object.entries(icons).map(([name, icon]) => [`${folder}/${name}.png`, icon]),
  ),
);
