import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { ItemTool } from '../item/ItemTool';
import type { RewardInfo } from './RewardTpl';

/** A step of the season pass as the window lists it. */
export interface PassRow {
  row: RewardInfo;
  /** How much of the way around the step is done, from 0 to 1. */
  val: number;
  first: boolean;
  last: boolean;
  /** The pass is bought. */
  pay: boolean;
  hasFree: boolean;
  hasPaid: boolean;
  canGet: boolean;
  freeGot: boolean;
  rmbGot: boolean;
}

type Track = Pick<netData.pbWarHornfo, 'nawardlog' | 'nawardfreelog' | 'npay'>;

/** The steps of a cycle, given in their order. */
export function passRows(rows: readonly RewardInfo[], track: Track, score: number): PassRow[] {
  return rows.map((row, index) => ({
    row,
    val: wayDone(rows, index, score),
    first: index === 0,
    last: index === rows.length - 1,
    pay: track.npay !== 0,
    hasFree: ItemTool.splitAsItems(row.free).length > 0,
    hasPaid: ItemTool.splitAsItems(row.rmb).length > 0,
    canGet: score >= row.con,
    freeGot: BitTools.getBit(track.nawardfreelog, row.order) === 1,
    rmbGot: BitTools.getBit(track.nawardlog, row.order) === 1,
  }));
}

/** What the player can take next; "pass" is a reward for which the pass must be bought first. */
export function nextReward(step: PassRow): 'free' | 'paid' | 'pass' | null {
  if (!step.canGet) return null;
  if (step.hasFree && !step.freeGot) return 'free';
  if (step.rmbGot || !step.hasPaid) return null;
  return step.pay ? 'paid' : 'pass';
}

export function canTake(step: PassRow): boolean {
  const next = nextReward(step);
  return next === 'free' || next === 'paid';
}

/** The way of a step leads from half-way behind the one before to half-way before the next one. */
function wayDone(rows: readonly RewardInfo[], index: number, score: number): number {
  const { con } = rows[index]!;
  const from = (con + (rows[index - 1]?.con ?? con)) / 2;
  const to = (con + (rows[index + 1]?.con ?? con)) / 2;
  if (from === to) return Number(score >= to);
  return Math.min(Math.max((score - from) / (to - from), 0), 1);
}
