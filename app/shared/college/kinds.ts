import type { PostKind } from '../../../api/college';
import type { Segment } from '../lists/segments';

export type CareerKind = Extract<PostKind, 'ntrnshp' | 'plcmnt' | 'prjctwrk' | 'prtmjb'>;
export type EventKind = Exclude<PostKind, CareerKind>;

export const careerSegments: Segment<CareerKind>[] = [
  { value: 'ntrnshp', label: 'Internship', img: 'intern' },
  { value: 'plcmnt', label: 'Placement', img: 'placement' },
  { value: 'prjctwrk', label: 'Project', img: 'project' },
  { value: 'prtmjb', label: 'Part Time', img: 'parttime' },
];

export const eventSegments: Segment<EventKind>[] = [
  { value: 'wrkshp', label: 'Workshop', img: 'intern' },
  { value: 'cltrls', label: 'Culturals', img: 'cltrls' },
  { value: 'sprts', label: 'Sports', img: 'spts' },
  { value: 'sympsm', label: 'Symposium', img: 'project' },
];
