import { enemiesOf } from '../battle/instances';
import { makeRecord } from '../battle/makeRecord';
import type { Player } from '../Player';
import type { Sandbox } from '../Sandbox';
import { ServerState } from '../ServerState';
import { floors, topFloorOf } from './climbs';
import { partyOf } from './parties';
import { everybody, powerOf } from './people';
import { Records } from './Records';

/** As the client numbers the kinds of battles that are kept. */
const battles = new Records(4, 500);

/** Answers the number of the battle. */
export function keepTowerBattle(server: Sandbox, record: netData.pbFightResult): number {
  return battles.keep(server, record).battles[0]!.id;
}

interface Best {
  player: Player;
  fightid: number;
  round: number;
  fightscore: number;
}

/** By floor the quickest battle, and that of the weakest party. */
const bests = new ServerState(() => new Map<number, Best[]>());

/** How many of the residents try a floor before it is said to have no record. */
const tries = 4;

export function noteRecord(player: Player, floor: number, fightid: number, round: number): void {
  const [quickest, weakest] = bestsOf(player.server, floor);
  const own = { player, fightid, round, fightscore: powerOf(player) };
  const all = [quickest, weakest, own].filter((one) => one !== undefined);
  const least = (value: (one: Best) => number) => all.toSorted((a, b) => value(a) - value(b))[0]!;
  const both = [least((one) => one.round), least((one) => one.fightscore)];
  bests.of(player.server).set(floor, both);
}

/** Residents have been there before: the strongest of them, and the weakest who could. */
export function bestsOf(server: Sandbox, floor: number): Best[] {
  const known = bests.of(server).get(floor);
  if (known) return known;
  const climbers = everybody(server).filter((one) => topFloorOf(one) >= floor);
  climbers.sort((a, b) => powerOf(b) - powerOf(a));
  const winners = [climbers.slice(0, tries), climbers.slice(-tries).reverse()];
  const found = winners.flatMap((some) => firstToWin(some, floor) ?? []);
  bests.of(server).set(floor, found);
  return found;
}

function firstToWin(climbers: readonly Player[], floor: number): Best | undefined {
  const instance = Number(floors.get(floor)!.副本编号);
  for (const player of climbers) {
    const record = makeRecord({ instance, left: partyOf(player), right: enemiesOf(instance) });
    if (!record.win) continue;
    const fightid = keepTowerBattle(player.server, record);
    return { player, fightid, round: record.rounds.length, fightscore: powerOf(player) };
  }
  return undefined;
}

/** The highest floor that somebody would clear now, and that battle. */
export function showTowerBattle(player: Player): { floor: number; fightid: number } | null {
  for (let floor = topFloorOf(player); floor > 0; floor--) {
    const best = firstToWin([player], floor);
    if (best) return { floor, fightid: best.fightid };
  }
  return null;
}
