/*
 * Holds the price lists of the sample shops and professionals and turns them into rows with
 * discount and tax worked out. `itemsOf` and `rateCardOf` choose a list by type, let `read` split
 * and calculate each line, and add an id. That id carries the owner, the position and the type, so
 * `listed` can find an item again from its id alone, by building the owner's list once more.
 * Nothing is stored in between, which is why the order of the tables and the layout of the ids
 * belong together.
 */
import type { PricedRow } from '../../api/common';
import type { ShopItem } from '../../api/products';
import type { RateRow } from '../../api/services';

/** name | name in Tamil | price | pieces or hours | weight and unit | GST % | discount: "10%" or rupees */
type Line = string;

/**
 * One list for each type of shop, where `shopid` 1 is the first. The position within a list
 * becomes a single digit of the id, so a list can have nine items at most. A new item belongs at
 * the end and needs a digit in `pictured` too; inserting one earlier would make existing ids point
 * to other items.
 */
const shopItems: Line[][] = [
  [
    'Basmati Rice|பாஸ்மதி அரிசி|120|1|1 Kg|5|10%',
    'Toor Dal|துவரம் பருப்பு|165|1|1 Kg|5|',
    'Sunflower Oil|சூரியகாந்தி எண்ணெய்|142.50|1|1 Litre|5|7.50',
    'Filter Coffee Powder|காபி தூள்|210|1|500 g|5|',
    'Idli Rice|இட்லி அரிசி|58|1|1 Kg|0|',
    'Jaggery|வெல்லம்|75|1|1 Kg|0|5',
    'Turmeric Powder|மஞ்சள் தூள்|34|1|100 g|5|',
    'Washing Soap||48|4||18|10%',
  ],
  [
    'Tomato|தக்காளி|32|1|1 Kg|0|',
    'Onion|வெங்காயம்|38|1|1 Kg|0|',
    'Banana|வாழைப்பழம்|60|12||0|10%',
    'Drumstick|முருங்கைக்காய்|24|6||0|',
    'Mango|மாம்பழம்|140|1|1 Kg|0|15',
    'Coriander Leaves|கொத்தமல்லி|10|1|1 Bunch|0|',
  ],
  [
    'Masala Dosa|மசாலா தோசை|90|1||5|',
    'Chicken Biryani|சிக்கன் பிரியாணி|220|1||5|10%',
    'South Indian Meals|மதிய உணவு|140|1||5|',
    'Parotta with Salna|பரோட்டா|60|2||5|',
    'Filter Coffee|காபி|30|1||5|',
    'Curd Rice|தயிர் சாதம்|70|1||5|10',
  ],
  [
    'Plum Cake||320|1|500 g|18|10%',
    'Milk Bread|பால் ரொட்டி|45|1|400 g|0|',
    'Coconut Bun|தேங்காய் பன்|25|1||5|',
    'Butter Cookies||120|1|250 g|18|',
    'Vegetable Puff||22|1||5|',
  ],
  [
    'Digital Thermometer||240|1||12|20%',
    'First Aid Kit||450|1||12|',
    'Sanitiser||95|1|200 ml|18|',
    'Adult Masks||150|50||5|25',
    'ORS Sachets||105|5||5|',
  ],
  [
    'Long Size Notebook||72|1|200 Pages|12|',
    'Geometry Box||160|1||12|10%',
    'Gel Pens||60|6||18|',
    'Drawing Sheets||45|10||12|',
    'A4 Paper||290|1|500 Sheets|12|15',
  ],
  [
    'LED Bulb||110|1|9 W|12|10%',
    'Phone Charger||599|1||18|100',
    'Table Fan||1850|1||18|',
    'Earphones||449|1||18|20%',
    'Extension Board||320|1|4 Sockets|18|',
  ],
  [
    'Cotton Saree|பருத்தி புடவை|1250|1||5|10%',
    'Dhoti|வேட்டி|480|1|4 m|5|',
    'Kids T-Shirt||299|1||5|50',
    'Cotton Kurta||799|1||5|',
  ],
  [
    'Emulsion Paint||640|1|1 Litre|18|5%',
    'Claw Hammer||285|1||18|',
    'Door Lock||920|1||18|',
    'PVC Pipe||175|1|3 m|18|10',
  ],
  [
    'Full Cream Milk|பால்|34|1|500 ml|0|',
    'Curd|தயிர்|40|1|500 g|0|',
    'Paneer|பன்னீர்|110|1|200 g|5|10%',
    'Ghee|நெய்|345|1|500 ml|12|',
  ],
  [
    'Seer Fish|வஞ்சிரம்|780|1|1 Kg|0|',
    'Country Chicken|நாட்டுக் கோழி|420|1|1 Kg|0|20',
    'Prawns|இறால்|360|1|500 g|0|',
    'Eggs|முட்டை|72|12||0|',
  ],
  [
    'Jasmine String|மல்லிகை|60|1|1 m|0|',
    'Rose Bouquet|ரோஜா|350|12||0|10%',
    'Wedding Garland|மாலை|900|2||0|',
    'Marigold|சாமந்தி|80|1|500 g|0|',
  ],
];

/**
 * One list for each `srvctypeid`, counted from 1, with the same limit of nine lines. The fourth
 * column means hours here.
 */
const services: Line[][] = [
  [
    'Fan Installation|மின்விசிறி|250|1||18|',
    'Switchboard Repair||199.50|1||18|',
    'House Wiring Check||600|2||18|10%',
  ],
  ['Tap Repair||180|1||18|', 'Bathroom Fitting||950|3||18|100', 'Drain Cleaning||450|1||18|'],
  ['Door Repair||400|2||18|', 'Kitchen Shelf||2200|8||18|5%', 'Furniture Polish||1200|5||18|'],
  ['One Room, Two Coats||4500|10||18|10%', 'Gate Painting||900|3||18|'],
  ['Haircut|முடி வெட்டுதல்|250|1||18|', 'Facial||700|1||18|15%', 'Bridal Make-up||8500|4||18|500'],
  ['Maths, Class 10||350|1||0|', 'Spoken Hindi||300|1||0|10%', 'Physics, Class 12||450|1||0|'],
  ['AC General Service||599|1||18|', 'Gas Filling||2400|2||18|10%', 'AC Installation||1500|3||18|'],
  [
    'Kitchen Deep Cleaning||1400|4||18|',
    'Sofa Shampoo||800|2||18|100',
    'Full House Cleaning||3200|8||18|10%',
  ],
  ['City Driving||150|1||0|', 'Outstation, One Day||1200|10||0|'],
  ['Passport Photos||120|1||18|', 'Family Portrait||1800|1||18|10%', 'Wedding, One Day||25000|10||18|2000'],
];

/** The pictures of the items above: one digit for each, which counts within the type. */
const pictured = [
  '22354241',
  '214515',
  '213233',
  '12133',
  '23311',
  '12211',
  '34311',
  '2311',
  '2144',
  '1231',
  '1213',
  '2121',
];

/** The items of a shop; some shops list none and take free-text requests. */
export function itemsOf(mapid: string, shopid: string): ShopItem[] {
  // An owner without a list gets an empty one, for example `mapid` 10, and `listed` then finds
  // nothing for it.
  if (Number(mapid) % 7 === 3) return [];
  return shopItems[Number(shopid) - 1].map((line, index) => {
    const { row, quantity, weight } = read(line, index);
    // "500 g" becomes "500" and "g". An empty weight doesn't match, and both parts become empty
    // strings.
    const [, wght = '', units = ''] = /^(\S+) (.+)$/.exec(weight) ?? [];
    // The end of an id names what is on the picture: the type of shop and a thing of that type.
    const thing = shopid.padStart(2, '0') + pictured[Number(shopid) - 1][index];
    // For `mapid` 1001 and `shopid` 1, the first item gets 1001, 1, 01 and 2, joined to 10011012.
    // The type must fill two digits because `listed` cuts the id up from its end.
    return {
      ...row,
      nvntryid: `${mapid}${index + 1}${thing}`,
      qntty: quantity,
      wght,
      units,
    };
  });
}

/** The rate card of a professional; some have none. */
export function rateCardOf(srvcid: string, srvctypeid: string): RateRow[] {
  if (Number(srvcid) % 6 === 2) return [];
  return services[Number(srvctypeid) - 1].map((line, index) => {
    const { row, quantity } = read(line, index);
    return {
      ...row,
      rtcrdid: `${srvcid}${index + 1}${srvctypeid.padStart(2, '0')}${1 + (index % 2)}`,
      hrs: quantity,
    };
  });
}

/**
 * The listed items or services with these ids, which are joined with ",". Each id contains its owner and its position
 * in the list.
 */
export function listed(trade: 'shop', ids: string): ShopItem[];
export function listed(trade: 'service', ids: string): RateRow[];
/**
 * For callers that know the trade only at run time and so get either kind of row.
 */
export function listed(trade: 'shop' | 'service', ids: string): (ShopItem | RateRow)[];
export function listed(trade: 'shop' | 'service', ids: string): (ShopItem | RateRow)[] {
  const lists = { shop: itemsOf, service: rateCardOf };
  // The result keeps the order of the ids and repeats an item whose id is repeated. An id of
  // another form, or with a position that the owner's list doesn't have, adds nothing, so the
  // result can be shorter than the input.
  return ids.split(',').flatMap((id) => {
    // The owner may have any number of digits, as the last four are fixed: 10011012 splits into
    // 1001, 1, 01 and the picture's digit 2.
    const [, owner, place, type] = /^(\d+)(\d)(\d\d)\d$/.exec(id) ?? [];
    return (owner && lists[trade](owner, String(Number(type)))[Number(place) - 1]) || [];
  });
}

/**
 * The discount comes off before GST is added. Rice at 120 with 10% off and 5% GST: 12 off leaves
 * 108, the tax is 5.40 and `amt` is 113.40.
 */
function read(line: Line, index: number): { row: PricedRow; quantity: string; weight: string } {
  const [items, itemslng, price, quantity, weight, gst, discount] = line.split('|');
  const byPercentage = discount.endsWith('%');
  // `parseFloat` stops at the percent sign, where `Number` would give NaN. An empty discount
  // becomes 0.
  const off = byPercentage ? (Number(price) * parseFloat(discount)) / 100 : Number(discount);
  const after = Number(price) - off;
  const tax = (after * Number(gst)) / 100;
  // Amounts are rounded only here, on their way into text. Either the fields for a percentage or
  // those for rupees are filled, and the others stay empty. Without a discount, `amtaftrdscprz`
  // holds the full price. The index alone decides which rows lack a picture or have `flag` 2.
  return {
    row: {
      items,
      itemslng,
      itmsimg: index % 4 === 3 ? '' : '1',
      flag: index % 6 === 4 ? 2 : 1,
      orgamt: Number(price).toFixed(2),
      amt: (after + tax).toFixed(2),
      dscuntflg: discount ? '1' : '0',
      dscnttyp: discount && (byPercentage ? 'prcntg' : 'prz'),
      dscntprz: byPercentage ? '' : discount,
      dscntprcntg: byPercentage ? String(parseFloat(discount)) : '',
      dscuntprcntamt: byPercentage ? off.toFixed(2) : '',
      amtaftrdscprz: byPercentage ? '' : after.toFixed(2),
      amtaftrdscprcnt: byPercentage ? after.toFixed(2) : '',
      gst,
      gstperamt: tax.toFixed(2),
    },
    quantity,
    weight,
  };
}
