import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';

/** Everybody has it. */
const plain = 0;
const day = 86_400;

const rows = rowsOf('mydb_touxiangkuang_tbl');

/** Borders of portraits, with the second in which each is over, 0 for never. */
export const borders = new PlayerState<Map<number, number>>(({ kind }) => {
  if (kind === 'new') return new Map();
  if (kind !== 'rich') return new Map([[1, 0]]);
  return new Map([
    [1, 0],
    [2, seconds() - day],
    [3, 0],
    [4, seconds() + 7 * day],
  ]);
});

/** For as long as its row says, from now on. */
export function giveBorder(player: Player, id: number): void {
  const lasts = Number(rows.get(id)!.头像框时长);
  if (!lasts && borders.of(player).has(id)) return;
  borders.of(player).set(id, lasts && seconds() + lasts);
  sendBorders(player);
}

export function sendBorders(player: Player): void {
  const infos = [...borders.of(player)].map(([itemid, itemcount]) => ({ itemid, itemcount }));
  player.send('2.69', 'pbHeadFrameSync', { infos });
}

/** What others see of the border that the player has chosen. */
export function shownBorder(player: Player, chosen: number): number {
  const end = borders.of(player).get(chosen) ?? 0;
  return end > 0 && end <= seconds() ? plain : chosen;
}
