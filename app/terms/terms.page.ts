/*
 * Renders the list of terms as one card per section, with the heading above its paragraphs. The
 * template tracks sections by heading and paragraphs by text, so headings must differ from each
 * other, as must the paragraphs of one section. A section without paragraphs shows its heading
 * alone, and the `last-child` style then takes away the margin below it.
 */
import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Header } from '../shared/page/header';
import { terms } from './terms';

@Component({
  selector: 'app-terms',
  template: `
    <app-header title="Terms & Conditions" />
    <ion-content class="paper">
      @for (section of terms; track section.heading) {
        <!-- Nothing else on this page can be focused, so without the tabindex the keyboard could not scroll it. -->
        <section class="card" tabindex="0">
          <h2>{{ section.heading }}</h2>
          @for (paragraph of section.paragraphs; track paragraph) {
            <p [class.item]="isItem(paragraph)">{{ paragraph }}</p>
          }
        </section>
      }
    </ion-content>
  `,
  styles: `
    p {
      margin: 0 0 12px;
      font-size: 0.9375rem;
      line-height: 1.5;
    }

    .item {
      margin-inline-start: 16px;
    }

    h2:last-child,
    p:last-child {
      margin-bottom: 0;
    }
  `,
  imports: [Header, IonContent],
})
export class TermsPage {
  /**
   * Makes the imported constant visible to the template, which can reach members of the class but
   * not the imports of the module.
   */
  protected readonly terms = terms;

  /** True for a paragraph such as "6.4.1" or "(a)", which is indented because it belongs to the clause before it. */
  protected isItem(paragraph: string): boolean {
    // The closing space is part of the pattern, so the number must stand apart from the text.
    // "6.4.1 to mean it" matches, "6.4 Fair dealing" does not since it has two numbers, and "(a)
    // Only" matches through its single small letter.
    return /^(\d+\.\d+\.\d+|\([a-z]\)) /.test(paragraph);
  }
}
