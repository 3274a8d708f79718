import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { countDown } from '#src/game/bry/render/sysTools/utils/timer/countDown';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { belowGoods, shop2UI } from '#src/gamePlay/ui/shop/shop2UI';
import { SysRef } from '../../../SysRef';
import { ManagerBase } from '../../ManagerBase';
import { followOwned } from '../../price/followOwned';
import { Price } from '../../price/Price';
import { goodsIn } from './RandGoods';
import { RandShopCmd } from './RandShopCmd';
import { RandShopPackTpl } from './RandShopPackTpl';
import { RandShopTip } from './RandShopTip';
import { type RandShopInfo, RandShopTpl } from './RandShopTpl';
import { RefreshRule } from './RefreshRule';
import { rowFor, secondsToRefresh } from './randShopRules';

/** In a message: it has all shops. */
const allShops = -1;
const success = 0;
const day = 86_400_000;

type Shop = netData.pbSingleSpecialShop;

/** The page of the main shop on which goods are drawn. */
export class RandShopManager extends ManagerBase<shop2UI> {
  /** What the server has told of each shop. */
  private readonly shops = new Map<number, Shop>();

  /** The shop that is shown, as it is for the player's level. */
  private row: RandShopInfo | null = null;

  constructor() {
    super(shop2UI, 'shop.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.RAND_SHOP, RandShopTpl);
    this.registerTplParser(TplType.RAND_SHOP_PACK, RandShopPackTpl);
    this.hear(RandShopCmd.MSG_INFO, this.takeShops);
    this.hear(RandShopCmd.RET_OPER, this.takeResult);
  }

  /** Shows a shop by its rows. */
  open({ tpls }: { tpls: readonly RandShopInfo[] }): void {
    this.row = rowFor(tpls, MyLogicData.getLevel());
    if (this.isOpen) this.render();
    else this.openMe();
  }

  // ---- messages ----

  private takeShops({ shoptype, shopinfos }: netData.pbSyncSpecialShop): void {
    if (shoptype === allShops) this.shops.clear();
    for (const info of shopinfos) {
      this.shops.set(shoptype === allShops ? info.shoptype : shoptype, info);
    }
    this.render();
  }

  private takeResult(answer: netData.pbSpecialShopOperateRet): void {
    const { thecode, querytype, shoptype, index, itemupdate } = answer;
    SendMsgTools.msgByOper(RandShopCmd.RET_OPER, thecode);
    const bought = this.shops.get(shoptype)?.items[index];
    if (thecode !== success || querytype !== RandShopCmd.OPER_BUY || !bought || !itemupdate) return;
    bought.buyedcount = itemupdate.buyedcount;
    this.render();
  }

  // ---- the page ----

  override beforeOpen(): boolean {
    return this.row !== null;
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ uiStage: SysRef.shopManager.view.boxRankShop, noTween: true });
    this.onClick({
      btnReset: this.reset,
      btnAddCost: () => this.currency?.getMore(),
      imgIcon: () => this.currency?.explain(),
    });
    followOwned(view.labNum, () => this.showOwned());
  }

  override afterOpen(): void {
    this.render();
  }

  override afterClose(): void {
    this.row = null;
  }

  private get shop(): Shop | undefined {
    return this.row ? this.shops.get(this.row.type) : undefined;
  }

  private render(): void {
    const { row, shop, view } = this;
    if (!row || !this.isOpen) return;
    const goods = goodsIn(row, shop?.items ?? []);
    view.height = SysRef.shopManager.view.boxRankShop.height;
    view.listItem.height = view.height - belowGoods;
    view.listItem.array = goods;
    view.imgNull.visible = goods.length === 0;
    RandShopTip.getMe().checkPlace(row.type, goods);
    this.showOwned();
    this.showReset(row);
    const now = MyLogicData.data.serverNow;
    countDown(view.labTime, 1000 * secondsToRefresh(row.resetType, now), {
      format: (left) => (left >= day ? '[day]天[hh]小时后刷新' : '[hh]:[mm]:[ss]后刷新'),
    });
  }

  /** What the head of the page counts. */
  private get currency(): Price | null {
    const { cost1 = 0, cost2 = 0 } = this.row ?? {};
    if (cost1) return Price.item(cost1, 0);
    return cost2 ? Price.coin(cost2, 0) : null;
  }

  private showOwned(): void {
    const { currency } = this;
    this.view.imgIcon.resID = currency?.icon;
    this.view.labNum.text = currency?.balance;
  }

  // ---- drawing anew ----

  private showReset(row: RandShopInfo): void {
    const { btnReset, labReset, imgResetIcon, labTimeRef, labTimeFree } = this.view;
    const { freerefreshcount: free = 0, costrefreshcount: paid = 0 } = this.shop ?? {};
    const offered = (row.resetType & RefreshRule.ShowReset) !== 0;
    const isFree = free > 0 && (row.resetType & RefreshRule.REF_FREE) !== 0;
    const cost = isFree ? null : priceOfReset(row);
    for (const part of [btnReset, labReset, labTimeRef]) part.visible = offered;
    imgResetIcon.visible = !!cost;
    imgResetIcon.resID = cost?.icon;
    labReset.text = cost ? `${cost.needed}重置` : `免费重置(${free}/${row.free})`;
    labTimeRef.text = `剩余重置次数：${Math.max(row.resetTime - paid, 0)}/${row.resetTime}`;
    countDown(labTimeFree, 1000 * this.secondsToFree(row, free), {
      format: '[hh]:[mm]:[ss]后免费次数+1',
    });
  }

  /** Seconds until another free refresh is added; 0 when there are all of them. */
  private secondsToFree({ resetType, free, freeTime }: RandShopInfo, held: number): number {
    const { shop } = this;
    if (!(resetType & RefreshRule.REF_FREE) || held >= free || !shop) return 0;
    return freeTime - MyLogicData.data.serverNow + shop.lastrefreshfreecounttime;
  }

  private reset(): void {
    const { row } = this;
    if (!row) return;
    const place = { shoptype: row.type, itemindex: 0, buynum: 0 };
    const querytype = RandShopCmd.OPER_REFRESH;
    this.sendRpcNotice(RandShopCmd.REQ_OPER, { querytype, ...place });
  }
}

function priceOfReset({ resetType, resetCost }: RandShopInfo): Price | null {
  if (resetType & RefreshRule.REF_ITEM) return Price.itemIn(resetCost);
  return resetType & RefreshRule.REF_COIN ? Price.coinIn(resetCost) : null;
}
