import { heroValues } from '../battle/fighters';
import { rowsOf } from '../tables';
import { type Hero, templates } from './heroes';
import { independent } from './strength';
import { gearValues } from './worn';

const arsenal = [...rowsOf('mydb_Arsenal_tbl').values()];

/** What the tables give to the job and the stars of a hero. */
export function gearFor({ cardid }: Hero) {
  const { 职业: job, 星级: star } = templates.get(cardid)!;
  return arsenal.find((row) => row.英雄职业 === job && row.英雄星级 === star);
}

/** Somebody's hero as it waits in taverns: so equipped, with a tier for each star, and without all else. */
export function forHire(hero: Hero): Hero {
  const insqua = Number(templates.get(hero.cardid)!.星级);
  const hired = { ...hero, insqua, task: 0 };
  const ids = gearFor(hero)?.对应装备.split('|').map(Number) ?? [];
  const gear = ids.map((dwBaseID) => ({ i64ItemID: 0, dwBaseID, dwCount: 1 }));
  const own = heroValues(hired.cardid, hired.lev, insqua);
  independent.set(hired, [own, ...gearValues(gear, hired)]);
  return hired;
}
