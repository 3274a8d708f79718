import type { Player } from '../Player';
import { rowsOf } from '../tables';
import type { Hero } from './heroes';

type Row = gameTables.mydb_shengxingrenwu_tbl;

/** How heroes get their next star, by their templates. */
export const recipes = rowsOf('mydb_yingxiongshengxing_tbl');

/** Run when a hero has got another star, with all that it has now. */
export const starListeners: ((player: Player, stars: number) => void)[] = [];

const tasks = rowsOf('mydb_shengxingrenwu_tbl');

/** The tasks on the way of a hero to its next star, in the order of their bits. */
export function tasksOf({ cardid, task }: Hero): { id: number; row: Row; done: boolean }[] {
  const ids = (recipes.get(cardid)?.挂接升星任务 ?? '0').split('|').map(Number);
  return ids.flatMap((id, bit) => {
    const row = tasks.get(id);
    return row ? [{ id, row, done: ((task >> bit) & 1) === 1 }] : [];
  });
}

export function doneTasks(hero: Hero): Row[] {
  return tasksOf(hero)
    .filter(({ done }) => done)
    .map(({ row }) => row);
}
