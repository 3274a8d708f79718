/*
 * Shows a place as medal, number or text, with its rewards in a list.
 */
import type { Label, List, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { showRank } from './showRank';

interface RankRewards {
  rank: number;
  rankDesc?: string;
  rwds: readonly unknown[];
}

/** What a rank is rewarded with. */
export class RankRwdsCell extends Cell<
  RankRewards,
  { imgRank?: Picture; labRank: Label; rwds: List }
> {
  protected override showRecord({ rank, rankDesc, rwds }: RankRewards): void {
    const { imgRank, labRank } = this.controls;
    // A description wins over the medal: it is passed with rank 0, so rank 5 with '5-10' shows
    // '5-10'.
    if (imgRank) showRank(rankDesc ? 0 : rank, imgRank, labRank, rankDesc || '暂无排名');
    else labRank.text = rankDesc || rank;
    this.controls.rwds.array = [...rwds];
  }
}
