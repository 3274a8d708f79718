import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import type { Card } from '../../card/cardBase/Card';
import type { FlatCardGrid } from '../../card/runtime/FlatCardGrid';

/** A place of the party that is to set out. */
export class FRiftOnFmtFellowCell extends Cell<Card, { imgBg: FlatCardGrid }> {
  protected override showRecord(card: Card): void {
    const { imgBg } = this.controls;
    imgBg.visible = true;
    imgBg.dataSource = card;
  }

  protected override showNothing(): void {
    this.controls.imgBg.visible = false;
  }
}
