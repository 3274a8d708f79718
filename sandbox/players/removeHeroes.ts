import type { Player } from '../Player';
import { barracks } from './heroes';
import { enterBag, runesOn } from './runes';
import { sendWorn, takeOff, wornBy } from './worn';

/** Takes heroes away from the player, who keeps their runes and their equipment. */
export function removeHeroes(player: Player, ids: readonly number[]): void {
  const { heroes } = barracks.of(player);
  const runes = ids.flatMap((id) => runesOn(heroes.get(id)!));
  if (runes.length > 0) enterBag(player, runes);
  const equipment = ids.flatMap((id) => wornBy(player, id));
  for (const item of equipment) takeOff(player, item);
  for (const id of ids) heroes.delete(id);
  player.send('3.21', 'stDelCards', { cardonlyid: [...ids] });
  if (equipment.length > 0) sendWorn(player);
}
