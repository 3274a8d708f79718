import { BRYRender } from '#src/game/bry/render/BRYRender';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { doors } from '../../doors';
import { TipsWrapper } from '../tips/TipsWrapper';
import { CardSoulResolveTip } from './CardSoulResolveTip';
import { CardSoulTip } from './CardSoulTip';
import { JewelTip } from './JewelTip';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** With the template of its hero the jewel is another player's. */
    showJewelTip(jewel: ItemRecord, showBtn?: boolean, openByBag?: boolean, cardid?: number): void;
    /** Asks before an item is melted. */
    showMelt(item: ItemRecord): void;
  }
}

/** Opens the doors to jewels and souls. */
export function openJewelDoors(): void {
  TipsWrapper.tips.jewel = (item, canOper) => JewelTip.getMe().openTips(item, true, canOper);
  TipsWrapper.tips.soul = (item, canOper) =>
    CardSoulTip.getIns().openTips(item, BRYRender.myFloat, canOper);
  doors.showJewelTip = (...jewel) => JewelTip.getMe().openTips(...jewel);
  doors.showMelt = (item) => CardSoulResolveTip.getMe().open(item);
}
