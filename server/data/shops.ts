/*
 * Makes the sample shops, one for each place that `places` returns, and derives type, name, phone,
 * rating and the rest from the shop's index. `types` feeds both the list of shop types and the
 * shops themselves, so the two agree on ids. `shopTerms` works from a shop's id alone and
 * `shopRow` narrows a kept shop for a search.
 */
import type { Shop, ShopType } from '../../api/products';
import type { Ground } from './ground';
import { pick, pictureFlags, shopPictures } from './pick';
import { address, nameOf, places } from './places';
import type { Rated } from './ratings';

/** A shop as the server keeps it; `shopRow` is what a search tells of it. */
export interface KeptShop extends Shop, Rated {
  shopemail: string;
  /** "1" when the shop also delivers, "0" when its customers fetch what they buy. */
  chkdl: '0' | '1';
}

/**
 * The order matters: a type's id is its position plus one, so a row inserted in the middle
 * renumbers the types after it and gives most shops another type.
 */
const types: [name: string, shops: string[]][] = [
  [
    'Grocery',
    [
      'Sri Murugan Stores',
      'Annapoorna Provisions',
      'Daily Needs Mart',
      'Nilgiri Supermarket',
      'Saravana Maligai',
    ],
  ],
  [
    'Vegetables & Fruits',
    ['Green Basket', 'Koyambedu Fresh', 'Farmers’ Corner', 'Ooty Vegetables', 'Pazhamudhir Fruit Stall'],
  ],
  [
    'Restaurant',
    ['Hotel Udupi Krishna', 'Madras Mess', 'Spice Garden', 'Thalappa Biryani House', 'Malabar Kitchen'],
  ],
  ['Bakery', ['Iyengar Bakery', 'Sweet Oven', 'Royal Cakes', 'Daily Bread', 'Butter & Bun']],
  [
    'Medical',
    ['Apex Medicals', 'Jeevan Pharmacy', 'City Care Medicals', 'Lakshmi Pharma', 'Good Health Pharmacy'],
  ],
  [
    'Stationery',
    ['Student Book Centre', 'Paper Ground', 'Saraswathi Stationers', 'Ink & Quill', 'Campus Xerox'],
  ],
  [
    'Electronics',
    ['Bharat Electronics Point', 'Digital Corner', 'Star Mobiles', 'Vision Electronics', 'Sound & Screen'],
  ],
  [
    'Clothing',
    ['Kanchi Silks', 'Ganesh Textiles', 'Trendy Threads', 'Little Stars Kidswear', 'Pothys Cotton House'],
  ],
  [
    'Hardware',
    ['Sri Balaji Hardware', 'Universal Tools', 'Perfect Paints', 'Modern Sanitaryware', 'Nuts & Bolts'],
  ],
  [
    'Milk',
    ['Aavin Milk Parlour', 'Gokulam Dairy', 'Nandini Milk Booth', 'Fresh Farm Milk', 'Kamadhenu Dairy'],
  ],
  [
    'Meat & Fish',
    ['Marina Fish Stall', 'Halal Meat Centre', 'Country Chicken Corner', 'Sea Catch', 'Prime Cuts'],
  ],
  ['Flowers', ['Malligai Flowers', 'Rose Garden Florist', 'Poomalai', 'Jasmine Corner', 'Bouquet House']],
];

export const shopTypes: ShopType[] = types.map(([shoptype], index) => ({
  shopid: String(index + 1),
  shoptype,
  shopicon_dir: '1',
}));

export function shops(ground: Ground): KeptShop[] {
  return places(ground, 0, 60, 60).map((place, index) => {
    // Shops take the twelve types in turn. Index 14 gets type 2, "Restaurant" with `shopid` "3",
    // and asks `nameOf` for name 1, as it is in the second round.
    const type = index % types.length;
    // Index 3 and every fifth after it have an empty rating, for which `ratingsOf` gives no
    // samples; index 4 gets 3.4 + 1.2 = "4.6". The round is added in `active` because twelve is a
    // multiple of six: without it, types 4 and 10 would have 0 in every round.
    return {
      mapid: String(101 + index),
      shopid: shopTypes[type].shopid,
      shopname: nameOf(types[type][1], Math.floor(index / types.length)),
      shopaddress: address(index),
      shopphone: String(9840010001 + index),
      shopemail: `shop${101 + index}@example.com`,
      ...place,
      rating: index % 5 === 3 ? '' : (3.4 + ((index * 7) % 16) / 10).toFixed(1),
      // Of each type some are open.
      active: (index + Math.floor(index / types.length)) % 6 === 4 ? 0 : 1,
      ...pictureFlags(`shop_accets/mer_pro_pic/${101 + index}`, shopPictures),
      chkdl: index % 5 < 3 ? '1' : '0',
    };
  });
}

/** What a shop takes for a delivery, and when it wants its money. */
export function shopTerms(mapid: string) {
  // The terms are computed, not stored, so an id has the same terms each time. For "103" the
  // remainder by three is 1, which gives `pymntmd` "2" and `pymntvlblty` "0".
  const index = Number(mapid);
  return {
    dlvrymnt: '30',
    frdlvry: index % 4 === 0 ? '1' : '0',
    pymntmd: String(3 - (index % 3)),
    pymntvlblty: index % 3 === 1 ? '0' : '1',
  };
}

export function shopRow(shop: KeptShop): Shop {
  // `shopemail`, `chkdl` and `ratings` stay out of search results. A new member of the shop gets
  // into them only when it is listed here.
  return pick(shop, [
    'mapid',
    'shopid',
    'shopname',
    'shopaddress',
    'shopphone',
    'lat',
    'lng',
    'rating',
    'active',
    'menucard',
    'menucard1',
    'menucard2',
  ]);
}
