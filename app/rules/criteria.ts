/*
 * Turns a career post or a college event into labelled rows that tell whom it was sent to. Both
 * functions list every possible row in display order, with coded members translated through the
 * tables here, and `filled` then removes the rows without a value. A code that a table lacks
 * therefore makes its row disappear instead of showing the raw code.
 */
import type { CareerPost, CollegeEvent } from '../../api/college';
import type { Digit } from '../../api/common';
import { addressText } from './address';
import { dayText } from './dates';

export interface Criterion {
  label: string;
  value: Digit;
}

const backlogs: Record<string, string | undefined> = {
  current: 'Number of Backlogs Accepted',
  nocurrent: 'No Backlogs in Current Degree',
  overall: 'Cleared All Exams in First Attempt',
};

const addresses: Record<string, string | undefined> = {
  ca: 'College Address',
  pa: 'Preferred Address',
  ha: 'Home Address',
};

/**
 * Keys are texts at run time, so a code of 1 or "1" finds the same entry.
 */
const students: Record<string, string | undefined> = {
  1: 'Students',
  2: 'Differently abled Students',
  3: 'Transgender Students',
};

/**
 * A row before filtering, whose value may still be absent.
 */
type Row = [label: string, value: Digit | null | undefined];

/** Whom a company's poster was sent to, as its readers see it. */
export function careerCriteria(post: CareerPost): Criterion[] {
  // Details fall back to "N/A", so that row always stays. The current degree's percentage shows
  // only when none from 10th is set, and the number of backlogs only for "current".
  return filled([
    ['Broadcasted Details :', post.reqcontent || 'N/A'],
    ['Interview Address :', addressText(post.ntrvwvnu)],
    ['Broadcasted Date :', post.reqdt && dayText(post.reqdt)],
    ['College Type :', post.dgrtyp],
    ['Year of passing :', post.stdntyop],
    ['Degree :', post.dgr],
    ['Specialization :', post.dgrspz],
    ['First Degree :', post.ddgr1],
    ['First Degree Specialization :', post.dgrspz1],
    ['Second Degree :', post.ddgr2],
    ['Second Degree Specialization :', post.dgrspz2],
    ['Qualification :', post.dgrgrdt],
    ['% From 10th :', post.xprcnt],
    ['Current Degree % :', post.xprcnt ? '' : post.ugprcnt],
    ['Percentage Till :', post.prcnttill && `${post.prcnttill} Semester`],
    ['Skill Set :', post.skllst],
    ['Languages :', post.language],
    ['Course :', post.course],
    ['History of Backlogs :', backlogs[post.hstryrrs ?? '']],
    ['No. of Backlogs :', post.hstryrrs === 'current' ? post.crntlrrprsntdg : ''],
    ['Differently Abled :', post.mgsdsblts],
    ['Searched Location :', place(post)],
    ['Gender :', post.msgndr],
    ['Searched Student Address Based on :', addresses[post.addrdif ?? '']],
  ]);
}

/** Whom a college's event was sent to. */
export function eventCriteria(event: CollegeEvent): Criterion[] {
  // Unlike in a career post, missing details have no fallback here, so their row is left out.
  return filled([
    ['Event Details :', event.reqcontent],
    ['Event Address :', addressText(event.clgmplctn)],
    ['Broadcasted Date :', event.reqdt && dayText(event.reqdt)],
    ['College Type :', event.dgrtyp],
    ['Year of passing:', event.stdntyop],
    ['Degree :', event.dgr],
    ['Specialization :', event.dgrspz],
    ['Qualification :', event.dgrgrdt],
    ['Differently Abled :', event.mgsdsblts],
    ['Searched Location :', place(event)],
    ['Gender :', event.msgndr],
    ['Events For :', students[event.stdctg]],
    ['Searched Student Address Based on :', addresses[event.addrdif ?? '']],
  ]);
}

/**
 * A city without a state stands alone; a state without a city gives an empty text, and so no row.
 */
function place({ lclty, sbAdmnstrtvr }: CareerPost | CollegeEvent): Digit {
  return (lclty && sbAdmnstrtvr ? `${lclty}, ${sbAdmnstrtvr}` : lclty) ?? '';
}

/** A criterion that wasn't set has no row; neither has an empty list. */
function filled(rows: Row[]): Criterion[] {
  // The number 0 is dropped by the first test, while the text "0" stays. An empty list is truthy,
  // but `String` makes it an empty text.
  return rows.flatMap(([label, value]) => (value && String(value) ? [{ label, value }] : []));
}
