import type { Digit, Rating } from '../../api/common';
import type { Ground } from './ground';

const words = [
  'Very friendly, will come again',
  '',
  'On time and fair',
  'Good quality',
  '',
  'Could be faster',
  '',
  'Always helpful',
  '',
  '',
];

/** A shop or a professional: the mean rating that the map shows, and all ratings once a customer has added one. */
export interface Rated {
  rating: Digit;
  ratings?: Rating[];
}

/**
 * All ratings: those that are stored, or ten samples with the mean that the map shows. Without a mean there are none.
 */
export function ratingsOf(ground: Ground, { rating: mean, ratings }: Rated): Rating[] {
  if (ratings || !mean) return ratings ?? [];
  const total = Math.round(Number(mean) * words.length);
  const lower = Math.floor(total / words.length);
  const higher = total % words.length;
  return words.map((ratetext, index) => ({
    // Steps of three spread the higher ratings over the list.
    rating: String(lower + ((index * 3) % words.length < higher ? 1 : 0)),
    ratetext,
    datefdbck: ground.day(-9 * index - 2),
  }));
}
