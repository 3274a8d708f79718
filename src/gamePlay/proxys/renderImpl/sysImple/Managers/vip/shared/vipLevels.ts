import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';

/** Above this level VIP becomes SVIP, and counts from 1 again. */
export const lastPlainVip = 10;

/** Players may look at all plain levels; of those above, at their own and the next. */
export function canSeeVip(level: number): boolean {
  return level <= lastPlainVip || level <= MyLogicData.VipLev + 1;
}

/** The number behind "VIP" or "SVIP". */
export function vipNumber(level: number): number {
  return level > lastPlainVip ? level - lastPlainVip : level;
}
