import type { Coordinate } from '../../api/common';
import { fullTotal } from '../../app/rules/money';
import type { PaymentMode } from '../../app/rules/payment';
import { totals } from '../../app/rules/prices';
import { type Ground, daysAgo } from './ground';
import { listed } from './items';
import { pictureFlags } from './pick';
import { professionalTerms } from './professionals';
import { shopTerms } from './shops';

export const requestPictures = ['reqimg1', 'reqimg2', 'reqimg3'] as const;
export const answerPictures = ['orderimg1', 'orderimg2', 'orderimg3'] as const;

type PictureName = (typeof requestPictures)[number] | (typeof answerPictures)[number] | 'scrnsht';

/** What is to pay, in rupees. */
export interface Price {
  /** Before discount and tax. */
  list: number;
  discount: number;
  tax: number;
  total: number;
}

/** The moments at which an order reached its states. */
interface Moments {
  sent: Date;
  answered?: Date;
  paid?: Date;
  /** Dispatched or packed; at a visit, the professional has come. */
  started?: Date;
  done?: Date;
}

/** An order of a shop or of a professional as the server keeps it. Codes are those of app/rules/order-states. */
export interface KeptOrder {
  id: string;
  trade: 'shop' | 'service';
  /** The customer's id. */
  customer: string;
  /** The shop's or the professional's id. */
  other: string;
  active: number;
  shppd: number;
  at: Moments;
  /** True if the order is delivered, or if the professional comes to the customer. `place` says where. */
  home: boolean;
  place: { address: string; lat: Coordinate; lng: Coordinate };
  text: string;
  /** The ids of what was chosen from a list, and how many of each; empty for a free-text request. */
  items: string;
  counts: string;
  pictures: Partial<Record<PictureName, string>>;
  price?: Price;
  mode?: PaymentMode;
  /** Why one side denied, and the shop's choice among the usual reasons. */
  reason?: string;
  selectrsn?: string;
  /** The order whose fee covers this one. */
  follows?: string;
  rating?: { rating: number; ratetext: string; datefdbck: string };
  ends: Date;
}

type Sample = Partial<KeptOrder> & Pick<KeptOrder, 'active'>;

const rated = (ground: Ground) => ({ rating: 5, ratetext: 'Quick and friendly', datefdbck: ground.day(-2) });
const own = 'Sorry, we close early today';

const shopSamples = (ground: Ground): Sample[] => [
  { active: 0, other: '101', text: 'Two kilos of idli rice and a packet of camphor' },
  // Three replies that wait for the customer. They take payment now or later, later only, and now only.
  { active: 3, other: '102', text: 'Vegetables for a week, for four people' },
  { active: 3, other: '103', home: false, text: 'Fifteen meals for Sunday noon' },
  { active: 3, other: '104', text: 'A birthday cake with the name Meena' },
  { active: 3, other: '99', text: 'A dozen school notebooks' },
  { active: 1, other: '105', text: 'The medicines of this prescription' },
  { active: 4, other: '102', items: '1021022,1023024', counts: '2,1', shppd: 2, mode: 'gglpy' },
  { active: 10, other: '108', home: false, shppd: 1, mode: 'imps' },
  { active: 6, other: '102', items: '1022021,1024025', counts: '1,2' },
  { active: 8, other: '106', home: false, shppd: 1, mode: 'neft', text: 'Geometry boxes for class 8' },
  { active: 9, other: '111', shppd: 1, text: 'One kilo of seer fish, cleaned' },
  { active: 9, other: '102', items: '1023024', counts: '2', home: false, shppd: 1, rating: rated(ground) },
  { active: 2, other: '107', text: 'A charger for an old telephone' },
  { active: 5, other: '109', text: 'White paint for two rooms', reason: 'Too expensive', selectrsn: '0' },
  { active: 7, other: '112', shppd: 2, mode: 'gglpy', selectrsn: '1' },
  { active: 7, other: '110', shppd: 2, mode: 'gglpy', selectrsn: '3', reason: own },
  { active: 7, other: '102', shppd: 3, mode: 'pytm', selectrsn: '3', reason: own },
  { active: 0, other: '113', text: 'Ten coconuts', ends: new Date(daysAgo(ground, 4)) },
];

const serviceSamples = (ground: Ground): Sample[] => [
  { active: 0, other: '501', text: 'The fan in the kitchen is noisy' },
  { active: 3, other: '502', text: 'The tap in the bathroom drips' },
  { active: 3, other: '501', items: '5011011,5013011', counts: '1,1', text: 'Any evening' },
  { active: 3, other: '505', home: false, text: 'A haircut on Saturday morning' },
  { active: 4, other: '507', text: 'The air conditioner does not cool' },
  { active: 1, other: '503', text: 'A shelf for the kitchen' },
  { active: 6, other: '504', text: 'One room, white' },
  { active: 8, other: '508', text: 'The sofa needs a shampoo' },
  { active: 9, other: '501', items: '5011011', counts: '1', text: 'Above the dining table' },
  { active: 9, other: '506', home: false, text: 'Maths for class 10', rating: rated(ground) },
  { active: 2, other: '509', text: 'A driver for Friday night' },
  { active: 5, other: '510', home: false, text: 'Passport photos', reason: 'Found one nearby' },
  { active: 7, other: '502', text: 'A new kitchen sink', reason: own },
  { active: 1, other: '507', text: 'Gas filling', ends: new Date(daysAgo(ground, 3)) },
];

const homes = {
  shop: '12, Beach Road, Triplicane, Chennai, 600005',
  service: '7, Church Street, Mylapore, Chennai, 600005',
};

/** The first customers have orders of every state. */
export function orders(ground: Ground): KeptOrder[] {
  return [
    ...shopSamples(ground).map((sample, index) => order(ground, 'shop', 7001 + index, index, sample)),
    ...serviceSamples(ground).map((sample, index) => order(ground, 'service', 8001 + index, index, sample)),
  ];
}

export function folderOf({ trade, id }: Pick<KeptOrder, 'trade' | 'id'>): string {
  return `${trade === 'shop' ? 'shop' : 'srvc'}_accets/trnsctn_imgs/${id}`;
}

/** The price of what was chosen from a list. For a free-text request the other side names one. */
export function priceOf({ id, trade, other, home, items, counts, follows }: KeptOrder): Price {
  const terms = trade === 'shop' ? shopTerms(other) : professionalTerms(other);
  const [fee, free] = 'dlvrymnt' in terms ? [terms.dlvrymnt, terms.frdlvry] : [terms.vstmnt, terms.frvst];
  const feeDue = home && free !== '1' && !follows;
  if (items) {
    const count = counts.split(',');
    const rows = listed(trade, items).map((row, index) => ({ ...row, count: Number(count[index] || 1) }));
    const { itmttl, itmorgttl1, itmdscttl1, itmorggst1 } = totals(rows);
    const total = fullTotal(itmttl, fee, feeDue);
    return { list: Number(itmorgttl1), discount: Number(itmdscttl1), tax: Number(itmorggst1), total };
  }
  const list = 120 + ((Number(id) * 37) % 40) * 15;
  const discount = Number(id) % 3 === 0 ? list / 10 : 0;
  const tax = (list - discount) * 0.05;
  return { list, discount, tax, total: fullTotal(list - discount + tax, fee, feeDue) };
}

function order(
  ground: Ground,
  trade: KeptOrder['trade'],
  number: number,
  index: number,
  sample: Sample,
): KeptOrder {
  const id = String(number);
  const { active, items = '' } = sample;
  const hours = (after: number) =>
    new Date((sample.ends ?? ground.now()).getTime() - (3 + index * 5 - after) * 3_600_000);
  const reached = (state: number, after: number) => (active >= state ? hours(after) : undefined);
  const kept: KeptOrder = {
    id,
    trade,
    customer: '1',
    other: '',
    shppd: 0,
    at: {
      sent: hours(0),
      answered: items ? hours(0) : reached(3, 1),
      paid: sample.shppd === 1 ? hours(2) : trade === 'service' ? reached(9, 4) : undefined,
      started: reached(6, 2),
      done: reached(8, 3),
    },
    home: true,
    place: { address: homes[trade], lat: 13.0587, lng: 80.2757 },
    text: '',
    items,
    counts: '',
    pictures: {
      ...(items ? {} : pictureFlags(folderOf({ trade, id }), requestPictures)),
      ...(items || active < 3 ? {} : pictureFlags(folderOf({ trade, id }), answerPictures)),
      ...(sample.mode ? { scrnsht: '1' } : {}),
    },
    // Ends before all orders that are sent from now on.
    ends: new Date(ground.now().getTime() + 20 * 3_600_000),
    ...sample,
  };
  return { ...kept, price: active >= 3 || items ? priceOf(kept) : undefined };
}

/** Running balances of the first customer: "+" the shop owes, "-" the customer does. */
export const balances = [
  { customer: '1', mapid: '102', blnc: '500.00', crdtdbtflg: '+' },
  { customer: '1', mapid: '103', blnc: '75.50', crdtdbtflg: '-' },
  { customer: '1', mapid: '111', blnc: '120.00', crdtdbtflg: '+' },
];
