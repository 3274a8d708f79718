import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { duihuanUI } from '#src/gamePlay/ui/activity/duihuanUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { itemsOf } from '../../../item/itemsOf';
import { ActivityCmd } from '../../cmd/ActivityCmd';
import { NewSerType } from '../../NewSerType';
import type { ActFrameManager } from '../../shared/ActFrameManager';
import { ActivityImpl, type ActivityState } from '../../shared/ActivityImpl';
import { timeLeft } from '../../shared/entries';
import type { AfkShopManager } from './AfkShopManager';
import { showCoins } from './showCoins';

/**
 * The coins that the adventure brings during an event, and what they can be exchanged for. The shop is
 * the event with the next id, and goes on when no more coins are found.
 */
export class AfkRwdActManager extends ActivityImpl<duihuanUI> {
  readonly SUB_TYPE = NewSerType.AFK_RWD;

  constructor(
    readonly MAIN_TYPE: number,
    readonly Master: ActFrameManager,
    private readonly shop: AfkShopManager,
  ) {
    super(duihuanUI, '', false);
  }

  override initPanel(): void {
    super.initPanel();
    this.onClick({ btnDone: () => this.shop.openMe() });
  }

  override afterOpen(): void {
    super.afterOpen();
    this.sendRpcNotice(ActivityCmd.REQ_UPDATE_SUB_ACT, {
      mainid: this.MAIN_TYPE,
      subid: this.shopId,
    });
    this.renderPanel();
  }

  override afterClose(): void {
    this.shop.closeMe();
  }

  private get shopId(): number {
    return this.Master.getSubID(this.MAIN_TYPE, NewSerType.AFK_SHOP);
  }

  /** The shop's state tells how long it is open. */
  protected override updateInfo(body: ActivityState): void {
    super.updateInfo(body);
    const { thecode, mainid, subid } = body;
    if (mainid !== this.MAIN_TYPE || subid !== this.shopId) return;
    this.countToEnd(this.view.labEnd2, thecode === 0 ? timeLeft(body) : 0);
  }

  protected override renderPanel(): void {
    const { view, _info: info } = this;
    // The shop tells which event it is when that is over already.
    const id = this._subid > 0 ? this._subid : this.shopId - 1;
    const entries = TplTable.getTbl(TplType.ACT_SUB);
    const [entry] = entries.getTplUnits({ mainID: id });
    const sold = entry && entries.findTplInfo(entry.id + 1);
    const { desc = '' } = TplTable.getTbl(TplType.ACT_MAIN).findTplInfo(id) ?? {};
    view.htmlDesc.innerHTML = StrTools.formatHTML(desc, textColor.onPaper, 22);
    view.listItems.array = entry ? itemsOf(entry.bgRes, ':') : [];
    if (sold) showCoins(view, sold.param3);
    if (!this.Master.isRunning(this.MAIN_TYPE, this.SUB_TYPE)) this.countToEnd(view.labEnd1, 0);
    else if (info) this.countToEnd(view.labEnd1, timeLeft(info));
  }

  /** The dot is there until the player has seen the page. */
  protected override tellWindow(): void {
    this.sendDot(false);
  }
}
