/*
 * Draws the page that sells ingots, along with the VIP level and the way to the next one. Server
 * messages set `logs` and `info`, which are kept while the page is closed, so opening it draws the
 * latest state without a request. A VIP change also goes to `MyLogicData`, to the red dots and out
 * as a notice, while charge totals go to `ReChargeData`. The goods come from the table, and each
 * is joined with its bit of `logs`.
 */
import { LoginInfo } from '#src/game/bry/login/business/LoginInfo';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { CommonVK } from '#src/gamePlay/proxys/logicImpl/materias/CommonVK';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { yuanbaoshangchengUI } from '#src/gamePlay/ui/recharge/yuanbaoshangchengUI';
import { SysRef } from '../../SysRef';
import { BtnID } from '../funEntrance/BtnID';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { lastPlainVip, vipNumber } from '../vip/shared/vipLevels';
import { VipCmd } from '../vip/VipCmd';
import { ReChargeCmd } from './ReChargeCmd';
import { type ReChargeInfo, ReChargeTpl } from './ReChargeTpl';
import { ReChargeData } from './shared/ReChargeData';
import { RechargeType } from './shared/RechargeType';
import { VIPTip } from './VIPTip';

declare module '#src/game/bry/render/CallBodies' {
  interface CallBodies {
    /**
     * The key can be computed here because the constant is a readonly string literal; a plain
     * `string` type would not compile.
     */
    [ReChargeCmd.UPDATE_CHARGE_DATA]: netData.stSendVipYB;
  }
}

const levelDots = [RDType.VIP, RDType.RECHARGE, RDType.YB_MALL];

const { gold, onLacquer: white } = textColor;

/** Sells ingots, and keeps what the server tells of recharges and of the VIP level. */
export class ReChargeManager extends ManagerBase<yuanbaoshangchengUI> {
  private info: netData.stVipInfo | null = null;
  /**
   * One bit for each place in `goods`. Until the server reports, it is 0 and all goods count as
   * not yet bought.
   */
  private logs = 0;

  constructor() {
    super(yuanbaoshangchengUI, 'vip.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.RECHARGE, ReChargeTpl);
    this.hear(ReChargeCmd.MSG_CHARGE_INFO, this.updateChargeInfo);
    this.hear(ReChargeCmd.MSG_RECHARGE_LOG, this.updateInfo);
    this.hear(VipCmd.MSG_RWD_INFO, this.handleVipChange);
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.begin);
    // Tab 0 is the one that `RechargeFrameManager` selects when no page has opened the window.
    this.bePageOf(SysRef.rechargeFrame, 'tabRecharge', 0, 'boxRecharge');
  }

  override initPanel(): void {
    this.onClick({ btnVIP: this.showPrivileges });
    RDBinder.bindRD(this.view.imgTipVip, RDType.VIP);
  }

  override afterOpen(): void {
    this.renderPanel();
  }

  private begin(): void {
    SysRef.actEntranceManager.setBtnState(BtnID.RECHARGE, true, this);
  }

  private updateChargeInfo(body: netData.stSendVipYB): void {
    // Stored before the notice goes out, so listeners that read `ReChargeData` find the new
    // totals.
    ReChargeData.Data = body;
    this.call(ReChargeCmd.UPDATE_CHARGE_DATA, body);
  }

  private updateInfo({ logs }: netData.stYBRechargeInfo): void {
    this.logs = logs;
    if (this.view) this.renderCharge();
  }

  private handleVipChange(info: netData.stVipInfo): void {
    const { viplevel, nVipYBPrize } = info;
    const { data, role } = MyLogicData;
    this.info = info;
    // The table row and the role take the new level before `VIP_LEV_CHANGE` is called, so
    // listeners that read them agree with the notice.
    data.sv(CommonVK.VIP_TPL, TplTable.getTbl(TplType.VIP_CONFIG).getTplInfo(viplevel));
    if (role.feature) role.feature.btVipLev = viplevel;
    this.call(UINotice.VIP_LEV_CHANGE, { value: viplevel });
    // Each level from 0 up has one bit in `nVipYBPrize`. At level 3 all four bits make 2 ** 4 - 1
    // = 15, so a value of 7 means a gift is left and lights every dot in `levelDots`.
    const giftsLeft = nVipYBPrize < 2 ** (viplevel + 1) - 1;
    for (const dot of levelDots) RDBinder.sendTip(this, dot, giftsLeft);
    if (this.view) this.renderPanel();
  }

  private showPrivileges(): void {
    // Does nothing until the first VIP message has come.
    if (this.info) VIPTip.getMe().open(this.info);
  }

  // ---- the page ----

  private renderPanel(): void {
    this.renderCharge();
    if (this.info) this.renderVIP(this.info);
  }

  /** Those for the device. The page need not name it, and some editions learn it only with the login. */
  private get goods(): ReChargeInfo[] {
    // An empty or zero type counts as channel 1. It is read anew on each draw, so a type that
    // arrives late still takes effect.
    const channelType = LoginInfo.rechargeOSType || 1;
    const mine = { chargeType: RechargeType.RECHARGE, channelType };
    return TplTable.getTbl(TplType.RECHARGE).getTplUnits(mine);
  }

  private renderCharge(): void {
    // The bit follows the position in this filtered list and not `tpl.id`, so sorting or filtering
    // the goods differently would give them each other's purchase marks.
    this.view.listItem.array = this.goods.map((tpl, index) => ({
      tpl,
      hasGet: this.getRechargeState(index + 1),
    }));
  }

  /** Whether the player has bought the goods at that place of the list; the first has 1. */
  private getRechargeState(index: number): boolean {
    return BitTools.getBit(this.logs, index) === 1;
  }

  private renderVIP({ viplevel, vipexp }: netData.stVipInfo): void {
    const { view } = this;
    view.imgVIP.skin = `ui/vip/${viplevel > lastPlainVip ? 'img_svip' : 'img_vip'}.png`;
    view.labVIP.text = vipNumber(viplevel);
    const next = TplTable.getTbl(TplType.VIP_CONFIG).findTplInfo(viplevel + 1);
    // Contrary to its name, the box is visible while there is a next level and hidden at the
    // highest.
    view.boxMaxLev.visible = !!next;
    if (!next) {
      view.labVal.text = `${vipexp}(已升至最高级)`;
      view.progVal.value = 1;
      view.labNeedNum.text = '';
      view.htmlDesc.innerHTML = '';
      return;
    }
    // `next.recharge` is a total and not a step from the current level: with 30 of 120 reached, 90
    // are missing and the bar stands at 0.25.
    const missing = next.recharge - vipexp;
    view.labVal.text = `${vipexp} / ${next.recharge}`;
    // A next level that costs nothing would otherwise divide by zero.
    view.progVal.value = next.recharge ? vipexp / next.recharge : 0;
    // Rounded up, since a rounded-down amount would fall short of the level.
    view.labNeedNum.text = Math.ceil(missing / ReChargeData.YB_RATE);
    view.imgNext.skin = `ui/vip/${next.level > lastPlainVip ? 'svip' : 'vip'}.png`;
    view.labNextVip.text = vipNumber(next.level);
    view.htmlDesc.innerHTML =
      StrTools.getHtmlStr('再充值', white, 22) +
      StrTools.getHtmlStr(String(missing), gold, 22) +
      StrTools.getHtmlStr('元宝，即可成为', white, 22) +
      StrTools.getHtmlStr(StrTools.getVIPStr(next.level), gold, 28);
  }
}
