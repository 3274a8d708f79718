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
import { countToEnd, timeLeft } from '../../shared/entries';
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
    const isShop = thecode === 0 && mainid === this.MAIN_TYPE && subid === this.shopId;
    if (isShop) countToEnd(this.view.labEnd2, timeLeft(body));
  }

  protected override renderPanel(): void {
    const { view } = this;
    // The shop tells which event it is when that is over already.
    const id = this._subid > 0 ? this._subid : this.shopId - 1;
    const entries = TplTable.getTbl(TplType.ACT_SUB);
    const [entry] = entries.getTplUnits({ mainID: id });
    const sold = entry && entries.findTplInfo(entry.id + 1);
    const { desc = '' } = TplTable.getTbl(TplType.ACT_MAIN).findTplInfo(id) ?? {};
    const current = this._info?.subid === id ? this._info : null;
    view.htmlDesc.innerHTML = StrTools.formatHTML(desc, textColor.onPaper, 22);
    view.listItems.array = entry ? itemsOf(entry.bgRes, ':') : [];
    if (sold) showCoins(view, sold.param3);
    this.Master.Time = 0;
    countToEnd(view.labEnd1, current ? timeLeft(current) : 0);
  }

  /** The dot is there until the player has seen the page. */
  protected override checkTip(): void {
    this.sendDot(false);
  }
}
