import type { Player } from '../Player';
import type { Draft } from '../protocol/Draft';

type Pack = netData.pbQuotaShopInfo;

/** What several features tell in one message: how often the player took their packs. */
export const quotaPacks: ((player: Player) => Pack[])[] = [];

/**
 * Free packs by the ids under which they are asked for. The function hands the pack out or refuses, and
 * gives the parameters of the result.
 */
export const freePacks = new Map<number, (player: Player) => Draft<netData.stNoticeCode>>();

export function sendQuotaPacks(player: Player): void {
  const infos = quotaPacks.flatMap((packsOf) => packsOf(player));
  player.send('13.36', 'pbQuotaShopInfos', { infos });
}
