import type { Sprite, View } from '#engine';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { itemOf } from '../item/itemOf';
import { TipsBase } from './TipsBase';

/** Base of the tips of items that offer, from the bag, what can be done with them. */
export abstract class OperableTip<V extends View> extends TipsBase<ItemRecord, V> {
  openTips(info: ItemRecord, attachObj: Sprite | null = null, canOper = false): void {
    this._canOper = canOper;
    this.open(info, attachObj);
  }

  /** Shows an item that nobody owns. */
  openId(id: number): void {
    this.openTips(itemOf(id));
  }
}
