import type { Label, List, Picture, RichLabel } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { type EventEntry, takeEntry } from '../../activity/shared/entries';
import { itemsOf } from '../../item/itemsOf';

export interface LevGift extends EventEntry {
  /** Copies that are left for the whole server. */
  val: number;
}

interface Controls {
  rwds: List;
  desc: RichLabel;
  num: Label;
  done: ScaleButton;
  tip: Picture;
}

/** Whether the player can have it now. */
export const isWaiting = ({ canGet, hasGet, val }: LevGift) => canGet && !hasGet && val !== 0;

/** The gift for a level. */
export class LevGiftCell extends Cell<LevGift, Controls> {
  override built(): void {
    super.built();
    this.controls.done.on('click', this, () => takeEntry(this.dataSource!.tpl));
  }

  protected override showRecord(gift: LevGift): void {
    const { rwds, desc, num, done, tip } = this.controls;
    const { rwd0, desc: text, param1 } = gift.tpl;
    rwds.array = itemsOf(rwd0, ':');
    desc.innerHTML = StrTools.formatHTML(`${text} (${MyLogicData.getLevel()}/${param1})`);
    num.text = `还剩${gift.val}份`;
    tip.visible = isWaiting(gift);
    done.disabled = !isWaiting(gift);
    done.label = gift.hasGet ? '已领取' : '领取';
  }
}
