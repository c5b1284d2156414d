import { Injectable, inject } from '@angular/core';
import { linkTarget } from '../services/links';
import { ScriptProvider } from '../services/script.provider';
import { type UserKind, signedInKind } from '../services/sign-in';
import { Visit } from '../shared/page/visit';

export type Mode = 'shop' | 'service' | 'company' | 'student' | 'event' | 'blood';

const userModes: Record<UserKind, Mode> = {
  shopper: 'shop',
  serviceCustomer: 'service',
  officer: 'company',
  student: 'student',
  eventUser: 'event',
  bloodUser: 'blood',
};

interface Opened {
  mode?: Mode;
  linked: boolean;
  senddata: unknown;
}

/**
 * What the details page was opened with. It is taken once, when the page is built, and stays in the browser's history:
 * the page shows the same after a reload, and when the user comes back to it.
 */
@Injectable()
export class Opening {
  private readonly scrpt = inject(ScriptProvider);

  private readonly parameters = inject(Visit).parameters;
  private readonly before = openedBefore();
  /** What the map or a link left for this page. */
  readonly senddata: unknown = this.scrpt.senddata ?? this.before?.senddata;
  private readonly linked = this.linkMode() ?? (this.before?.linked ? this.before.mode : undefined);
  readonly mode?: Mode = this.linked ?? this.ownMode();

  constructor() {
    this.scrpt.senddata = undefined;
    this.scrpt.applinkverify = false;
    const opened: Opened = { mode: this.mode, linked: !!this.linked, senddata: this.senddata };
    history.replaceState({ ...history.state, opened }, '');
  }

  /** The mode of the signed-in category. The map names the companies to ask, and the professional. */
  private ownMode(): Mode | undefined {
    const mode = storedMode();
    const named = !!this.senddata || (mode !== 'company' && mode !== 'service');
    return named ? mode : undefined;
  }

  /** The mode of the link that opened the page. One that was left over leads somewhere else than this page does. */
  private linkMode(): Mode | undefined {
    if (!this.scrpt.applinkverify) return undefined;
    const target = linkTarget(this.scrpt.applink);
    const expected = JSON.stringify([target?.parameters ?? {}, target?.senddata]);
    const found = JSON.stringify([{ ...this.parameters, link: undefined }, this.senddata]);
    return found === expected ? target?.mode : undefined;
  }
}

/** Whoever has signed in elsewhere since then sees only what a link has opened. */
function openedBefore(): Opened | undefined {
  const opened: Opened | undefined = history.state?.opened;
  return opened?.linked || opened?.mode === storedMode() ? opened : undefined;
}

function storedMode(): Mode | undefined {
  const kind = signedInKind();
  return kind && userModes[kind];
}
