import { NgTemplateOutlet } from '@angular/common';
import { Component, ElementRef, TemplateRef, contentChild, inject, input, output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { Unbroken } from '../page/unbroken';
import { ProfileRows } from './profile-rows';

/**
 * One line of a profile: a value with a pencil, or while it is open the field for it, which stands inside as a template,
 * with a button that saves.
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
      <button type="button" class="act saves" [attr.aria-label]="'Save ' + label()" (click)="close()">
        <img src="assets/imgs/save.png" alt="" />
      </button>
    } @else {
      <div class="shown">
        <span class="label">{{ label() }}</span>
        <span class="value" [class.hint]="!value()"><app-unbroken [text]="value() || hint()" /></span>
      </div>
      <button type="button" class="act" [attr.aria-label]="'Edit ' + label()" (click)="edit()">
        <img src="assets/imgs/editpen.png" alt="" />
      </button>
    }
  `,
  styleUrl: './profile-row.css',
  imports: [IonIcon, NgTemplateOutlet, Unbroken],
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
  /** Gives what the open field holds, where that isn't the value. */
  readonly held = input<() => readonly unknown[]>(() => [this.value()]);
  /** There is nothing to save: what can't be emptied was never given. */
  readonly isBlank = input(false);
  readonly opened = output();
  readonly save = output();

  protected readonly rows = inject(ProfileRows);
  protected readonly field = contentChild.required(TemplateRef);
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** A second tap comes when the first has closed the row. */
  protected close(): void {
    if (this.isBlank()) this.rows.close(this.name());
    else if (this.rows.isOpen(this.name())) this.save.emit();
  }

  /** The pencil goes, so a text field takes over from it. */
  protected edit(): void {
    this.opened.emit();
    this.rows.edit(this.name(), this.held());
    setTimeout(() => void this.element.querySelector('ion-input')?.setFocus());
  }
}
