import type { RelicStrength } from '../battle/fighters';
import { skillOf } from '../battle/skills';
import { Attr, readValues, totalOf, type Values } from '../battle/values';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rowsOf } from '../tables';
import { skinValues } from './relicSkins';

export type Relic = netData.pbSingleGodWeapon;

/** Finds a row by the relic and its level. */
export type LevelRows<Row> = (index: number, level: number) => Row | undefined;

/** Tables that say what relics need for their next level. */
type LevelTable =
  | 'mydb_shenqishengji_tbl'
  | 'mydb_shenqijineng_tbl'
  | 'mydb_shenqijinglian_tbl'
  | 'mydb_shenqishengyin_tbl';

/** All four tasks are done. */
export const awake = 15;

const attackShare = 4;

export const relicRows = rowsOf('mydb_shenqi_tbl');
const all = [...relicRows.keys()];

/** The rows of a table for relics, by the relic and the level in that column. */
function levelsIn<N extends LevelTable>(
  table: N,
  column: keyof gameTables.Tables[N],
): LevelRows<gameTables.Tables[N]> {
  const rows = [...rowsOf(table).values()].map(
    (row) => [`${row.神器ID}_${row[column]}`, row] as const,
  );
  const byLevel = new Map(rows);
  return (index, level) => byLevel.get(`${index}_${level}`);
}

export const levelRow = levelsIn('mydb_shenqishengji_tbl', '神器等级');
export const skillRow = levelsIn('mydb_shenqijineng_tbl', '技能等级');
export const refineRow = levelsIn('mydb_shenqijinglian_tbl', '精炼等级');
export const emblemRow = levelsIn('mydb_shenqishengyin_tbl', '圣印等级');

const highest = (row: LevelRows<object>) => {
  let level = 1;
  while (row(1, level + 1)) level++;
  return level;
};
const [highestLevel, highestSkill] = [highest(levelRow), highest(skillRow)];

/** A relic that is awake but has not been raised. */
export function newRelic(index: number, task = awake): Relic {
  return { index, task, lev: 1, skilllev: 1, exp: 0, jllev: 0, sylev: 0 };
}

/** The records of a player's relics, by their numbers. Rich accounts still have the last one to wake. */
export const relics = new PlayerState<Map<number, Relic>>(({ kind }) =>
  activeRelics(kind === 'rich' ? all.length - 1 : 0, 0.4),
);

/** The first so many relics; the strength goes from 0 to 1, where they have the highest levels. */
export function activeRelics(count: number, strength: number): Map<number, Relic> {
  const lev = Math.max(1, Math.round(highestLevel * strength));
  const skilllev = Math.max(1, Math.round(highestSkill * strength));
  return new Map(
    all.slice(0, count).map((index) => [index, { ...newRelic(index), lev, skilllev }]),
  );
}

export function isAwake(player: Player, index: number): boolean {
  return relics.of(player).get(index)?.task === awake;
}

/** How strong a relic of the player is in battles; null while it is not active. */
export function relicStrength(player: Player, index: number): RelicStrength | null {
  const record = relics.of(player).get(index);
  if (record?.task !== awake) return null;
  const emblem = readValues(emblemRow(index, record.sylev)!.属性);
  return {
    level: record.lev,
    skillLevel: record.skilllev,
    refined: Number(refineRow(index, record.jllev)!.伤害加成) / 100,
    values: totalOf([levelValues(player, record), emblem]),
  };
}

/** What its level gives, and with the experience a part of the next one; skins raise the attack. */
function levelValues(player: Player, { index, lev, exp }: Relic): Values {
  const row = levelRow(index, lev)!;
  const now = readValues(row.属性);
  const next = readValues((levelRow(index, lev + 1) ?? row).属性);
  const share = exp / Number(row.升级所需经验);
  const values: Values = {};
  for (const type of Object.keys(now).map(Number)) {
    values[type] = Math.round(now[type]! + (next[type]! - now[type]!) * share);
  }
  const attack = values[Attr.attack]!;
  const rate = skinValues(player)[attackShare] ?? 0;
  return { ...values, [Attr.attack]: attack + Math.floor((attack * rate) / 10_000) };
}

/** What heroes gain in battles by the relic that they carry. */
export function teamValues(player: Player, index: number): Values {
  const record = relics.of(player).get(index);
  if (record?.task !== awake) return {};
  return skillOf(Number(relicRows.get(index)!.技能), record.skilllev).values;
}
