import type { ComputedRow, Read } from './tables';

type Row = gameTables.mydb_shenqi_tbl;

const highestLevel = 60;
const highestSkill = 12;
const highestRefine = 10;
const highestEmblem = 20;

/** What one request for a level brings. */
const expPerStep = 10;

/** Skill levels that make the whole team stronger, and by how much, in 1/10000. */
const milestones = [
  [4, 300],
  [8, 700],
  [12, 1200],
] as const;

const materials = { level: 212001, skill: 212002, refine: 212003, emblem: 212004 };
const gold = 1;

const attack = 2;
const attackShare = 4;
const criticalDamage = 14;

/** What each relic is good at beside its attack. */
const talents = [12, 40, 17, 25, 23];

/** A row for each relic and each of its levels, with an id of its own. */
function rowsOf<R extends ComputedRow>(
  read: Read,
  id: string,
  [first, last]: readonly [number, number],
  rowAt: (relic: Row, level: number) => R,
): ComputedRow[] {
  const levels = Array.from({ length: last - first + 1 }, (_, index) => first + index);
  const rows = read('mydb_shenqi_tbl').flatMap((relic) =>
    levels.map((level) => ({
      神器ID: relic.神器ID,
      需求神器ID: relic.神器ID,
      ...rowAt(relic, level),
    })),
  );
  return rows.map((row, index) => ({ [id]: index + 1, ...row }));
}

/** Later relics strike harder: by a tenth each. */
const factorOf = (relic: Row) => 0.9 + 0.1 * Number(relic.神器ID);

export function relicLevels(read: Read): ComputedRow[] {
  return rowsOf(read, '索引ID', [1, highestLevel], (relic, level) => {
    const strength = factorOf(relic) * (200 + 15 * level + 0.25 * level ** 2);
    const talent = talents[Number(relic.神器ID) - 1]!;
    return {
      神器等级: level,
      属性: `${attack}_${Math.round(strength)}|${talent}_${100 + 20 * level}`,
      升级物品消耗: `${materials.level}_${1 + Math.floor(level / 12)}`,
      升级资源消耗: `${gold}_${100 + 40 * level}`,
      升级所需经验: expPerStep * (3 + Math.floor(level / 4)),
    };
  });
}

export function relicSkillLevels(read: Read): ComputedRow[] {
  return rowsOf(read, '索引', [1, highestSkill], (relic, level) => ({
    技能ID: relic.技能,
    技能名称: relic.神器名称,
    技能等级: level,
    升级物品消耗: `${materials.skill}_${2 * level}`,
    升级资源消耗: `${gold}_${2000 * level}`,
    需要神器等级: 5 * level - 2,
  }));
}

export function relicRefines(read: Read): ComputedRow[] {
  return rowsOf(read, '索引', [0, highestRefine], (relic, level) => ({
    神器名称: relic.神器名称,
    精炼等级: level,
    伤害加成: 8 * level,
    消耗道具: `${materials.refine}_${3 * (level + 1)}`,
    消耗资源: `${gold}_${5000 * (level + 1)}`,
    需要神器等级: 5 * (level + 1),
  }));
}

/** Five levels of the emblem lie between two steps of the relic's level. */
export function relicEmblems(read: Read): ComputedRow[] {
  return rowsOf(read, '索引', [0, highestEmblem], (relic, level) => ({
    神器名称: relic.神器名称,
    属性: `${attackShare}_${200 * level}|${criticalDamage}_${150 * level}`,
    圣印等级: level,
    消耗道具: `${materials.emblem}_1`,
    需要神器等级: 10 + 10 * Math.floor(level / 5),
  }));
}

/** The levels of the skills that relics cast; a number between two "@" grows by refining. */
export function relicSkills(read: Read): ComputedRow[] {
  return read('relicSkills').flatMap(({ 威力, 每级威力, 全队属性, ...skill }) =>
    Array.from({ length: highestSkill }, (_, index) => {
      const level = index + 1;
      const power = Number(威力) + index * Number(每级威力);
      const text = (number: string) => skill.技能效果.replace('{}', number);
      const share = milestones.findLast(([from]) => from <= level)?.[1];
      return {
        ...skill,
        技能等级: level,
        技能效果: text(`@${power}@`),
        技能说明: text(String(power)),
        技能效果概述: text(`@${power}@`),
        多段伤害: 100 * power,
        属性: share ? `${全队属性}_${share}` : 0,
      };
    }),
  );
}
