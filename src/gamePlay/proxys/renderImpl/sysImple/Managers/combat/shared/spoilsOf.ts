import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ItemTool } from '../../item/ItemTool';

/** What a battle has brought: the currencies, which its settlement lists apart, and the items. */
export function spoilsOf({ res, items }: netData.pbQueryFightResultRet): ItemRecord[] {
  return ItemTool.srv2Client([...res, ...items], true);
}
