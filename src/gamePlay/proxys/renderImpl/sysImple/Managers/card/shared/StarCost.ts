import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { CardStarTaskInfo } from '../tpl/CardStarTask';
import type { CardStarInfo } from '../tpl/CardStarTpl';
import { CardCamp } from '../type/CardCamp';

/** So many heroes of one template. */
export interface NamedCost {
  id: number;
  count: number;
}

/** So many heroes of a camp and a star, -1 for any. Items may stand for them. */
export interface CampCost {
  camp: number;
  star: number;
  count: number;
}

/** So many items of a template. */
export interface ItemCost {
  id: number;
  count: number;
}

/** What a star, or a task on the way to it, costs. */
export interface StarCost {
  named: readonly NamedCost[];
  camps: readonly CampCost[];
  items: readonly ItemCost[];
}

/** How a hero gets its next star. */
export function recipeOf(cardid: number): CardStarInfo | null {
  return TplTable.getTbl(TplType.CARD_STAR).getTplUnits({ id: cardid })[0] ?? null;
}

/** How it has got the star that it has. */
export function recipeBefore(cardid: number): CardStarInfo | null {
  return TplTable.getTbl(TplType.CARD_STAR).getTplUnits({ newID: cardid })[0] ?? null;
}

export function costOf({ cost1, cost2, srcCost }: CardStarInfo): StarCost {
  return { named: pairs(cost1), camps: camps(cost2), items: pairs(srcCost) };
}

/** The tasks in the order of the bits that say which are done. */
export function tasksOf({ task }: CardStarInfo): CardStarTaskInfo[] {
  const table = TplTable.getTbl(TplType.CARD_STAR_TASK);
  const ids = StrTools.splitAsInt(task, '|').filter((id) => id);
  return ids.map((id) => table.getTplInfo(id)).filter((row) => row !== null);
}

export function costOfTask(row: CardStarTaskInfo): StarCost {
  return {
    named: pairs(row.cardCost1),
    camps: camps(row.cardCost2),
    items: [...pairs(row.itemCost1), ...pairs(row.itemCost2)],
  };
}

/** The item that stands for a hero of the camp (-1 for any) and the star. */
function standIn(camp: number, star: number): number | null {
  return TplTable.getTbl(TplType.CARD_STAR_ITEM).getTplUnits({ camp, star })[0]?.id ?? null;
}

/** All items that can stand for a hero in the pool. A camp has none without one of its own. */
export function standInsFor({ camp, star }: Pick<CampCost, 'camp' | 'star'>): number[] {
  const all = Array.from({ length: CardCamp.NUM + 1 }, (_, index) => index - 1);
  const fitting = camp === CardCamp.ALL ? all : [camp, CardCamp.ALL];
  if (standIn(camp, star) === null && camp !== CardCamp.ALL) return [];
  return fitting.map((one) => standIn(one, star)).filter((id) => id !== null);
}

/** The entries of a cell that have a count; "0" has none. */
function pairs(cell: string): { id: number; count: number }[] {
  const entries = StrTools.splitAsInts(cell).filter((entry) => entry.length > 1);
  return entries.map(([id = 0, count = 0]) => ({ id, count }));
}

function camps(cell: string): CampCost[] {
  const entries = StrTools.splitAsInts(cell).filter((entry) => entry.length > 2);
  return entries.map(([camp = 0, star = 0, count = 0]) => ({ camp, star, count }));
}
