import type { RmbInfo } from '../tpl/RmbTpl';
import type { OptBoxManager } from './OptBoxManager';

/** A pack that an event offers. */
export interface OptPack {
  rTpl: RmbInfo;
  /** How often it was bought; absent until that has been told. */
  data?: netData.pbLuaOARechargePack;
  man: OptBoxManager;
}

/** Something of a pack that the player picks from a pool. */
export interface Slot {
  /** The pool's column, from 0. */
  column: number;
  /** The pool: "id_count_place|id_count_place". */
  rwds: string;
  /** The place of what was picked, from 1; 0 for nothing. */
  val: number;
}

/** Packs from here on cost nothing. */
const firstFree = 10_000_000;

const base = 100;

export const isFree = ({ id }: Pick<RmbInfo, 'id'>) => id >= firstFree;

/** How often the pack can still be had. */
export function leftOf({ rTpl, data }: Pick<OptPack, 'rTpl' | 'data'>): number {
  return Math.max(0, rTpl.limitCnt - (data?.boughttimes ?? 0));
}

/** One for each pool. What is no longer in its pool counts as not picked. */
export function slotsOf(tpl: RmbInfo, picks: readonly number[]): Slot[] {
  return [tpl.items1, tpl.items2, tpl.items3].flatMap((rwds, column) => {
    if (!rwds || rwds === '0') return [];
    const pick = picks[column] ?? 0;
    return { column, rwds, val: pick <= rwds.split('|').length ? pick : 0 };
  });
}

/** All that was picked as one number, two digits for each slot. */
export function choiceOf(slots: readonly Slot[]): number {
  return slots.reduce((sum, { val }, place) => sum + val * base ** place, 0);
}

/** Sold-out packs stand last; free ones come before the others. */
export function byOffer(a: OptPack, b: OptPack): number {
  const rank = ({ rTpl }: OptPack) => (isFree(rTpl) ? 0 : rTpl.id);
  const soldOut = (pack: OptPack) => Number(leftOf(pack) === 0);
  return soldOut(a) - soldOut(b) || rank(a) - rank(b) || a.rTpl.id - b.rTpl.id;
}
