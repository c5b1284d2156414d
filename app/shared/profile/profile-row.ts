import { NgTemplateOutlet } from '@angular/common';
import { Component, ElementRef, TemplateRef, contentChild, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { ScriptProvider } from '../../services/script.provider';
import { Unbroken } from '../page/unbroken';
import { Pencil } from './pencil';
import { ProfileRows } from './profile-rows';

/**
 * One line of a profile: a value with a pencil, or while it is open a field with a save button. Projected content: a
 * template with the field.
 */
@Component({
  selector: 'app-profile-row',
  template: `
    @if (picture()) {
      <img class="sign" [src]="'assets/img/' + picture() + '.png'" alt="" />
    } @else if (icon()) {
      <ion-icon class="sign" aria-hidden="true" [name]="icon()" />
    }
    @if (rows.isOpen(name())) {
      <div class="open"><ng-container [ngTemplateOutlet]="field()" /></div>
    } @else {
      <div class="shown">
        <span class="label">{{ label() }}</span>
        <span class="value" [class.hint]="!value()"><app-unbroken [text]="value() || hint()" /></span>
      </div>
    }
    <app-pencil [row]="name()" [subject]="label()" (edit)="edit()" (save)="close()" />
  `,
  styleUrl: './profile-row.css',
  imports: [IonIcon, NgTemplateOutlet, Pencil, Unbroken],
})
export class ProfileRow {
  readonly name = input.required<string>();
  readonly label = input.required<string>();
  /** A picture of assets/img, or the name of an icon, where the row has a sign. */
  readonly picture = input<string>();
  readonly icon = input<string>();
  readonly value = input<string | null>();
  /** Stands in place of an empty value. */
  readonly hint = input('');
  /** True if the value was never set, so there is nothing to save. */
  readonly isBlank = input(false);
  /** The toast when a blank row is saved. Without it, the row just closes. */
  readonly refusal = input('');
  readonly opened = output();
  readonly save = output();

  protected readonly rows = inject(ProfileRows);
  private readonly scrpt = inject(ScriptProvider);
  protected readonly field = contentChild.required(TemplateRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  protected close(): void {
    if (!this.isBlank()) this.save.emit();
    else if (this.refusal()) this.scrpt.presentToast(this.refusal());
    else this.rows.close(this.name());
  }

  /** Opens the row. The pencil that had the focus is hidden then, so a text field gets the focus. */
  protected edit(): void {
    this.opened.emit();
    this.rows.edit(this.name());
    setTimeout(() => void this.element.querySelector('ion-input')?.setFocus());
  }
}
