import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { ItemTool } from '../item/ItemTool';
import type { Cost } from './CostItem';

/** The materials of a recipe or a level, with what the bag holds of them. */
export function costsOf({ cost }: { cost: string }): Cost[] {
  return ItemTool.splitAsItems(cost).map((item) => ({
    ...item,
    dwCount: 1,
    count: MyLogicData.data.bag.getItemCountByBaseId(item.dwBaseId),
    needCnt: item.dwCount ?? 0,
  }));
}
