import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { doors } from '../../doors';
import { GetWayTip } from './GetWayTip';
import { ItemTips } from './ItemTips';
import { SItemTips } from './SItemTips';
import { SkillTips, type TippedSkill } from './SkillTips';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Opens the tip that fits the item, without buttons. */
    showItemTip(item: ItemRecord): void;
    /** Opens the plain tip of an item. */
    showPlainItemTip(item: ItemRecord): void;
    /** Opens the list of ways to get an item. */
    showWaysToGet(itemId: number): void;
    showSkillTip(skill: TippedSkill): void;
  }
}

/** Opens the doors to tips, for icons: tips are made of them. */
export function openTipDoors(): void {
  doors.showItemTip = (item) => SItemTips.showTips(item);
  doors.showPlainItemTip = ({ dwBaseId }) => ItemTips.getIns().openId(dwBaseId);
  doors.showWaysToGet = (id) => GetWayTip.getMe().openID(id);
  doors.showSkillTip = (skill) => SkillTips.getMe().open(skill);
}
