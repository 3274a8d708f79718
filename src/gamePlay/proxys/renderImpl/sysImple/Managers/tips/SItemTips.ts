import type { BagEntry } from '../bags/BagEntry';
import { TipsWrapper } from './TipsWrapper';

/** The short way to the tip of an item. */
export class SItemTips {
  static showTips(item: BagEntry | null | undefined, canOper = false): void {
    TipsWrapper.getMe().showTips(item, null, canOper);
  }
}
