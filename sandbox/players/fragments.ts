import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rowsOf } from '../tables';
import { goodsKinds } from './goodsKinds';

interface Recipe {
  /** Fragments for one hero. */
  needed: number;
  hero: number;
}

/** What becomes of the fragments, by their template ids. */
export const recipes = new Map(
  [...rowsOf('mydb_suipian_tbl')].map(([id, row]): [number, Recipe] => [
    id,
    { needed: Number(row.消耗数量), hero: Number.parseInt(row.获得道具, 10) },
  ]),
);

/** Enough for three heroes, and some more. */
const firstFragments = [
  [301101, 90],
  [301103, 52],
  [301104, 12],
  [301201, 7],
] as const;

/** How many fragments of each kind a player has; "new" accounts have none. */
export const fragments = new PlayerState<Map<number, number>>(
  ({ kind }) => new Map(kind === 'new' ? [] : firstFragments),
);

/** Adds fragments, or takes some away, and tells the client. */
export function changeFragments(player: Player, pieceid: number, changecount: number): void {
  const held = fragments.of(player);
  const finalcount = (held.get(pieceid) ?? 0) + changecount;
  held.set(pieceid, finalcount);
  player.send('3.42', 'stHeroPieceChange', { pieceid, changecount, finalcount });
}

goodsKinds.push({
  includes: (item) => recipes.has(item),
  countOf: (player, item) => fragments.of(player).get(item) ?? 0,
  change: changeFragments,
});
