/*
 * Shows one item of a shop and reports taps on its counter to the parent through more and less.
 * The count itself comes in with the item, so the parent has to change it.
 */
import { Component, inject, input, output } from '@angular/core';
import type { ShopItem } from '../../api/products';
import { same } from '../rules/codes';
import { nameOf } from '../rules/item-names';
import { priceText } from '../rules/money';
import type { Counted } from '../rules/prices';
import { ScriptProvider } from '../services/script.provider';
import { freshPicture } from '../shared/pictures/fresh-picture';
import { Picture } from '../shared/pictures/picture';
import { PriceLines } from './price-lines';

/** An item of a shop with its counter. */
@Component({
  selector: 'app-item-card',
  templateUrl: './item-card.html',
  styleUrl: './item-card.css',
  host: { class: 'card' },
  imports: [Picture, PriceLines],
})
export class ItemCard {
  private readonly scrpt = inject(ScriptProvider);
  protected readonly priceText = priceText;
  protected readonly nameOf = nameOf;

  readonly item = input.required<Counted<ShopItem>>();
  readonly shopOpen = input.required<boolean>();
  readonly canChoose = input.required<boolean>();
  readonly more = output();
  readonly less = output();

  protected get available(): boolean {
    // Both must hold: a closed shop makes its items unavailable, whatever their own flag says.
    return this.shopOpen() && same(this.item().flag, 1);
  }

  protected get picture(): string | undefined {
    const { itmsimg, nvntryid } = this.item();
    // itmsimg only tells whether there is a picture; the file is named after nvntryid, so 12 gives
    // "12.png".
    return itmsimg ? freshPicture(`${this.scrpt.nvntry_itmsimg}${nvntryid}.png`) : undefined;
  }
}
