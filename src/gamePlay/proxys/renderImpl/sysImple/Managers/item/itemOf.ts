import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';

/** A record of an item that nobody owns, with its rows if the tables know it. */
export function itemOf(dwBaseId: number, dwCount = 1): ItemRecord {
  const item: ItemRecord = { dwBaseId, dwCount };
  QueryTools.tryItemTemplate(item);
  return item;
}
