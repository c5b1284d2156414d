import type { Rating } from '../../api/common';
import type { World } from '../world';

const words = [
  'Very friendly, will come again',
  '',
  'On time and fair',
  'Good quality',
  '',
  'Could be faster',
];

/** Ratings around the mean that the map shows; nobody has rated where it shows none. */
export function ratingsOf(world: World, mean: string): Rating[] {
  if (!mean) return [];
  return words.map((ratetext, index) => ({
    rating: String(
      Math.max(1, Math.min(5, Math.round(Number(mean) + [0.4, -0.3, 0, 0.5, -0.4, -0.9][index]))),
    ),
    ratetext,
    datefdbck: world.day(-9 * index - 2),
  }));
}
