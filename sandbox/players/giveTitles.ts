import type { Player } from '../Player';
import { sendScores } from './lineUps';
import { titles } from './titles';

/** Kind of the change in the message. */
const added = 2;

/** Gives titles to a player, until the second `end` or for ever, and tells the client. */
export function giveTitles(player: Player, ids: readonly number[], end = 0): void {
  const { owned } = titles.of(player);
  for (const id of ids) owned.set(id, end);
  tellTitles(player, ids, added);
  sendScores(player);
}

export function tellTitles(player: Player, ids: Iterable<number>, _uType: number): void {
  const { owned } = titles.of(player);
  player.send('13.1', 'stUpdatePlayerTitleInfos', {
    _Infos: [...ids].map((nPlayerTitleID) => ({
      _uType,
      _ptInfo: { nPlayerTitleID, nPlayerTitleTime: owned.get(nPlayerTitleID) },
    })),
  });
}
