import { inject } from '@angular/core';
import { forTyping } from '../../rules/typed';
import { RecordLoad } from '../lists/record-load';
import { ProfileRows } from './profile-rows';

/** What the server keeps of the user. */
export class OwnRecord<Found extends object> extends RecordLoad<Found> {
  private readonly rows = inject(ProfileRows);

  constructor(find: () => Promise<Found | undefined>) {
    super(async () => {
      const found = await find();
      if (!found) throw new Error('The server knows no such user');
      return forTyping(found);
    });
  }

  /** Not while the user is changing it: what is typed stays. */
  override fetch(): Promise<boolean> {
    return this.rows.areUnsaved ? Promise.resolve(false) : super.fetch();
  }
}
