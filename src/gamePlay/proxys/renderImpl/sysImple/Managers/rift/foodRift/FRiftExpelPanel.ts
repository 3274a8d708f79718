import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { dreamlandTips1UI } from '#src/gamePlay/ui/rift/dreamlandTips1UI';
import { SysRef } from '../../../SysRef';
import { rowWidth } from '../../Others/rowWidth';
import { Price } from '../../price/Price';
import { showPrice } from '../../price/showPrice';
import { CoinType } from '../../shop/CoinType';
import { FRiftCmd } from './FRiftCmd';
import type { Foe } from './FRiftFloor';
import { FRiftPanel } from './FRiftPanel';
import { showPotion } from './showPotion';
import { expelPotions, leftOf, usesLeft } from './supplies';

const potion = 207002;
const priceConstant = 163;
const smoke = '20007';
const cellWidth = 130;

/** A potion drives a guard or the boss away. */
export class FRiftExpelPanel extends FRiftPanel<dreamlandTips1UI> {
  /** What the player got beside the first ones; -1 before that was shown. */
  private extra = -1;

  constructor() {
    super(dreamlandTips1UI, 'dreamland.json');
  }

  getRestPotNum(): number {
    return leftOf(SysRef.fRiftManager.state?.dVal, expelPotions);
  }

  override initPanel(): void {
    super.initPanel();
    const { labPotCost, imgPotCost } = this.view;
    const price = Price.coin(CoinType.YB, constantOf(priceConstant));
    showPrice(price, labPotCost, imgPotCost, { onlyNeeded: true });
    this.onClick({
      btnCancel: this.closeMe,
      btnConfirm: this.expel,
      btnBuy: () => this.sendRpcNotice(FRiftCmd.REQ_BUY_EXPEL),
    });
  }

  override afterOpen(): void {
    this.extra = -1;
    this.view.listSubs.selectedIndex = -1;
    super.afterOpen();
  }

  private get chosen(): Foe | null {
    const { array, selectedIndex } = this.view.listSubs;
    return array?.[selectedIndex] ?? null;
  }

  protected override refresh(): void {
    const { listSubs, labNoTargetTip } = this.view;
    const { state, floor } = SysRef.fRiftManager;
    const foes = floor?.reachable ?? [];
    const { chosen } = this;
    const extra = state?.dVal?.itemcount ?? 0;
    if (this.extra >= 0 && extra > this.extra) SendMsgTools.message('购买成功');
    this.extra = extra;
    showPotion(this.view, potion, state?.dVal, expelPotions);
    listSubs.width = rowWidth(listSubs, foes.length, cellWidth);
    listSubs.array = [...foes];
    listSubs.selectedIndex = foes.findIndex(({ id }) => id === chosen?.id);
    labNoTargetTip.visible = foes.length === 0;
  }

  private expel(): void {
    const { listSubs } = this.view;
    const foe = this.chosen;
    if (!foe) {
      SendMsgTools.message('请先选中一个需要驱散的敌人');
      return;
    }
    if (usesLeft(SysRef.fRiftManager.state?.dVal, expelPotions) > 0) {
      ResGetTools.playSkEffect(listSubs.cellOf(listSubs.selectedIndex)!, smoke);
    }
    this.sendRpcNotice(FRiftCmd.REQ_EXPEL, { monsterId: foe.id });
  }
}
