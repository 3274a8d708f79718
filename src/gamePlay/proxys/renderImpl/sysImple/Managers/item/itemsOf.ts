import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ItemTool } from './ItemTool';

/**
 * The items of a text such as "201001_5|203002_1", also those that the tables do not know yet. Some
 * tables separate the count by ":".
 */
export function itemsOf(text: string, separator: '_' | ':' = '_'): ItemRecord[] {
  return ItemTool.splitAsItems(text, '|', separator);
}
