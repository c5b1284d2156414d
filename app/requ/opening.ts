import { Injectable, inject } from '@angular/core';
import { linkTarget } from '../services/links';
import type { HandedOver } from '../services/pages';
import { ScriptProvider } from '../services/script.provider';
import { type UserKind, signedInKind } from '../services/sign-in';
import { Visit } from '../shared/page/visit';

interface Opened {
  kind?: UserKind;
  linked: boolean;
  senddata?: HandedOver;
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
  readonly senddata: HandedOver = this.scrpt.senddata ?? this.before?.senddata ?? {};
  private readonly linked = this.linkedKind() ?? (this.before?.linked ? this.before.kind : undefined);
  /** For whom the page is. */
  readonly kind?: UserKind = this.linked ?? this.ownKind();

  constructor() {
    this.scrpt.senddata = undefined;
    this.scrpt.applinkverify = false;
    const opened: Opened = { kind: this.kind, linked: !!this.linked, senddata: this.senddata };
    history.replaceState({ ...history.state, opened }, '');
  }

  /** Whoever is signed in. The map names the companies to ask, and the professional. */
  private ownKind(): UserKind | undefined {
    const kind = signedInKind();
    const { companies, professional } = this.senddata;
    const lost = (kind === 'officer' && !companies) || (kind === 'serviceCustomer' && !professional);
    return lost ? undefined : kind;
  }

  /** Whom the link is for that opened the page. One that was left over leads somewhere else than this page does. */
  private linkedKind(): UserKind | undefined {
    if (!this.scrpt.applinkverify) return undefined;
    const target = linkTarget(this.scrpt.applink);
    const expected = JSON.stringify([target?.parameters ?? {}, target?.senddata ?? {}]);
    const found = JSON.stringify([{ ...this.parameters, link: undefined }, this.senddata]);
    return found === expected ? target?.kind : undefined;
  }
}

/** Whoever has signed in elsewhere since then sees only what a link has opened. */
function openedBefore(): Opened | undefined {
  const opened: Opened | undefined = history.state?.opened;
  return opened?.linked || opened?.kind === signedInKind() ? opened : undefined;
}
