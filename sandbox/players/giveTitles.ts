import type { Player } from '../Player';
import { seconds } from '../seconds';
import { sendScores } from './lineUps';
import { titleEnds, titles } from './titles';

/** Kinds of changes in the message. */
const added = 2;
const removed = 3;

/** Gives titles to a player, until the second `end` or for ever, and tells the client. */
export function giveTitles(player: Player, ids: readonly number[], end = 0): void {
  const { owned } = titles.of(player);
  for (const id of ids) owned.set(id, end);
  if (end) titleEnds.add(end);
  tellTitles(player, ids, added);
  sendScores(player);
}

/** Takes the titles back whose time is over. */
export function endTitles(player: Player): void {
  const own = titles.of(player);
  const over = [...own.owned].flatMap(([id, end]) => (end > 0 && end <= seconds() ? id : []));
  if (over.length === 0) return;
  tellTitles(player, over, removed);
  for (const id of over) own.owned.delete(id);
  if (over.includes(own.worn)) wearTitle(player, 0);
  sendScores(player);
}

export function wearTitle(player: Player, titleId: number): void {
  titles.of(player).worn = titleId;
  player.send('13.2', 'stOPCretsTitleShow', { titleId });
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
