import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import type { HitRwdInfo } from './HitRwdTpl';

/** Seconds in which a new pack may open the window. */
const waitTime = 30;

const freePart = 0;
const paidPart = 1;

/** A pack that is offered, and what has become of it. */
export interface HitPack {
  row: HitRwdInfo;
  state: netData.stQiyuGift;
}

/** Packs with a free part to take come first, then those that end soon. */
export function inOrder(packs: readonly HitPack[]): HitPack[] {
  const taken = ({ state }: HitPack) => BitTools.getBit(state.bGot, freePart);
  return packs.toSorted((a, b) => taken(a) - taken(b) || a.state.uEndtime - b.state.uEndtime);
}

export const isSold = ({ state }: HitPack) => BitTools.getBit(state.bGot, paidPart) === 1;

/** Milliseconds that the pack is still offered. */
export const timeLeft = ({ state }: HitPack, now: number) => (state.uEndtime - now) * 1000;

/** Whether the pack has just appeared. */
export const isFresh = ({ row, state }: HitPack, now: number) =>
  row.duration - state.uEndtime + now < waitTime;
