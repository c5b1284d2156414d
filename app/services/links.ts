import { Injectable, inject } from '@angular/core';
import { NavController } from '@ionic/angular/nav-controller';
import { DeepLinks, type LinkArguments } from '../phone/deep-links';
import { clearOverlays } from './overlays';

/** Follows links to shared posts and profiles, and keeps what one page leaves for the next. */
@Injectable({ providedIn: 'root' })
export class Links {
  private readonly nav = inject(NavController);
  private readonly links = inject(DeepLinks);

  applink: LinkArguments = {};
  applinkverify = false;
  senddata: unknown;

  private followed = 0;

  deeplink(): void {
    this.links.listen((link) => this.follow(link));
  }

  private follow(link: LinkArguments): void {
    const target = linkTarget(link);
    if (!target) return console.warn('A link of an unknown type', link['type']);
    clearOverlays();
    this.applink = link;
    this.applinkverify = true;
    this.senddata = target.senddata;
    // A details page with the very same address may be open, or lie below the open one: the number tells them apart.
    void this.nav.navigateForward(['/requ', { ...target.parameters, link: ++this.followed }]);
  }
}

interface Target {
  parameters?: Record<string, string>;
  senddata?: { id: string; srvctypeid: string } | { id: string; typeid: 'career' | 'event'; ctg: string };
}

export function linkTarget(link: LinkArguments): Target | undefined {
  const collegeEvent = (ctg: string): Target => ({ senddata: { id: link['vntid'], typeid: 'event', ctg } });
  switch (link['type']) {
    case 'bld_post':
      return { parameters: { bldid: link['bldpstid'] } };
    case 'vnt_post':
      return { parameters: { vntid: link['vntpstid'] } };
    case 'mer_prf':
      return { parameters: { id: link['mapid'], shopid: link['shopid'] } };
    case 'srvc_prf':
      return { senddata: { id: link['srvcid'], srvctypeid: link['srvctypeid'] } };
    case 'std_post':
      return { senddata: { id: link['pstrid'], typeid: 'career', ctg: link['ctg'] } };
    case 'po_sprts':
      return collegeEvent('sprts');
    case 'po_cltrls':
      return collegeEvent('cltrls');
    case 'po_wrkshp':
      return collegeEvent('wrkshp');
    case 'po_sympsm':
      return collegeEvent('sympsm');
    default:
      return undefined;
  }
}
