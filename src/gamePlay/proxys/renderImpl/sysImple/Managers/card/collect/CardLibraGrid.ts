import type { Sprite } from '#engine';
import { SysRef } from '../../../SysRef';
import type { Card } from '../cardBase/Card';
import { type CardGridControls, HeroCell } from '../runtime/HeroCell';
import type { CardLibraInfo } from './CardLibraTpl';

export interface LibraRow {
  card: Card;
  row: CardLibraInfo;
}

interface Controls extends CardGridControls {
  /** Its reward waits. */
  tip2: Sprite;
}

/** A hero of the encyclopedia, grey until the player has had it. */
export class CardLibraGrid extends HeroCell<LibraRow, Controls> {
  protected cardOf({ card }: LibraRow): Card {
    return card;
  }

  protected override showRecord(record: LibraRow): void {
    super.showRecord(record);
    const { icon, level, camp, tip2 } = this.controls;
    const { id, lev } = record.row;
    const { cardLibraManager } = SysRef;
    if (level) level.text = lev;
    tip2.visible = cardLibraManager.isTip(id);
    for (const part of [icon, level, camp]) if (part) part.gray = !cardLibraManager.isLit(id);
  }
}
