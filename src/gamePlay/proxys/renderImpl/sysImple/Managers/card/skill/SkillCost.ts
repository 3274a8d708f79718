/*
 * Turns the cost entries of a skill into item records that also carry the owned and needed amounts
 * as coloured text.
 */
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { itemOf } from '../../item/itemOf';

/** An item that a skill costs, with how many the player has of it. */
export interface SkillCost extends ItemRecord {
  cnt: string;
  color: string;
}

const enough = '#00ff00';
const lacking = '#ff0000';

export function costsOf(itemCost: readonly AttrEntry[]): SkillCost[] {
  return itemCost.map(({ type, value }) => {
    const owned = MyLogicData.data.bag.getItemCountByBaseId(type);
    const cnt = `${StrTools.getCurrencyStr(owned)}/${value}`;
    // Owning exactly the price is enough: 5 of 5 is green, 4 of 5 red. `type` is the item's base
    // id.
    return { ...itemOf(type), cnt, color: owned >= value ? enough : lacking };
  });
}
