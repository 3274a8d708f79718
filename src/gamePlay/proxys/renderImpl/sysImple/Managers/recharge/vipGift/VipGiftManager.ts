/*
 * Keeps the rows of the VIP packs and the bits of those bought, and turns both into the cells of a
 * page and into red dots. The rows are read once base loading is over; the bits come with the
 * server's info message or with the answer to a purchase. These changes, like a new VIP level or
 * ingot count, end in refresh, which draws the page if there is a view and then works out the
 * dots.
 */
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { viplibaoUI } from '#src/gamePlay/ui/recharge/viplibaoUI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { RDBinder } from '../../Others/RDBinder';
import { RDType } from '../../Others/RDType';
import { canSeeVip } from '../../vip/shared/vipLevels';
import type { VipGift } from './VipGiftCell';
import { VipGiftCmd } from './VipGiftCmd';
import { type VipGiftInfo, VipGiftTpl } from './VipGiftTpl';

const success = 1;

/** Sells packs for ingots, once each, to players of a VIP level. */
export class VipGiftManager extends ManagerBase<viplibaoUI> {
  private rows: readonly VipGiftInfo[] = [];

  /** The packs that were bought, by the bits of their ids. */
  private log = 0;

  /**
   * Kept between calls, because checkTip leaves it as it was when the page is closed and no pack
   * is in reach.
   */
  private tip = false;

  constructor() {
    super(viplibaoUI, 'vip.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.VIP_GIFT, VipGiftTpl);
    this.hear(VipGiftCmd.MSG_INFO, this.updateInfo);
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readRows);
    this.onCall(UINotice.VIP_LEV_CHANGE, this.refresh);
    this.onCall(UINotice.UPDATE_WEALTH, ({ type }) => {
      if (type === WealthType.YB) this.refresh();
    });
    SendMsgTools.addOperMsgHandler(VipGiftCmd.REQ_BUY, (_code, result, param) => {
      // The answer carries the bits of all bought packs, not the id of the new one, so it replaces
      // the log; any other result leaves the log alone.
      if (result === success) this.log = Number(param?.nParam1);
      this.refresh();
    });
    this.bePageOf(SysRef.rechargeFrame, 'tabRecharge', 1, 'boxRecharge');
  }

  override afterOpen(): void {
    // Changes that came while there was no view were not drawn, so the list is filled now.
    this.refresh();
    this.view.listRwds.scrollTo(0);
  }

  private readRows(): void {
    this.rows = TplTable.getTbl(TplType.VIP_GIFT).getTplUnits();
    this.refresh();
  }

  private updateInfo({ vipgiftlog }: netData.pbVipGiftInfo): void {
    this.log = vipgiftlog;
    this.refresh();
  }

  private refresh(): void {
    if (this.view) this.renderPanel();
    this.checkTip();
  }

  private renderPanel(): void {
    const shown = this.rows.filter(({ vip }) => canSeeVip(vip));
    this.view.listRwds.array = shown.map((tpl) => this.giftOf(tpl));
  }

  private giftOf(tpl: VipGiftInfo): VipGift {
    // Speaks only of level and ingots; a bought pack can still have canGet true, so users must
    // look at hasGet too.
    const canGet = MyLogicData.VipLev >= tpl.vip && MyLogicData.totalYB() >= tpl.money;
    return { tpl, canGet, hasGet: BitTools.getBit(this.log, tpl.id) === 1 };
  }

  /** The dot stays until the player has looked, also when the ingots are spent meanwhile. */
  protected override checkTip(): void {
    const offers = this.rows.map((tpl) => this.giftOf(tpl));
    // An open page puts the dot out. After closing, the next refresh lights it again if a pack can
    // still be bought.
    if (this.isOpen) this.tip = false;
    else if (offers.some(({ canGet, hasGet }) => canGet && !hasGet)) this.tip = true;
    RDBinder.sendTip(this, RDType.RECHARGE, this.tip);
    RDBinder.sendTip(this, RDType.VIP_GIFT, this.tip);
  }
}
