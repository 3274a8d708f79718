import { SysRef } from '../../../SysRef';
import type { Card } from '../cardBase/Card';
import { CardTool } from '../cardBase/CardTool';
import { costOf, costOfTask, recipeOf, type StarCost } from '../shared/StarCost';
import { isInCrystal, stockOf } from '../shared/StarPool';
import type { CardStarInfo } from '../tpl/CardStarTpl';
import { CardCamp } from '../type/CardCamp';
import { canUpStar } from './canUpStar';
import { type StarTask, starTasksOf } from './StarTask';

/** Whether the level crystal has grown enough for the recipe. */
export function crystalReaches({ lev }: CardStarInfo): boolean {
  return lev <= (SysRef.levCrystalManager?.crystalLev ?? 0);
}

/** Those of the player's heroes that can be given away. */
export function freeHeroes(): Card[] {
  return CardTool.getCardsByCamp(CardCamp.ALL).filter((card) => card.disOper() === 0);
}

/** Whether the hero can get its next star now, or do a task on the way to it. */
export function isStarReady(card: Card, free = freeHeroes()): boolean {
  const recipe = recipeOf(card.CardID);
  if (!recipe || !crystalReaches(recipe)) return false;
  const tasks = starTasksOf(card);
  if (tasks.length > 0) return tasks.some((task) => isTaskReady(task, free));
  return canRiseFor(card, costOf(recipe), free);
}

/** The same for one task; one that is done waits for nothing. */
export function isTaskReady({ card, row, done }: StarTask, free = freeHeroes()): boolean {
  return !done && canRiseFor(card, costOfTask(row), free);
}

/** Whoever is to be exchanged, or stays in the crystal, gets no star meanwhile. */
function canRiseFor(card: Card, cost: StarCost, free: readonly Card[]): boolean {
  if (card.isConverting || isInCrystal(card.OnlyID)) return false;
  const others = free.filter((one) => one !== card);
  return canUpStar(cost, others, stockOf);
}
