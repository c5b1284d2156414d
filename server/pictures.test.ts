/*
 * Holds the drawing code to the sample data: the pictures that the records announce must exist and
 * be well formed, a record must have one to three different ones, and unknown paths must give
 * undefined.
 */
import { describe, expect, it } from 'vitest';
import { serviceTypes } from './data/professionals';
import { shopTypes } from './data/shops';
import { picture } from './pictures';
import { World } from './world';

describe('picture', () => {
  it('draws whatever the sample records announce', () => {
    const { shops, professionals, events, posts } = new World().town;
    const cards = ['menucard', 'menucard1', 'menucard2'] as const;
    const announced = [
      ...shopTypes.map(({ shopid }) => `shop_accets/shoptype_icons/${shopid}`),
      ...serviceTypes.map(({ srvctypeid }) => `srvc_accets/srvctype_icons/${srvctypeid}`),
      ...shops.flatMap((shop) =>
        cards.filter((card) => shop[card]).map((card) => `shop_accets/mer_pro_pic/${shop.mapid}/${card}`),
      ),
      ...professionals.flatMap((one) =>
        cards.filter((card) => one[card]).map((card) => `srvc_accets/srvc_pro_pic/${one.srvcid}/${card}`),
      ),
      ...events.map(({ vntid }) => `vnt_accets/vntpstr_imgs/${vntid}/avatar`),
      ...posts.map(({ pstrid }) => `clg_accets/stdpstr_imgs/${pstrid}/avatar`),
    ];
    // Collects the failing paths rather than a count, so a failed test names them.
    const missing = announced.filter((path) => !picture(`${path}.png`)?.startsWith('<svg'));
    // Must pass before the next filter runs, because that one takes for granted that each path has
    // a picture.
    expect(missing).toEqual([]);
    // A bare "&" or an unknown number would keep the browser from showing the picture.
    const broken = announced.filter((path) => /&(?!\w+;)|undefined|NaN/.test(picture(`${path}.png`)!));
    expect(broken).toEqual([]);
  });

  it('gives a record one to three different pictures', () => {
    // The ids cover each remainder of three twice, giving 2, 3, 1, 2, 3, 1 pictures.
    const counts = [1, 2, 3, 4, 5, 6].map((id) => {
      const found = ['avatar', 'avatar1', 'avatar2']
        .map((file) => picture(`vnt_accets/vntpstr_imgs/${id}/${file}.png`))
        .filter(Boolean);
      expect(new Set(found).size).toBe(found.length);
      return found.length;
    });
    expect(new Set(counts)).toEqual(new Set([1, 2, 3]));
  });

  // The first path has a known folder but an id past the last type, the next two have unknown
  // folders, and the last doesn't fit the path pattern at all.
  it.each([
    'shop_accets/shoptype_icons/99.png',
    'shop_accets/other/1.png',
    'shop_accets/constructor/1.png',
    'nothing',
  ])('has nothing at %s', (path) => expect(picture(path)).toBeUndefined());
});
