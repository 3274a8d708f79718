import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { dreamlandTipsUI } from '#src/gamePlay/ui/rift/dreamlandTipsUI';
import { SysRef } from '../../../SysRef';
import { FRiftCmd } from './FRiftCmd';
import { FRiftPanel } from './FRiftPanel';
import { showPotion } from './showPotion';
import { healPotions, leftOf } from './supplies';
import { TroopChoice } from './TroopChoice';

const potion = 207001;

/** A potion heals one of the party. */
export class FRiftHealPanel extends FRiftPanel<dreamlandTipsUI> {
  private choice: TroopChoice | null = null;

  constructor() {
    super(dreamlandTipsUI, 'dreamland.json');
  }

  getRestPotNum(): number {
    return leftOf(SysRef.fRiftManager.state?.hVal, healPotions);
  }

  override initPanel(): void {
    super.initPanel();
    this.choice = new TroopChoice(this.view.listTroops, '无法选择死亡英雄');
    this.onClick({ btnCancel: this.closeMe, btnConfirm: this.heal });
  }

  protected override refresh(): void {
    const { state, troops } = SysRef.fRiftManager;
    showPotion(this.view, potion, state?.hVal, healPotions);
    this.choice!.show(troops);
  }

  private heal(): void {
    const trooper = this.choice!.trooper;
    if (!trooper) SendMsgTools.message('请先选中一个需要治疗的伙伴');
    else this.sendRpcNotice(FRiftCmd.REQ_USE_HEAL_POT, { cardOnlyId: trooper.onlyID });
  }
}
