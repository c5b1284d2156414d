import type { ChangedPictures } from '../../api/company-requests';

/** One of the three pictures of a post: a new one, the stored one, or none. */
export interface Slot {
  /** The new picture, as a data URL. */
  picked: string;
  /** What the server calls the stored picture. */
  stored: string;
}

const empty: Slot = { picked: '', stored: '' };

export function isFilled({ picked, stored }: Slot): boolean {
  return !!picked || !!stored;
}

export function withPicture(slots: readonly Slot[], place: number, picked: string): Slot[] {
  return slots.map((slot, index) => (index === place ? { picked, stored: '' } : slot));
}

/** New pictures move up into the free place. Stored ones stay: the server knows them by their places. */
export function withoutPicture(slots: readonly Slot[], place: number): Slot[] {
  const left = slots.map((slot, index) => (index === place ? empty : slot));
  for (let next = place + 1; left[next]?.picked; next++) {
    left[next - 1] = left[next];
    left[next] = empty;
  }
  return left;
}

export function changedPictures([first, second, third]: readonly Slot[]): ChangedPictures {
  return {
    avatar: first.picked,
    avatar1: second.picked,
    avatar2: third.picked,
    avatarc: first.stored,
    avatar1c: second.stored,
    avatar2c: third.stored,
  };
}
