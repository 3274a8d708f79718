import type { Player } from '../Player';
import { barracks, type Hero } from './heroes';
import { sendScores } from './lineUps';

/** Run for heroes who are about to go: a feature takes back what they have of the player's. */
export const leaveListeners: ((player: Player, heroes: readonly Hero[]) => void)[] = [];

export function removeHeroes(player: Player, ids: readonly number[]): void {
  const { heroes } = barracks.of(player);
  const leaving = ids.map((id) => heroes.get(id)!);
  for (const listener of leaveListeners) listener(player, leaving);
  for (const id of ids) heroes.delete(id);
  player.send('3.21', 'stDelCards', { cardonlyid: [...ids] });
  sendScores(player);
}
