import { readRows } from '#tools/tables/readRows';
import type { Player } from './Player';
import { PlayerState } from './PlayerState';

interface Recipe {
  /** Fragments for one hero. */
  needed: number;
  hero: number;
}

/** What becomes of the fragments, by their template ids. */
export const recipes = new Map(
  readRows('mydb_suipian_tbl').map((row): [number, Recipe] => [
    Number(row.碎片ID),
    { needed: Number(row.消耗数量), hero: Number.parseInt(row.获得道具!, 10) },
  ]),
);

/** How many fragments of each kind a player has; the first ones make three heroes. */
export const fragments = new PlayerState(
  () =>
    new Map([
      [301101, 90],
      [301103, 52],
      [301104, 12],
      [301201, 7],
    ]),
);

/** Adds fragments, or takes some away, and tells the client. */
export function changeFragments(player: Player, pieceid: number, changecount: number): void {
  const held = fragments.of(player);
  const finalcount = (held.get(pieceid) ?? 0) + changecount;
  held.set(pieceid, finalcount);
  player.send('3.42', 'stHeroPieceChange', { pieceid, changecount, finalcount });
}
