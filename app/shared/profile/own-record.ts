import { inject } from '@angular/core';
import { forTyping } from '../../rules/typed';
import { RecordLoad } from '../lists/record-load';
import { ProfileRows } from './profile-rows';

/** Loads the user's own record for a profile. */
export class OwnRecord<Found extends object> extends RecordLoad<Found> {
  private readonly rows = inject(ProfileRows);

  constructor(find: () => Promise<Found | undefined>) {
    super(async () => {
      const found = await find();
      if (!found) throw new Error('The server knows no such user');
      return forTyping(found);
    });
  }

  /** Doesn't load while the user is editing, because that would replace what is typed. */
  override fetch(): Promise<boolean> {
    return this.rows.areUnsaved ? Promise.resolve(false) : super.fetch();
  }
}
