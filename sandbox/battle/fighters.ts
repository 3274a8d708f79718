import { constantOf, rowsOf } from '../tables';
import type { Fighter, KnownSkill } from './Fighter';
import { skillOf } from './skills';
import { Attr, readValues, totalOf, type Values } from './values';

const heroes = rowsOf('mydb_cardobj_tbl');
const growths = rowsOf('mydb_cardgrowattr_tbl');
const monsters = rowsOf('mydb_monster_tbl');
const relics = rowsOf('mydb_shenqi_tbl');
const heroLevels = rowsOf('mydb_yingxiongshengji_tbl');

/** Ids from here on are monsters. */
const firstMonster = 1_000_000;

/** Constants and the factors of stars count in these. */
const unit = 100_000;

const growing: readonly number[] = [Attr.attack, Attr.defence, Attr.life, Attr.speed];

/** A constant that has a row for each of the growing attributes, from the first one on. */
function growthOf(first: number, type: number): number {
  return constantOf(first + growing.indexOf(type)) / unit;
}

/** The tier that a hero needs for its level. */
export function tierOf(level: number): number {
  return Number(heroLevels.get(level)?.升级所需阶数 ?? 1);
}

/** What a hero is able to by itself; tasks on the way to a star raise the `factors` of its growth. */
export function heroValues(id: number, level: number, tier = 1, factors: Values = {}): Values {
  const row = heroes.get(id);
  if (!row) throw new Error(`No hero ${id}`);
  const values = readValues(row.基础属性);
  const growth = readValues(growths.get(Number(row.英雄标识))!.成长属性);
  const stars = readValues(row.升星系数);
  for (const type of growing) {
    const factor = ((stars[type] ?? unit) + (factors[type] ?? 0)) / unit;
    const risen = (growth[type] ?? 0) * level * growthOf(120, type) ** tier * factor;
    const added = growthOf(124, type) * tier + growthOf(128, type) * Number(row.升星次数);
    values[type] = (values[type] ?? 0) + risen + added;
  }
  return values;
}

/** What its owner has made of a hero; what is left out is that of a hero by itself. */
interface Raised {
  skin?: number;
  tier?: number;
  /** All parts of what it is able to. */
  parts?: readonly Values[];
  /** Skills beside its own. */
  learnt?: readonly KnownSkill[];
}

/** A hero in a battle. */
export function hero(id: number, level: number, place: number, raised: Raised = {}): Fighter {
  const row = heroes.get(id)!;
  const { skin = 0, tier = tierOf(level), learnt = [] } = raised;
  const skills = skillsTogether([...ownSkills(row.挂接技能, tier), ...learnt]);
  const parts = raised.parts ?? [heroValues(id, level, tier)];
  return {
    id,
    level,
    place,
    ...measure(totalOf([...parts, ...passiveValues(skills)])),
    skills,
    canFall: row.是否可以被击倒 === '1',
    job: Number(row.职业),
    model: Number(row.战斗模型),
    skin,
  };
}

export function monster(id: number, place: number): Fighter {
  const row = monsters.get(id);
  if (!row) throw new Error(`No monster ${id}`);
  return {
    id,
    level: Number(row.等级),
    place,
    ...measure(readValues(row.怪物属性)),
    skills: ownSkills(row.怪物技能),
    canFall: row.是否可以被击倒 === '1',
    job: Number(row.职业),
    model: Number(row.战斗模型),
    skin: 0,
  };
}

/** What has been made of a relic. */
export interface RelicStrength {
  level: number;
  skillLevel: number;
  /** What refining adds to the power of its skill. */
  refined?: number;
  /** Its attack, and shares such as of more damage. */
  values: Values;
}

/** A relic in a battle; its owner's own one, or a common one of a level. */
export function relic(id: number, strength: RelicStrength | number, skin = 0): Fighter {
  const row = relics.get(id);
  if (!row) throw new Error(`No relic ${id}`);
  const { level, skillLevel, refined, values } =
    typeof strength === 'number' ? commonRelic(strength) : strength;
  return {
    id,
    level,
    place: -1,
    ...measure({ ...values, [Attr.life]: 1 }),
    skills: [{ id: Number(row.技能), level: skillLevel, refined }],
    canFall: false,
    model: Number(row.战场待机资源),
    skin,
  };
}

function commonRelic(level: number): RelicStrength {
  return { level, skillLevel: 1, values: { [Attr.attack]: 150 + 12 * level } };
}

export function isHero(id: number): boolean {
  return id < firstMonster;
}

export function isKnown(id: number, place: number): boolean {
  if (place < 0) return relics.has(id);
  return isHero(id) ? heroes.has(id) : monsters.has(id);
}

/** Whole numbers, as the client counts life. */
function measure(values: Values) {
  const value = (type: number) => Math.round(values[type] ?? 0);
  return {
    life: value(Attr.life),
    attack: value(Attr.attack),
    defence: value(Attr.defence),
    speed: value(Attr.speed),
    values,
  };
}

/** "3101_1_1|4000_1_3": skills, their levels, and the tiers from which heroes have them. */
function ownSkills(cell: string, tier = 1): KnownSkill[] {
  const entries = cell.split('|').map((entry) => entry.split('_').map(Number));
  return entries
    .filter(([, , from = 1]) => tier >= from)
    .map(([id = 0, level = 1]) => ({ id, level }));
}

/** Nobody has a skill twice: the higher level counts. */
function skillsTogether(all: readonly KnownSkill[]): KnownSkill[] {
  const levels = new Map<number, number>();
  for (const { id, level } of all) levels.set(id, Math.max(level, levels.get(id) ?? 0));
  return [...levels].map(([id, level]) => ({ id, level }));
}

function passiveValues(skills: readonly KnownSkill[]): Values[] {
  return skills.map(({ id, level }) => skillOf(id, level).values);
}
