import type { ComputedRow, Read } from './tables';

export const highestLevel = 100;

/** The buildings of the town open together with what is in them. */
const firstBuilding = 57;

/** They lead to what opens at these levels. */
const guides: { readonly [level: number]: number | undefined } = { 8: 21, 9: 22, 10: 23, 12: 24 };

/** The levels of the role, each with the features that it opens, but for those without an entrance. */
export function roleLevels(read: Read): ComputedRow[] {
  const features = read('mydb_FunctionOpen_tbl').filter((row) => {
    return row['是否预告|neednotice'] === '1' && idOf(row) < firstBuilding;
  });
  return Array.from({ length: highestLevel }, (_, index) => {
    const level = index + 1;
    const opened = features.filter((row) => Number(row['开启等级|dwOpenLevel']) === level);
    return {
      索引: level,
      等级: level,
      功能预告: opened.map(idOf).join('|') || 0,
      升级所需经验: expFor(level),
      经验飘字下限值: 10,
      触发引导id: guides[level] ?? 0,
      升级奖励: rewardFor(level),
    };
  });
}

const idOf = (row: gameTables.mydb_FunctionOpen_tbl) => Number(row['功能ID|FuncID']);

/** Experience that fills a level. */
export function expFor(level: number): number {
  return 10 * Math.round(1.17 * level ** 2 + 3.5 * level + 3);
}

/** Gold, experience for the heroes, and a summons every fifth time. */
function rewardFor(level: number): string {
  const summons = level % 5 ? '' : '|204002_1';
  return `701001_${200 * level}|701013_${60 * level}${summons}`;
}
