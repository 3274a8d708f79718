import type { ProgressBar, Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { Card } from '../card/cardBase/Card';
import type { FlatCardGrid } from '../card/runtime/FlatCardGrid';

interface Controls {
  boxCard: FlatCardGrid;
  proHp: ProgressBar;
  imgDead: Sprite;
}

/** A hero of the run, with what is left of his life. */
export class BuffPartnerBox extends Cell<{ card: Card; left: number }, Controls> {
  protected override showRecord({ card, left }: { card: Card; left: number }): void {
    const { boxCard, proHp, imgDead } = this.controls;
    boxCard.dataSource = card;
    proHp.value = Math.min(1, left);
    boxCard.gray = imgDead.visible = left <= 0;
  }
}
