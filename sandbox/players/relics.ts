import { commonRelic, type RelicStrength } from '../battle/fighters';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rowsOf } from '../tables';

/** All four tasks are done. */
const active = 15;

const [highestLevel, highestSkill] = [30, 3];
const all = [...rowsOf('mydb_shenqi_tbl').keys()];

/** The records of a player's relics, by their numbers. */
export const relics = new PlayerState<Map<number, netData.pbSingleGodWeapon>>(({ kind }) =>
  activeRelics(kind === 'rich' ? all.length : 0, 1),
);

/** The first so many relics; the strength goes from 0 to 1, where they have the highest levels. */
export function activeRelics(count: number, strength: number) {
  const lev = Math.max(1, Math.round(highestLevel * strength));
  const skilllev = Math.max(1, Math.round(highestSkill * strength));
  const record = { lev, skilllev, task: active, exp: 0, jllev: 0, sylev: 0 };
  return new Map(all.slice(0, count).map((index) => [index, { ...record, index }]));
}

/** How strong a relic of the player is in battles; null while it is not active. */
export function relicStrength(player: Player, index: number): RelicStrength | null {
  const record = relics.of(player).get(index);
  if (record?.task !== active) return null;
  return { ...commonRelic(record.lev), skillLevel: record.skilllev };
}
