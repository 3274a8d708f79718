/*
 * Shows a slot with its rune, lock and opening text. A tap goes by what the slot holds: a rune
 * opens its own window, an empty open slot opens the bag, and a locked one only brings up the
 * opening text.
 */
import type { Label, Picture } from '#engine';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { showInRing } from '../item/showInRing';
import { RuneBagPanel } from './RuneBagPanel';
import { RuneTips } from './RuneTips';
import { isSlotOpen, openingText, type RuneSlot } from './shared/RuneSlot';

/** A hero's slot for a rune: a tap leads to the rune in it, or to those that can be put in. */
export class RuinItem extends Cell<RuneSlot, { ctn: Picture; imgLock: Picture; labTip: Label }> {
  override built(): void {
    super.built();
    this.on('click', this, this.choose);
  }

  protected override showRecord(slot: RuneSlot): void {
    const { ctn, imgLock, labTip } = this.controls;
    showInRing(ctn, slot.info?.data);
    // A slot with a rune in it shows no lock, even if it doesn't count as open.
    imgLock.visible = !slot.info && !isSlotOpen(slot);
    labTip.text = openingText(slot.index);
  }

  private choose(): void {
    const slot = this.dataSource;
    if (!slot) return;
    if (slot.info) RuneTips.getMe().open(slot);
    else if (!slot.card?.OnlyID) SendMsgTools.message('卡牌不存在？？');
    else if (isSlotOpen(slot)) RuneBagPanel.getMe().open(slot);
    else SendMsgTools.message(openingText(slot.index));
  }
}
