import type { PostKind } from '../../api/college';

/** What students read for the kinds of posts that they see. */
export const postKinds: Record<string, string | undefined> = {
  ntrnshp: 'Internship',
  plcmnt: 'Placement',
  prjctwrk: 'Project',
  prtmjb: 'Part Time',
  cltrls: 'Cultural',
  sympsm: 'Symposium',
  wrkshp: 'Workshop',
  sprts: 'Sport',
} satisfies Record<PostKind, string>;

/** Whether a company offers it, and not a college. */
export function isCareer(kind: string): boolean {
  return ['ntrnshp', 'plcmnt', 'prjctwrk', 'prtmjb'].includes(kind);
}
