import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { TipsWrapper } from './TipsWrapper';

/** The short way to the tip of an item. */
export class SItemTips {
  static showTips(item: ItemRecord | null | undefined, canOper = false): void {
    TipsWrapper.getMe().showTips(item, null, canOper);
  }
}
