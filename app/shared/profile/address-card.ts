import { Component, ElementRef, type OnInit, computed, inject, input, output, signal } from '@angular/core';
import type { AddressParts } from '../../../api/common';
import {
  type AddressNames,
  type PrefixedParts,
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
import { ProfileRows } from './profile-rows';

/** One address of a profile. Its row is known by the name of its line. */
export interface ProfileAddress<Kind extends string = string> {
  kind: Kind;
  /** A picture of assets/imgs. */
  picture: string;
  names: AddressNames;
  /** What stands there before the first pin. */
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
  /** What is pinned and typed goes straight into it. */
  readonly record = input.required<object>();
  readonly save = output<Kind>();

  protected readonly rows = inject(ProfileRows);
  private readonly pinnedPlace = inject(PinnedPlace);
  private readonly networkonline = inject(ConnectivityProvider);
  private readonly card = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** The one that the profile was opened for. */
  private readonly wanted = inject(PageLifecycle).parameters['address'] as Kind | undefined;
  private readonly chosen = signal(this.wanted);
  protected readonly address = computed(
    () => this.addresses().find(({ kind }) => kind === this.chosen()) ?? this.addresses()[0],
  );
  protected readonly tiles = computed(() =>
    this.addresses().map(({ kind, picture }) => ({ value: kind, label: kind, img: picture })),
  );
  protected readonly parts = computed(() => this.record() as PrefixedParts);

  /** The addresses as they were opened or pinned: what was known then stands fast, the rest can be typed. */
  private readonly known = new Map<string, AddressParts>();

  ngOnInit(): void {
    if (this.isMissing) setTimeout(() => this.card.scrollIntoView({ block: 'center' }));
  }

  /** Whoever was sent here for this address needn't look for the pencil. */
  protected get isMissing(): boolean {
    return this.address().kind === this.wanted && !this.pinned;
  }

  protected get open(): boolean {
    return this.rows.isOpen(this.address().names.line);
  }

  /** What stands fast of the address; absent before the first pin. */
  protected get pinned(): AddressParts | undefined {
    const { line } = this.address().names;
    const saved = (this.record() as Record<string, unknown>)[line];
    return this.known.get(line) ?? (saved ? noParts : undefined);
  }

  /** Nobody leaves an open address for a closed one. */
  protected readonly isBarred = (kind: Kind): boolean => {
    const open = this.addresses().filter(({ names }) => this.rows.isOpen(names.line));
    return !!open.length && !open.some((address) => address.kind === kind);
  };

  protected selectAddress(kind: Kind): void {
    this.chosen.set(kind);
  }

  protected edit(): void {
    const { line, prefix } = this.address().names;
    if (this.pinned) this.known.set(line, partsOf(this.parts(), prefix));
    this.rows.edit(line);
  }

  /**
   * The open addresses without what was typed there: but for flat and street, that travels with the address's own save, and
   * not with that of another `row`.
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
  }
}
