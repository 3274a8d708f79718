/*
 * Shows one hero with his lock and whether he is chosen, and turns a tap into adding or removing
 * him. The choice itself lives in cardBackMan, so the cell reads it back after a change instead of
 * keeping its own state.
 */
import type { Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SysRef } from '../../SysRef';
import type { Card } from '../card/cardBase/Card';
import type { FlatCardGrid } from '../card/runtime/FlatCardGrid';

interface Controls {
  boxHero: FlatCardGrid;
  lock: Sprite;
  imgMask: Sprite;
  selected: Sprite;
}

/** A hero that can be given back; a tap chooses it. */
export class CardbackGrid extends Cell<Card, Controls> {
  override built(): void {
    super.built();
    this.on('click', this, this.toggle);
  }

  protected override showRecord(card: Card): void {
    this.controls.boxHero.dataSource = card;
    this.controls.lock.visible = card.disOper() !== 0;
    this.showChoice(card);
  }

  private showChoice({ OnlyID }: Card): void {
    const { imgMask, selected } = this.controls;
    imgMask.visible = selected.visible = SysRef.cardBackMan.Backs.includes(OnlyID);
  }

  private toggle(): void {
    const { dataSource: card } = this;
    if (!card || card.disOper(true)) return;
    const { cardBackMan: backs } = SysRef;
    // delBack answers whether he was among the chosen; if not, the tap means adding.
    if (!backs.delBack(card.OnlyID)) backs.addBack(card.OnlyID);
    // Read anew because addBack can refuse, as it does when the choice is full.
    this.showChoice(card);
  }
}
