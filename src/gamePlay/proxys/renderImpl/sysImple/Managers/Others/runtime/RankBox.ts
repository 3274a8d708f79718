import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { showRank } from './showRank';

/** A place in a rank list: a medal or a number. */
export class RankBox extends Cell<{ index: number }, { imgRank: Picture; labRank: Label }> {
  protected override showRecord({ index }: { index: number }): void {
    showRank(index, this.controls.imgRank, this.controls.labRank, '未上榜');
  }
}
