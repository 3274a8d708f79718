import { constantOf, rowsOf } from '../tables';
import type { Fighter } from './Fighter';

const heroes = rowsOf('mydb_cardobj_tbl');
const growths = rowsOf('mydb_cardgrowattr_tbl');
const monsters = rowsOf('mydb_monster_tbl');
const relics = rowsOf('mydb_shenqi_tbl');

/** Ids from here on are monsters. */
const firstMonster = 1_000_000;
const levelsOfSkill = 3;
const levelsForSkill = 20;

/** Constants and the factors of stars count in these. */
const unit = 100_000;

const life = 1;
const attack = 2;
const defence = 3;
const speed = 8;

/** Values by attribute. */
export type Values = { [attribute: number]: number };

const growing = [attack, defence, life, speed];

/** A constant that has a row for each of the growing attributes, from the first one on. */
function growthOf(first: number, type: number): number {
  return constantOf(first + growing.indexOf(type)) / unit;
}

/** What a hero is able to by itself; tasks on the way to a star raise the `factors` of its growth. */
export function heroValues(id: number, level: number, tier = 1, factors: Values = {}): Values {
  const row = heroes.get(id);
  if (!row) throw new Error(`No hero ${id}`);
  const values = readValues(row.基础属性!);
  const growth = readValues(growths.get(Number(row.英雄标识))!.成长属性!);
  const stars = readValues(row.升星系数!);
  for (const type of growing) {
    const factor = ((stars[type] ?? unit) + (factors[type] ?? 0)) / unit;
    const risen = (growth[type] ?? 0) * level * growthOf(120, type) ** tier * factor;
    const added = growthOf(124, type) * tier + growthOf(128, type) * Number(row.升星次数);
    values[type] = (values[type] ?? 0) + risen + added;
  }
  return values;
}

/** A hero in a battle; by itself, if `values` do not say what its owner has made of it. */
export function hero(
  id: number,
  level: number,
  place: number,
  skin = 0,
  values = heroValues(id, level),
): Fighter {
  const row = heroes.get(id)!;
  return {
    id,
    level,
    place,
    ...valuesBy((type) => Math.round(values[type] ?? 0)),
    skills: readSkills(row.挂接技能!),
    skillLevel: Math.min(levelsOfSkill, 1 + Math.floor(level / levelsForSkill)),
    canFall: row.是否可以被击倒 === '1',
    model: Number(row.战斗模型),
    skin,
  };
}

export function monster(id: number, place: number): Fighter {
  const row = monsters.get(id);
  if (!row) throw new Error(`No monster ${id}`);
  const values = readValues(row.怪物属性!);
  return {
    id,
    level: Number(row.等级),
    place,
    ...valuesBy((type) => values[type] ?? 0),
    skills: readSkills(row.怪物技能!),
    skillLevel: 1,
    canFall: row.是否可以被击倒 === '1',
    model: Number(row.战斗模型),
    skin: 0,
  };
}

/** A relic strikes with the strength of its level. */
export function relic(id: number, level: number, skin = 0): Fighter {
  const row = relics.get(id);
  if (!row) throw new Error(`No relic ${id}`);
  return {
    id,
    level,
    place: -1,
    life: 1,
    attack: 150 + 12 * level,
    defence: 0,
    speed: 0,
    skills: [Number(row.技能)],
    skillLevel: 1,
    canFall: false,
    model: Number(row.战场待机资源),
    skin,
  };
}

export function isKnown(id: number, place: number): boolean {
  if (place < 0) return relics.has(id);
  return id < firstMonster ? heroes.has(id) : monsters.has(id);
}

function valuesBy(value: (type: number) => number) {
  return {
    life: value(life),
    attack: value(attack),
    defence: value(defence),
    speed: value(speed),
  };
}

/** "1_2860|2_176", or "0" for none. */
export function readValues(cell: string): Values {
  if (cell === '0') return {};
  return Object.fromEntries(cell.split('|').map((pair) => pair.split('_').map(Number)));
}

function readSkills(cell: string): number[] {
  return cell.split('|').map((entry) => Number.parseInt(entry, 10));
}
