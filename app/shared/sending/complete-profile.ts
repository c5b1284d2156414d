import { Injectable, inject } from '@angular/core';
import type { AlertOptions } from '@ionic/angular';
import { Alerts } from '../../services/alerts';
import { ScriptProvider } from '../../services/script.provider';

export type ProfileParts = [label: string, present: unknown][];

/** Checks that the user's profile is complete. Without that, nobody can apply for something, or ask others to apply. */
@Injectable({ providedIn: 'root' })
export class CompleteProfile {
  private readonly alerts = inject(Alerts);
  private readonly scrpt = inject(ScriptProvider);

  /** Gives true if the profile has all `parts`. If not, an alert shows which are missing. */
  check(parts: ProfileParts, button: string): boolean {
    const complete = parts.every(([, present]) => present);
    if (!complete) {
      this.tell({ message: 'To Apply, Please Update Your Profile with below Details!!' }, parts, button);
    }
    return complete;
  }

  /** Shows the parts of the profile in an alert, with a tick for each that is filled in. */
  tell(words: Pick<AlertOptions, 'message' | 'subHeader'>, parts: ProfileParts, button = 'OK'): void {
    const inputs = parts.map(([label, present]) => ({
      type: 'checkbox' as const,
      label,
      checked: !!present,
      disabled: true,
    }));
    void this.alerts.show({ ...words, inputs, buttons: [button] });
    this.scrpt.presentToast('Please Fill Your Details in Profile Page First!!');
  }
}
