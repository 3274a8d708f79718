import type { Label, Picture } from '#engine';
import { ResLoader } from '#src/game/resource/loader/ResLoader';
import { RankType } from '../../rank/RankType';

/** Shows the medal of the first three ranks, the number of others, or that there is no rank. */
export function showRank(rank: number, image: Picture, label: Label, unranked: string): void {
  const medal = RankType.getRankIcon(rank);
  image.visible = medal !== '';
  image.skin = medal && ResLoader.getFullResUrl('uiACBase', medal);
  label.visible = medal === '';
  label.text = rank > 0 ? rank : unranked;
}
