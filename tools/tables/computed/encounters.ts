import { type Foe, foeRow, foesIn, foes as hunted, kindsOf, strengthAt } from './adventure';
import type { ComputedRow, Read } from './tables';
import { territoryEncounters } from './territories';
import { trialEncounters } from './trials';

/** A battle outside the adventure. */
export interface Encounter {
  instance: number;
  /** A `MapActType`. */
  kind: number;
  /** Name of the leader and of the place, joined by "_". */
  name: string;
  /** Number of the battle ground. */
  land: number;
  /** The stage of the adventure whose foes are as strong. */
  stage: number;
  /** Names of `foes` by places, "-" for a free one, "!" behind the leader. */
  team: string;
}

/** All of them; a feature adds its own here. */
const encounters: readonly Encounter[] = [...trialEncounters, ...territoryEncounters];

/** How a kind of battle is settled follows from its number. */
const firstSettlement = 10;

export function encounterInstances(): ComputedRow[] {
  return encounters.map(({ instance, kind, name, land }) => ({
    副本id: instance,
    地图id: land,
    最大回合: 15,
    活动地图类型: kind,
    地图音乐: 'BG_zhandou.mp3',
    副本名称: name,
    地图资源: land,
    结算类型: firstSettlement + kind,
    助手怪: 0,
    喊话位置: 0,
    喊话内容id: 0,
  }));
}

export function encounterLineUps(read: Read): ComputedRow[] {
  const kinds = kindsOf(read);
  return encounters.map(({ instance, stage, team }) => ({
    副本id: instance,
    刷怪: foesIn(kinds, stage, team)
      .map(({ id, place }) => `${id}_${place}`)
      .join('|'),
  }));
}

/** Those whom the adventure does not have yet. */
export function encounterFoes(read: Read): ComputedRow[] {
  const known = new Set(hunted(read).map(({ 怪物ID: id }) => id));
  return [...rowsById(read).values()].filter(({ 怪物ID: id }) => !known.has(id));
}

/** The power of everybody in an encounter, which players compare with their own. */
export function powersOf(read: Read): Map<number, number> {
  const kinds = kindsOf(read);
  const rows = rowsById(read);
  return new Map(
    encounters.map(({ instance, stage, team }) => {
      const powers = foesIn(kinds, stage, team).map(({ id }) => Number(rows.get(id)!.展示战力));
      return [instance, powers.reduce((sum, power) => sum + power, 0)];
    }),
  );
}

function rowsById(read: Read): Map<number, ComputedRow> {
  const kinds = kindsOf(read);
  const chapters = read('adventureChapters');
  const rows = new Map<number, ComputedRow>();
  for (const { stage: id, team } of encounters) {
    const stage = { id, strength: strengthAt(chapters, id) };
    for (const foe of foesIn(kinds, id, team) as Foe[]) rows.set(foe.id, foeRow(stage, foe));
  }
  return rows;
}
