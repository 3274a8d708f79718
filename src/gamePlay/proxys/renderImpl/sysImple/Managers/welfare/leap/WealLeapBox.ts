import type { List, Picture, RichLabel } from '#engine';
import type { ScaleButton } from '#src/customUI/ScaleButton';
import { Cell } from '#src/game/bry/render/sysTools/comp/Cell';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { openManager } from '../../../openManager';
import { SysRef } from '../../../SysRef';
import { itemsOf } from '../../item/itemsOf';
import { WealLeapCmd } from './WealLeapCmd';
import type { WealLeapInfo } from './WealLeapTpl';

export interface LeapGift {
  tpl: WealLeapInfo;
  canGet: boolean;
  hasGet: boolean;
}

interface Controls {
  rwds: List;
  desc: RichLabel;
  done: ScaleButton;
  /** Leads to the recharge that is missing. */
  charge: ScaleButton;
  tip: Picture;
}

/** The gift for a number of days with a recharge. */
export class WealLeapBox extends Cell<LeapGift, Controls> {
  override built(): void {
    super.built();
    this.controls.done.on('click', this, this.take);
    this.controls.charge.on('click', this, () => openManager(SysRef.rechargeManager));
  }

  protected override showRecord({ tpl, canGet, hasGet }: LeapGift): void {
    const { rwds, desc, done, charge, tip } = this.controls;
    rwds.array = itemsOf(tpl.rwd);
    desc.innerHTML = StrTools.formatHTML(tpl.name);
    done.visible = canGet || hasGet;
    done.disabled = hasGet;
    done.label = hasGet ? '已领取' : '领取';
    charge.visible = !done.visible;
    tip.visible = canGet && !hasGet;
  }

  /** The server gives the first gift that is due. */
  private take(): void {
    SysRef.sendRpcNotice(WealLeapCmd.REQ_GET, {});
  }
}
