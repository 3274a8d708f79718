import { attrKinds } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/attr/attrKinds';
import type { Read } from './tables';

type Hero = gameTables.mydb_cardobj_tbl;

/** Life, attack, defence and speed grow with the level, the tier that it needs, and the stars. */
const growing = [2, 3, 1, 8];
const unit = 100_000;

/** Combat power of a hero by itself, as players read it. */
export function heroPowers(read: Read): (hero: Hero, level: number) => number {
  const constants = new Map(
    read('mydb_quanju_tbl').map((row) => Object.values(row) as [string, string]),
  );
  const rate = (id: number) => Number(constants.get(String(id))) / unit;
  const tiers = read('mydb_yingxiongshengji_tbl').map((row) => Number(row.升级所需阶数));
  const growths = new Map(
    read('mydb_cardgrowattr_tbl').map((row) => [Object.values(row)[0], row.成长属性]),
  );
  return (hero, level) => {
    const [base, growth, factor] = [hero.基础属性, growths.get(hero.英雄标识)!, hero.升星系数];
    const tier = tiers[level - 1]!;
    const parts = growing.map((type, index) => {
      const factors = rate(120 + index) ** tier * (valueIn(factor, type, unit) / unit);
      const risen = valueIn(growth, type) * level * factors;
      const added = rate(124 + index) * tier + rate(128 + index) * Number(hero.升星次数);
      return (valueIn(base, type) + risen + added) * attrKinds[type]!.weight;
    });
    return Math.round(parts.reduce((sum, part) => sum + part, 0));
  };
}

/** From attributes as tables write them: "1_2860|2_176". */
function valueIn(cell: string, type: number, none = 0): number {
  const pair = cell.split('|').find((one) => one.startsWith(`${type}_`));
  return pair ? Number(pair.split('_')[1]) : none;
}
