/*
 * Shows one pack of the VIP gift list and asks the server for it on a tap. VipGiftManager works
 * out canGet and hasGet and supplies them with the row, so the cell keeps no state of its own
 * about the purchase.
 */
import type { Label, List, Sprite } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { SysRef } from '../../../SysRef';
import { itemsOf } from '../../item/itemsOf';
import { VipGiftCmd } from './VipGiftCmd';
import type { VipGiftInfo } from './VipGiftTpl';

export interface VipGift {
  tpl: VipGiftInfo;
  /** The player has the level and the ingots for it. */
  canGet: boolean;
  hasGet: boolean;
}

interface Controls {
  desc: Label;
  rwds: List;
  orig: Label;
  tip: Sprite;
  done: ScaleButton;
  coin: Sprite;
  money: Label;
}

/** A pack for VIP levels. */
export class VipGiftCell extends Cell<VipGift, Controls> {
  override built(): void {
    super.built();
    this.controls.done.on('click', this, this.buy);
  }

  protected override showRecord({ tpl, canGet, hasGet }: VipGift): void {
    const { desc, rwds, orig, tip, done, coin, money } = this.controls;
    desc.text = tpl.name;
    rwds.array = itemsOf(tpl.rwds);
    money.text = `${tpl.money}购买`;
    orig.text = tpl.orig;
    // Level and ingots may still suffice after the purchase, so hasGet has to be asked as well.
    tip.visible = canGet && !hasGet;
    done.disabled = hasGet;
    done.label = hasGet ? '已购买' : '';
    coin.visible = !hasGet;
  }

  private buy(): void {
    // Nothing is marked as bought here; the manager's handler for REQ_BUY takes the answer.
    SysRef.sendRpcNotice(VipGiftCmd.REQ_BUY, { index: this.dataSource!.tpl.id });
  }
}
