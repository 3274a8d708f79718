import { readTable } from '#tools/tables/readTable';
import type { Player } from './Player';
import { PlayerState } from './PlayerState';

interface Recipe {
  /** Fragments for one hero. */
  needed: number;
  hero: number;
}

const { columns, rows } = readTable('resources/tables/mydb_suipian_tbl.tsv');
const cell = (row: string[], column: string) => row[columns.indexOf(column)]!;

/** What becomes of the fragments, by their template ids. */
export const recipes = new Map(
  rows.map((row): [number, Recipe] => [
    Number(row[0]),
    { needed: Number(cell(row, '消耗数量')), hero: Number.parseInt(cell(row, '获得道具'), 10) },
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
