import { heroPowers } from './heroPowers';
import type { ComputedRow, Read } from './tables';

type Row = gameTables.mydb_cardobj_tbl;

const places = 500;

/** The first one leads the first place; the last place is for whoever has just been let in. */
const [highestLevel, lowestLevel] = [100, 24];

/** Stars of the heroes, and until which place. */
const stars = [
  { count: 6, until: 120 },
  { count: 5, until: 320 },
  { count: 4, until: places },
];

const teamSize = 6;

/** No two places have the same of both, so everybody has a name of his own. */
const families = [...'沐凌慕风唐柯祁尹褚姜薛柏桑陶殷贺卓阮封余翟湛龙冷夏'];
const givenNames = [
  '素心',
  '惊鸿',
  '挽月',
  '如雪',
  '青鸾',
  '晓棠',
  '弄影',
  '忘忧',
  '念慈',
  '霜序',
  '南枝',
  '微雨',
  '孤鸿',
  '逐鹿',
  '震岳',
  '无咎',
  '归尘',
  '断流',
  '铁衣',
  '沧海',
  '凌霄',
  '承影',
  '击楫',
  '残阳',
];
const women = givenNames.length / 2;

/** The servers from which they come: the player's own is the first. */
const [nearestServer, servers] = [2, 8];

/** Some have chosen no look of their own. */
const plainLook = 7;

/** Who holds a place of the ladder that nobody has taken: the higher, the stronger. */
export function ladderRobots(read: Read): ComputedRow[] {
  const heroes = read('mydb_cardobj_tbl');
  const power = heroPowers(read);
  return Array.from({ length: places }, (_, place) => {
    const share = 1 - place / (places - 1);
    const level = lowestLevel + Math.round((highestLevel - lowestLevel) * share ** 1.2);
    const { count } = stars.find(({ until }) => place < until)!;
    const team = teamOf(
      heroes.filter((hero) => Number(hero.星级) === count),
      place,
    );
    const given = place % givenNames.length;
    const look = place % plainLook === 0 ? 0 : team[0]!.英雄标识;
    return {
      排名: place,
      机器人id: place + 1,
      名字: `s${nearestServer + (place % servers)}.${families[place % families.length]}${givenNames[given]}`,
      性别: given < women ? 0 : 1,
      等级: level,
      战力: team.reduce((sum, hero) => sum + power(hero, level), 0),
      翅膀外观: 0,
      光环类型: 0,
      阵容: team.map(({ 英雄ID: id }, slot) => `${id}_${slot}`).join('|'),
      头像: look,
      形象: look,
    };
  });
}

/** Different heroes for each place. */
function teamOf(heroes: readonly Row[], place: number): Row[] {
  const step = 1 + (place % 3);
  return Array.from({ length: teamSize }, (_, slot) => {
    return heroes[(place * 5 + slot * step) % heroes.length]!;
  });
}
