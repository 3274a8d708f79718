import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';

/** Constants: how many there are at first. */
export const healPotions = 159;
export const expelPotions = 162;
export const merchantCalls = 164;

/** How often a potion may still be used; that constant stands before the one of its first supply. */
export function usesLeft(
  state: netData.stBaseItemInfo | null | undefined,
  firstConstant: number,
): number {
  return constantOf(firstConstant - 1) - (state?.itemid ?? 0);
}

/** What is left of something that the player gets more of on the way. */
export function leftOf(
  state: netData.stBaseItemInfo | null | undefined,
  firstConstant: number,
): number {
  const { itemid: used, itemcount: extra } = state ?? { itemid: 0, itemcount: 0 };
  return constantOf(firstConstant) + extra - used;
}
