import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { doors } from '../../doors';
import { TipsWrapper } from '../tips/TipsWrapper';
import { GemBagDerive } from './GemBagDerive';
import { GemOperPanel } from './GemOperPanel';
import { GemOperType } from './GemOperType';
import { GemTips, rowOf } from './GemTips';
import type { Gem } from './shared/Gem';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** The gems that fit a worn piece of equipment. */
    openInlay(equip: ItemRecord): void;
    /** The page of the workshop that makes gems better. */
    openGemWorkshop(): void;
  }
}

/** Opens the doors to gems. */
export function openGemDoors(): void {
  TipsWrapper.tips.gem = (_item, _canOper, entry) => {
    const gem = entry as Gem | ItemRecord;
    if (rowOf(gem)) GemTips.getMe().open(gem);
  };
  doors.openInlay = (equip) => GemBagDerive.getMe().showMe(equip);
  doors.openGemWorkshop = () => GemOperPanel.getMe().openByIndex(GemOperType.UP);
}
