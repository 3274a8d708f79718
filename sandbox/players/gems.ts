/*
 * Keeps each player's loose gems as counts by id and enters them as a goods kind, so that gems
 * given or paid go through this map. Each change sends the client the whole list again.
 */
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rowsOf } from '../tables';
import { goodsKinds } from './goodsKinds';

export const gemRows = rowsOf('mydb_baoshishuxing_tbl');

const few: readonly [id: number, count: number][] = [
  [205101, 4],
  [205102, 1],
  [205201, 3],
  [205301, 2],
];

/**
 * Higher gems are fewer: level 1 gives 16 of each, level 5 gives 8.
 */
const many = [...gemRows].map(([id, row]) => [id, 18 - 2 * Number(row.宝石等级)] as const);

/** The gems that no equipment holds: how many of each. */
export const gems = new PlayerState<Map<number, number>>(
  ({ kind }) => new Map(kind === 'new' ? [] : kind === 'rich' ? many : few),
);

export function sendGems(player: Player): void {
  const infos = [...gems.of(player)].map(([itemid, itemcount]) => ({ itemid, itemcount }));
  player.send('3.90', 'stSyncGemstoneBag', { infos });
}

/** Changes how many there are of a kind, and tells the client. */
export function changeGems(player: Player, id: number, by: number): void {
  const bag = gems.of(player);
  const count = (bag.get(id) ?? 0) + by;
  // Taking 5 from 3 leaves -2, which deletes the entry; nothing is refused here.
  if (count > 0) bag.set(id, count);
  else bag.delete(id);
  sendGems(player);
}

goodsKinds.push({
  includes: (item) => gemRows.has(item),
  countOf: (player, item) => gems.of(player).get(item) ?? 0,
  change: changeGems,
});
