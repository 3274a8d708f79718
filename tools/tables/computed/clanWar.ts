import type { ComputedRow, Read } from './tables';

/** The power of the first robot of a clan of the first level. */
const firstPower = 6000;

/** Each level of a clan makes them so much stronger, each place so much weaker. */
const [perLevel, perPlace] = [1.45, 0.86];

const firstMerit = 10;

/** Who stands in a clan war where a clan has no member, and what a victory there is worth. */
export function clanWarPlaces(read: Read): ComputedRow[] {
  const robots = read('clanWarRobots');
  return read('mydb_clanlevel_tbl').flatMap(({ 行会大厅等级: level }) =>
    robots.map(({ 位置: place, 名字, 阵容 }) => {
      const strength = perLevel ** (Number(level) - 1) * perPlace ** (Number(place) - 1);
      const merit = firstMerit + 2 * (robots.length - Number(place));
      return {
        主键: 100 * Number(level) + Number(place),
        公会等级: level,
        位置编号: place,
        机器人阵容: 阵容
          .split('|')
          .map((hero) => `${hero}_1`)
          .join('|'),
        机器人战斗力: Math.round(firstPower * strength),
        机器人名字: 名字,
        简单难度功勋: merit,
        普通难度功勋: 2 * merit,
        困难难度功勋: 3 * merit,
      };
    }),
  );
}
