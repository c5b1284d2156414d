import { holds } from '../../rules/stored';
import { forTyping } from '../../rules/typed';
import { RecordLoad } from '../lists/record-load';

/** What the server keeps of the user. It has nothing only when the account is gone. */
export class OwnRecord<Found extends object> extends RecordLoad<Found> {
  /** `find` asks the server, `take` gives what the page shows of the answer. */
  constructor(
    readonly find: () => Promise<Found | undefined>,
    take = (found: Found): Found => found,
  ) {
    super(async () => {
      const found = await find();
      if (!found) throw new Error('The server knows no such user');
      return take(forTyping(found));
    });
  }

  /** Whether the server has these values by now. */
  async holds(values: Partial<Record<keyof Found, unknown>>): Promise<boolean> {
    return holds((await this.find()) ?? {}, values);
  }
}
