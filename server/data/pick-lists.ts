/*
 * Holds the starting choices for blood groups, disabilities and qualifications, each wrapped in a
 * record with one text field, and extends such a list in place with new entries.
 */
import type { BloodGroup } from '../../api/blood';
import type { Qualification } from '../../api/college';
import type { Disability } from '../../api/events';

/** The lists that forms choose from. Users add to some of them. */
export function pickLists() {
  return {
    bloodGroups: ['A+', 'A-', 'B+', 'B-', 'AB+', 'AB-', 'O+', 'O-', 'A1+', 'A1B+', 'Bombay Blood Group'].map(
      (bldgrptxt): BloodGroup => ({ bldgrptxt }),
    ),
    disabilities: [
      'Visually Impaired',
      'Hearing Impaired',
      'Speech Impaired',
      'Locomotor Disability',
      'Cerebral Palsy',
      'Autism',
      'Specific Learning Disability',
    ].map((dsblts): Disability => ({ dsblts })),
    qualifications: [
      'SSLC',
      'Higher Secondary',
      'ITI',
      'Diploma',
      'B.A.',
      'B.Com.',
      'B.Sc.',
      'B.E.',
      'B.Tech.',
      'M.A.',
      'M.Com.',
      'M.Sc.',
      'M.E.',
      'MBA',
      'Ph.D.',
    ].map((dgr): Qualification => ({ dgr })),
  };
}

/** Adds what the list doesn't have yet. */
export function addEntries<Entry extends object>(list: Entry[], text: keyof Entry, entries: Entry[]): void {
  for (const entry of entries) {
    // Case doesn't count, but spaces and dots do: "b.sc." is found as "B.Sc.", while "BSc" is
    // added. An entry pushed in this loop is seen by the next ones, so a text sent twice is added
    // once.
    const name = String(entry[text]).toLowerCase();
    if (!list.some((other) => String(other[text]).toLowerCase() === name)) list.push(entry);
  }
}
