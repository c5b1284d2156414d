import { Component, type ElementRef, inject, viewChild } from '@angular/core';
import { IonButton } from '@ionic/angular/ion-button';
import { NavController } from '@ionic/angular/nav-controller';
import { Screen } from '../phone/screen';
import { ScriptProvider } from '../services/script.provider';

/** The slides that show what the app is for, once, on its very first start. */
@Component({
  selector: 'app-intro',
  templateUrl: './intro.page.html',
  styleUrl: './intro.page.css',
  imports: [IonButton],
  // The next slide's picture loads at the first touch, because loading it earlier would slow down the start.
  host: { '(pointerdown)': 'loadNext()' },
})
export class IntroPage {
  private readonly scrpt = inject(ScriptProvider);
  private readonly screen = inject(Screen);
  private readonly nav = inject(NavController);
  private readonly row = viewChild.required<ElementRef<HTMLElement>>('row');

  protected readonly slides = [
    { image: 'assets/blood.png', name: 'Blood' },
    { image: 'assets/colleges.png', name: 'Colleges' },
    { image: 'assets/colleges_dis.png', name: 'Colleges for differently abled students' },
    { image: 'assets/colleges_tg.png', name: 'Colleges for transgender students' },
    { image: 'assets/events.png', name: 'Events' },
    { image: 'assets/services.png', name: 'Services' },
    { image: 'assets/m-commerce.png', name: 'Shops' },
  ];
  protected activeSlide = 0;
  /** The index of the last slide whose picture is loaded. */
  protected reach = 0;

  ionViewDidEnter(): void {
    this.screen.hideSplash();
    this.scrpt.deeplink();
  }

  protected loadNext(): void {
    this.reach = Math.max(this.reach, this.activeSlide + 1);
  }

  protected slideChanged(): void {
    const { scrollLeft, clientWidth } = this.row().nativeElement;
    const slide = Math.round(scrollLeft / clientWidth);
    if (slide === this.activeSlide) return;
    this.activeSlide = slide;
    this.loadNext();
  }

  protected goToSlide(): void {
    const row = this.row().nativeElement;
    row.scrollTo({ left: (this.activeSlide + 1) * row.clientWidth, behavior: 'instant' });
    // Scrolls at once and animates the slides, because the browser's smooth scrolling takes too long.
    for (const slide of row.children) {
      slide.firstElementChild?.animate([{ transform: 'translateX(100%)' }, { transform: 'none' }], 100);
    }
  }

  protected goToFront(): void {
    void this.nav.navigateRoot('/frnt', { replaceUrl: true });
  }
}
