import type { Choice } from './choice-field';

/** How far a search reaches, in kilometres. */
export const radii: Choice[] = ['10', '20', '30', '40', '50'].map((value) => ({
  value,
  text: `${value} KM`,
}));
