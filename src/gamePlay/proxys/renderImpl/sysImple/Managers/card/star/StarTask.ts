import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import type { Card } from '../cardBase/Card';
import { recipeOf, tasksOf } from '../shared/StarCost';
import type { CardStarTaskInfo } from '../tpl/CardStarTask';

/** A task on the way of a hero to its next star. */
export interface StarTask {
  index: number;
  row: CardStarTaskInfo;
  card: Card;
  done: boolean;
  /** Levels that the other tasks have added to the highest one. */
  addLev: number;
  /** It can be done now. */
  tip: boolean;
}

/** The tasks of a hero; without dots, which `HeroStarPage` sets. */
export function starTasksOf(card: Card): StarTask[] {
  const recipe = recipeOf(card.CardID);
  const rows = recipe ? tasksOf(recipe) : [];
  const isDone = (index: number) => BitTools.getBit(card.task, index) === 1;
  const levelsOf = (row: CardStarTaskInfo, index: number) =>
    isDone(index) ? Number(row.levMax) : 0;
  const all = rows.reduce((sum, row, index) => sum + levelsOf(row, index), 0);
  return rows.map((row, index) => {
    return {
      index,
      row,
      card,
      done: isDone(index),
      addLev: all - levelsOf(row, index),
      tip: false,
    };
  });
}

/** Levels that the finished tasks have added to the highest one. */
export function levelsByTasks(card: Card): number {
  const done = starTasksOf(card).filter((task) => task.done);
  return done.reduce((sum, { row }) => sum + Number(row.levMax), 0);
}
