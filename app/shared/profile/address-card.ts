import { Component, ElementRef, type OnInit, computed, inject, input, output, signal } from '@angular/core';
import type { AddressParts } from '../../../api/common';
import {
  type AddressNames,
  type PrefixedParts,
  hasPosition,
  noParts,
  partNames,
  partsOf,
  pinnedAs,
} from '../../rules/address';
import { ConnectivityProvider } from '../../services/connectivity.provider';
import { PictureChoices } from '../fields/picture-choices';
import { PageLifecycle } from '../page/page-lifecycle';
import { AddressFields } from '../places/address-fields';
import { PinnedPlace } from '../places/pinned-place';
import { EditHeading } from './edit-heading';
import { ProfileRows, rowSaved } from './profile-rows';

const placeIsOld = `${rowSaved}. The place on the map is still the old one. To change it, tap the pencil and "Pin Your Location Here".`;

/** The words and numbers in a part of an address. */
function wordsOf(part: string | undefined): readonly string[] {
  // The server may send a house number as a number.
  return String(part ?? '').match(/[\p{L}\p{M}\p{N}]+/gu) ?? [];
}

/** One address of a profile. In `ProfileRows`, it has the name of its address line. */
export interface ProfileAddress<Kind extends string = string> {
  kind: Kind;
  /** A picture of assets/imgs. */
  picture: string;
  names: AddressNames;
  /** The text that shows until an address is pinned. */
  empty: string;
  /** The names of single parts, where they differ. */
  texts?: Partial<Record<keyof AddressParts, string>>;
}

/**
 * The addresses of a profile, one at a time. An open address is pinned on the map, and completed by hand where the map
 * didn't know more. The view provides `ProfileRows`.
 */
@Component({
  selector: 'app-address-card',
  templateUrl: './address-card.html',
  styleUrl: './address-card.css',
  host: { class: 'card' },
  imports: [AddressFields, EditHeading, PictureChoices],
})
export class AddressCard<Kind extends string> implements OnInit {
  readonly addresses = input.required<readonly ProfileAddress<Kind>[]>();
  /** The user's record, which is filled here. */
  readonly record = input.required<object>();
  readonly save = output<Kind>();

  protected readonly rows = inject(ProfileRows);
  private readonly pinnedPlace = inject(PinnedPlace);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly card = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The kind of address that the profile was opened for. */
  private readonly wanted = inject(PageLifecycle).parameters['address'] as Kind | undefined;
  private readonly chosen = signal(this.wanted);
  protected readonly address = computed(
    () => this.addresses().find(({ kind }) => kind === this.chosen()) ?? this.addresses()[0],
  );
  protected readonly tiles = computed(() =>
    this.addresses().map(({ kind, picture }) => ({ value: kind, label: kind, img: picture })),
  );
  protected readonly parts = computed(() => this.record() as PrefixedParts);

  /** The parts of each address when it was opened or pinned. Those can't be changed; the missing ones can be typed. */
  private readonly known = new Map<string, AddressParts>();
  /** The parts of each address when it was last opened. Removed when it is pinned again: then the place is new. */
  private readonly before = new Map<string, AddressParts>();

  ngOnInit(): void {
    if (this.isMissing) setTimeout(() => this.card.scrollIntoView({ block: 'center' }));
  }

  /**
   * True if the profile was opened for this address, and it is still missing. Then it can be pinned without a tap on
   * the pencil.
   */
  protected get isMissing(): boolean {
    return this.address().kind === this.wanted && !this.pinned;
  }

  protected get open(): boolean {
    return this.rows.isOpen(this.address().names.line);
  }

  /** The parts that can't be changed. Undefined until an address is pinned. */
  protected get pinned(): AddressParts | undefined {
    const { line } = this.address().names;
    const saved = (this.record() as Record<string, unknown>)[line];
    return this.known.get(line) ?? (saved ? noParts : undefined);
  }

  /** True for an address that can't be chosen: while one is open for editing, the user can't go to a closed one. */
  protected readonly isBarred = (kind: Kind): boolean => {
    const open = this.addresses().filter(({ names }) => this.rows.isOpen(names.line));
    return !!open.length && !open.some((address) => address.kind === kind);
  };

  protected selectAddress(kind: Kind): void {
    this.chosen.set(kind);
  }

  protected edit(): void {
    const { line, prefix } = this.address().names;
    if (this.pinned) {
      const parts = partsOf(this.parts(), prefix);
      this.known.set(line, parts);
      this.before.set(line, parts);
    }
    this.rows.edit(line);
  }

  /**
   * The other open addresses without what was typed there. Each save sends all addresses, but typed parts must wait for
   * the save of their own address. Flat and street are always sent as typed. `row` is the row that is saved now.
   */
  untyped(row: string): PrefixedParts {
    const open = this.addresses().filter(({ names }) => names.line !== row && this.rows.isOpen(names.line));
    const parts = open.flatMap(({ names: { line, prefix } }) =>
      partNames.slice(2).map((name) => [prefix + name, this.known.get(line)?.[name] ?? '']),
    );
    return Object.fromEntries(parts);
  }

  protected async locate(): Promise<void> {
    if (!this.networkonline.requireOnline()) return;
    const { names } = this.address();
    const place = await this.pinnedPlace.ask();
    this.rows.edit(names.line);
    Object.assign(this.record(), pinnedAs(place, names));
    this.known.set(names.line, place.local);
    this.before.delete(names.line);
  }

  /**
   * The toast for an address that is saved with another flat or street, but still has the old place on the map, where
   * people would look for it. Undefined if the place fits, and for all other rows.
   */
  placeWarning(row: string): string | undefined {
    const before = this.before.get(row);
    const { prefix, lat, lng } = this.address().names;
    const record = this.record() as Record<string, unknown>;
    if (!before || !hasPosition(record[lat], record[lng])) return undefined;
    const now = partsOf(this.parts(), prefix);
    const hasMoved = (['sbthrghfr', 'thrghfr'] as const).some((part) => {
      const words = wordsOf(now[part]);
      // Whoever only adds something, such as the floor, hasn't moved.
      return wordsOf(before[part]).some((word, place) => word !== words[place]);
    });
    return hasMoved ? placeIsOld : undefined;
  }
}
