import { duihuan1UI } from '#src/gamePlay/ui/activity/duihuan1UI';
import { NewSerType } from '../../NewSerType';
import type { ActFrameManager } from '../../shared/ActFrameManager';
import { ActivityImpl, type ActivityState } from '../../shared/ActivityImpl';
import { timeLeft } from '../../shared/entries';
import { goodsOf } from './AfkGoods';
import { ShopTip } from './ShopTip';
import { showCoins } from './showCoins';

/** The shop that takes the coins of an event. It opens over the event's page. */
export class AfkShopManager extends ActivityImpl<duihuan1UI> {
  readonly SUB_TYPE = NewSerType.AFK_SHOP;

  constructor(
    readonly MAIN_TYPE: number,
    readonly Master: ActFrameManager,
  ) {
    super(duihuan1UI, 'shop.json', false);
  }

  override initPanel(): void {
    this.place({ free: true });
  }

  override afterClose(): void {
    ShopTip.getMe().closeMe();
  }

  protected override updateInfo(body: ActivityState): void {
    super.updateInfo(body);
    this.leaveIfOver(body);
  }

  protected override renderPanel(): void {
    const { view } = this;
    const info = this._info!;
    const [first] = this._subTpls;
    if (first) showCoins(view, first.param3);
    view.listItem.array = this._subTpls.map((tpl) => goodsOf(tpl, info));
    this.countToEnd(view.labTime, timeLeft(info));
  }

  /** Nothing waits here. */
  protected override tellWindow(): void {}
}
