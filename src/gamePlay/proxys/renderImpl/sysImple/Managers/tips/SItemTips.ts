import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { doors } from '../../doors';
import type { BagEntry } from '../bags/BagEntry';
import { TipsWrapper } from './TipsWrapper';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Opens the tip that fits the item, without buttons. */
    showItemTip(item: ItemRecord): void;
  }
}

/** The short way to the tip of an item. */
export class SItemTips {
  static showTips(item: BagEntry | null | undefined, canOper = false): void {
    TipsWrapper.getMe().showTips(item, null, canOper);
  }
}

doors.showItemTip = (item) => SItemTips.showTips(item);
