import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';

/** A record of an item that nobody owns, with its rows. Throws for an unknown id. */
export function itemOf(dwBaseId: number, dwCount = 1): ItemRecord {
  const item: ItemRecord = { dwBaseId, dwCount };
  QueryTools.readItemTemplate(item);
  return item;
}
