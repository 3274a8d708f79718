import type { ComputedRow } from './tables';

/** Here the crystal breaks through, and goes on by itself up to the last level of heroes. */
const breach = 60;
const highest = 120;

const pill = 203011;
const gold = 1;

const highestBonus = 20;

/** What the bonus gives at its first level: attack, life and defence. */
const bonus: readonly [attribute: number, value: number][] = [
  [2, 12],
  [1, 120],
  [3, 6],
];

const upTo = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** What the levels of the crystal cost after its breakthrough. */
export function crystalLevels(): ComputedRow[] {
  return upTo(breach + 1, highest).map((level) => ({
    等级: level,
    消耗道具: `${pill}_${2 + Math.floor((level - breach) / 4)}`,
    消耗资源: `${gold}_${1500 * level}`,
  }));
}

/** The levels of the star bonus. Higher ones make more pills, and faster. */
export function crystalBonuses(): ComputedRow[] {
  return upTo(0, highestBonus).map((level) => ({
    等级: level,
    属性: level ? bonus.map(([type, value]) => `${type}_${value * level}`).join('|') : 0,
    升级消耗道具: level ? `${pill}_${3 * level}` : 0,
    升级消耗资源: level ? `${gold}_${4000 * level}` : 0,
    炼制时间: 120 - 4 * level,
    单次炼制上限: 20 + 2 * level,
  }));
}

/** By how much the stars of the crystal's heroes raise the bonus, in units of 1/10000. */
export function crystalStars(): ComputedRow[] {
  return [30, 31, 32, 34, 36, 40, 45].map((stars, index) => ({
    星数: stars,
    加成比例: 500 * index,
  }));
}
