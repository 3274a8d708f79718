import type { List } from '#engine';
import { numbered } from '#engine';
import type { RankCell } from './RankCell';
import type { Ranked } from './Ranked';
import { ownPlace } from './Ranked';
import type { RankRoleBox } from './RankRoleBox';

/** The controls that `rankList` of the layouts makes. */
interface RankView {
  box0: RankRoleBox;
  box1: RankRoleBox;
  box2: RankRoleBox;
  listRank: List<RankCell>;
  boxMine: RankCell;
}

/**
 * Fills the controls of `rankList`: the first three, everybody, and the player's own line. Whoever is
 * not in the list is shown with the value of `own`, and with his `place` behind it if that is known.
 */
export function showRanks(
  view: RankView,
  rows: readonly Ranked[],
  own?: string | number,
  place?: number,
): void {
  const { listRank, boxMine } = view;
  for (const [index, box] of numbered(view, 'box').entries()) box.dataSource = rows[index];
  listRank.array = [...rows];
  listRank.scrollTo(0);
  boxMine.dataSource = ownPlace(rows, own, place);
}
