import type { Sprite } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SysRef } from '../../../SysRef';
import type { Card } from '../../card/cardBase/Card';
import type { FlatCardGrid } from '../../card/runtime/FlatCardGrid';

interface Controls {
  boxHero: FlatCardGrid;
  tip: Sprite;
}

/** A hero beside its fortunes. The dot marks a fighter for whom one waits in the bag. */
export class FateCardGrid extends Cell<Card, Controls> {
  protected override showRecord(card: Card): void {
    const { boxHero, tip } = this.controls;
    boxHero.dataSource = card;
    const fights = SysRef.cardFormatManager.Teams.includes(card.OnlyID);
    tip.visible = fights && SysRef.fateManager.getFateTip(card);
  }
}
