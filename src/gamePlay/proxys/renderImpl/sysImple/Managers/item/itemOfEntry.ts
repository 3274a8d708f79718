import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import type { BagEntry } from '../bags/BagEntry';

/** The item of an entry of the bag window: runes and gems hold one. */
export function itemOfEntry(entry: BagEntry): ItemRecord {
  return 'data' in entry ? entry.data : entry;
}
