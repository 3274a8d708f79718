import { create } from '#engine';
import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { viptequan1UI } from '#src/gamePlay/ui/recharge/viptequan1UI';
import { itemsOf } from '../item/itemsOf';
import { HeadedDescSec } from '../Others/runtime/HeadedDescSec';
import { TipsBase } from '../tips/TipsBase';
import { canSeeVip } from '../vip/shared/vipLevels';
import type { VIPInfo } from '../vip/VIPTpl';
import { VipCmd } from '../vip/VipCmd';
import { giftsLeft } from './giftsLeft';

const lineWidth = 480;
const lineHeight = 18;

/** What the VIP levels give, page by page, and the gift of each. */
export class VIPTip extends TipsBase<netData.stVipInfo, viptequan1UI> {
  private level = -1;

  constructor() {
    super(viptequan1UI);
  }

  override initManager(): void {
    this.hear(VipCmd.MSG_RWD_INFO, this.updateInfo);
    SendMsgTools.addOperMsgHandler(VipCmd.REQ_GET_RWD, () => {
      if (this.isOpen) this.renderButtons();
    });
  }

  override initPanel(): void {
    this.place({ free: true });
    this.onClick({
      btnGet: this.take,
      btnPrev: () => this.turnTo(this.level - 1),
      btnNext: () => this.turnTo(this.level + 1),
    });
  }

  /** Every opening shows the player's own level. */
  override renderInfo(): void {
    this.level = this._info.viplevel;
    this.renderPage();
  }

  private updateInfo(info: netData.stVipInfo): void {
    this._info = info;
    if (this.isOpen) this.renderPage();
  }

  private rowOf(level: number): VIPInfo | null {
    return TplTable.getTbl(TplType.VIP_CONFIG).findTplInfo(level);
  }

  private turnTo(level: number): void {
    if (!this.canTurnTo(level)) return;
    this.level = level;
    this.renderPage();
  }

  private canTurnTo(level: number): boolean {
    return canSeeVip(level) && !!this.rowOf(level);
  }

  private take(): void {
    this.sendRpcNotice(VipCmd.REQ_GET_RWD, { type: 0, index: this.level });
  }

  private renderPage(): void {
    const { level, view } = this;
    const row = this.rowOf(level);
    const name = StrTools.getVIPStr(level);
    view.labVIP.text = `${name}特权`;
    view.labDesc.text = `达到${name}可领取`;
    view.listRwds.array = itemsOf(row?.reward ?? '');
    view.btnPrev.visible = level > 0;
    view.btnNext.visible = this.canTurnTo(level + 1);
    view.boxContent.removeChildren();
    for (const line of row?.privilege.split('|').filter(Boolean) ?? []) {
      const text = StrTools.formatHTML(line);
      view.boxContent.addChild(create(HeadedDescSec, text, '', lineWidth, lineHeight));
    }
    this.renderButtons();
  }

  private renderButtons(): void {
    const { level, view } = this;
    const { viplevel, nVipYBPrize: taken } = this._info;
    const reached = level <= viplevel;
    const isTaken = BitTools.getBit(taken, level) === 1;
    view.btnGet.disabled = !reached || isTaken;
    view.btnGet.label = !reached
      ? `${StrTools.getVIPStr(level)}可领取`
      : isTaken
        ? '已领取'
        : '领取';
    const { before, behind } = giftsLeft(level, viplevel, taken);
    view.imgTipPrev.visible = before;
    view.imgTipNext.visible = behind;
  }
}
