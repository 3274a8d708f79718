import type { Picture, ProgressBar, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { FlatCardGrid } from '../../card/runtime/FlatCardGrid';
import type { Foe } from './FRiftFloor';

interface Controls {
  imgBg: FlatCardGrid;
  imgBorder: Picture;
  imgHPBg?: Sprite;
  progHP?: ProgressBar;
}

/** The portrait of a guard or a boss in its frame. */
export class FRiftFoeGrid extends Cell<Foe, Controls> {
  protected override showRecord({ card, borderRes, life }: Foe): void {
    const { imgBg, imgBorder, progHP } = this.controls;
    imgBg.dataSource = card;
    imgBorder.skin = borderRes && `ui/dreamland/${borderRes}`;
    if (progHP) progHP.value = life / 10_000;
  }
}
