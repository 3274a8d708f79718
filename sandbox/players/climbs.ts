import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rowsOf } from '../tables';
import { powerOf } from './people';
import { Resident } from './Resident';

/** How far a player has come in the tower. */
interface Climb {
  /** The highest floor that is cleared, 0 for none; how many rounds that took, and when it was. */
  top: number;
  rounds: number;
  time: number;
  /** Targets whose rewards were taken. */
  taken: number;
  /** The best battle on each floor: its number among the kept ones, and its rounds. */
  battles: Map<number, { fightid: number; rounds: number }>;
}

export const floors = rowsOf('mydb_shilianzhitajiangli_tbl');

/** The one above it is only seen. */
export const lastFloor = floors.size - 1;

const usualRounds = 5;

/** Residents stand where players of their power do. */
export const climbs = new PlayerState<Climb>((player) => ({
  top: player instanceof Resident ? floorFor(powerOf(player)) : 0,
  rounds: usualRounds,
  time: 0,
  taken: 0,
  battles: new Map(),
}));

function floorFor(power: number): number {
  const beaten = [...floors.values()].filter((row) => Number(row.推荐战力) <= power);
  return Math.min(lastFloor, beaten.length);
}

export function topFloorOf(player: Player): number {
  return climbs.of(player).top;
}
