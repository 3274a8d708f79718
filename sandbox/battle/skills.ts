import { readRows } from '#tools/tables/readRows';
import { readValues, type Values } from './values';

/** Whom a skill strikes or helps, by the numbers in the skill table. */
export const choices = [
  'near',
  'front',
  'back',
  'lane',
  'random',
  'weakest',
  'strongest',
  'all',
  'self',
] as const;

/** What a skill does beside its numbers. */
export const Extra = { drain: 1, critical: 2, cleanse: 3 } as const;

export interface StatusGift {
  id: number;
  level: number;
}

/** What the server knows of a skill at a level. */
export interface Skill {
  id: number;
  level: number;
  /** It follows from an action of somebody. */
  triggered: boolean;
  helps: boolean;
  choice: (typeof choices)[number];
  count: number;
  /** Damage or healing as a share of the caster's attack; of what somebody simply has, its share. */
  power: number;
  extra: number;
  knocksDown: boolean;
  /** How it is shown: from afar, to several at once, to one after the other, in parts. */
  ranged: boolean;
  area: boolean;
  staged: boolean;
  parts: number;
  /** Rounds that a relic gathers strength for it. */
  wait: number;
  /** What whoever has it gains by it. */
  values: Values;
  forTargets: StatusGift | null;
  forCaster: StatusGift | null;
}

export interface Status {
  id: number;
  rounds: number;
  /** It takes the bearer's turns. */
  paralyses: boolean;
  silences: boolean;
}

const paralysis = 3;
const silence = 4;

const keyOf = (id: number | string, level: number | string) => `${id}_${level}`;

const skills = new Map(readRows('mydb_skillinfo_tbl').map(readSkill));
const statuses = new Map(readRows('mydb_status_tbl').map(readStatus));

export function skillOf(id: number, level: number): Skill {
  return known(skills, keyOf(id, level), 'skill');
}

export function statusOf({ id, level }: StatusGift): Status {
  return known(statuses, keyOf(id, level), 'status');
}

export function hasSkill(id: number, level: number): boolean {
  return skills.has(keyOf(id, level));
}

export function hasStatus({ id, level }: StatusGift): boolean {
  return statuses.has(keyOf(id, level));
}

function known<T>(rows: Map<string, T>, key: string, what: string): T {
  const row = rows.get(key);
  if (!row) throw new Error(`The table has no ${what} ${key}`);
  return row;
}

function readSkill(row: gameTables.mydb_skillinfo_tbl): [string, Skill] {
  const skill: Skill = {
    id: Number(row.技能id),
    level: Number(row.技能等级),
    triggered: row.触发类技能 === '1',
    helps: row.对本方释放 === '1',
    choice: choices[Number(row.对象条件)]!,
    count: Number(row.目标数目),
    power: Number(row.多段伤害) / 10_000,
    extra: Number(row.特殊效果),
    knocksDown: row.是否击倒 === '1',
    ranged: row.是否远程 === '1',
    area: row.攻击范围类型 !== '0',
    staged: row.只播放一次释放动作和特效 === '1',
    parts: row.伤害延时.split('|').length,
    wait: Number(row.技能CD),
    values: readValues(row.属性),
    forTargets: readGift(row.附加状态),
    forCaster: readGift(row.额外给自己添加状态),
  };
  return [keyOf(row.技能id, row.技能等级), skill];
}

function readGift(cell: string): StatusGift | null {
  const [id = 0, level = 0] = cell.split('_').map(Number);
  return id ? { id, level } : null;
}

function readStatus(row: gameTables.mydb_status_tbl): [string, Status] {
  const effect = Number(row.特殊表现);
  const status = {
    id: Number(row.状态id),
    rounds: Number(row.持续回合),
    paralyses: effect === paralysis,
    silences: effect === silence,
  };
  return [keyOf(row.状态id, row.状态等级), status];
}
