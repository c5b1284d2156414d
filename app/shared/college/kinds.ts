/*
 * Turns the kinds of careers and events into entries for segments, in the order of the lists in
 * the rules.
 */
import type { CareerKind, EventKind } from '../../../api/college';
import { careerKinds, careers, collegeEvents, eventKinds } from '../../rules/post-kinds';
import type { Segment } from '../lists/segments';

export const careerSegments = careerKinds.map((value): Segment<CareerKind> => {
  // Careers hold their label as `name`, events as `label`.
  const { name: label, img } = careers[value];
  return { value, label, img };
});

export const eventSegments = eventKinds.map((value): Segment<EventKind> => {
  const { label, img } = collegeEvents[value];
  return { value, label, img };
});
