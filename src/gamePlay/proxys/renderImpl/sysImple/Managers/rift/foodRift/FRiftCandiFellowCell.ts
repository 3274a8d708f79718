import type { Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { Card } from '../../card/cardBase/Card';
import type { FlatCardGrid } from '../../card/runtime/FlatCardGrid';

/** A hero who may join the party. */
export interface Candidate {
  card: Card;
  chosen: boolean;
  /** Another version of the hero was chosen. */
  barred: boolean;
}

interface Controls {
  imgBg: FlatCardGrid;
  imgSelected: Sprite;
  imgBlock: Sprite;
}

export class FRiftCandiFellowCell extends Cell<Candidate, Controls> {
  protected override showRecord({ card, chosen, barred }: Candidate): void {
    const { imgBg, imgSelected, imgBlock } = this.controls;
    imgBg.dataSource = card;
    imgSelected.visible = chosen;
    imgBlock.visible = chosen || barred;
  }
}
