import type { Label, Sprite } from '#engine';
import { ItemIconCell } from '../item/ItemIconCell';
import type { Price } from './Price';
import { showPrice } from './showPrice';

/** What something costs, as an item with what the player has of it. */
export class PriceCell extends ItemIconCell<
  Price,
  { ctn: Sprite; labName?: Label; labCost: Label }
> {
  protected override showRecord(price: Price): void {
    const { ctn, labName, labCost } = this.controls;
    const { item } = price;
    this.showIcon(ctn, item);
    this.showName(labName, item);
    showPrice(price, labCost);
  }
}
