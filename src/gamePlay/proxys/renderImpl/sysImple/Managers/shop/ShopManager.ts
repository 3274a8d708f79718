/*
 * Runs the main shop window and keeps the purchase counts behind it. Table rows become shops once
 * loading is done; the server's log and the answers to purchases and resets then update the
 * counts, and `refresh` draws everything again from the chosen shop and part. What is listed, its
 * currencies and the reset price are getters worked out anew at each use, so only `type`, `part`,
 * `bought` and the waiting purchases have to be kept right. Shops with drawn goods are handed to
 * `RandShopManager`, which shares this window.
 */
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { footHeight, shopUI } from '#src/gamePlay/ui/shop/shopUI';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { ClanCmd } from '../clan/ClanCmd';
import { FunID } from '../funcOpen/FunID';
import { isReleased } from '../funcOpen/isReleased';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { MessageBox } from '../messageBox/MessageBox';
import { followOwned } from '../price/followOwned';
import { Price } from '../price/Price';
import { CoinType } from './CoinType';
import { RandShopManager } from './randShop/RandShopManager';
import { isOpen, openParts, readShops, type Shop, type ShopPart } from './readShops';
import { ShopCmd } from './ShopCmd';
import { priceOf, type ShopGoods } from './ShopGoods';
import { ShopTpl } from './ShopTpl';
import { ShopType } from './ShopType';
import { openShopDoors } from './shopDoors';

const help = 20;
const success = 0;
const gap = 8;

/** These stand above the window. */
const inHeadBar = [Price.coin(CoinType.GOLD, 0), Price.coin(CoinType.YB, 0)];

/** The shops of the game, one behind each tab, and what the player has bought there. */
export class ShopManager extends ManagerBase<shopUI> {
  /**
   * Keyed by `ShopType`. Empty until loading is done, and until then no shop counts as open.
   */
  private shops = new Map<number, Shop>();

  /** What was bought in the present period, by goods. */
  private bought = new Map<number, netData.stShoppingHistory>();

  /** The shop that is shown, and the part of it that the player chose. */
  private type: number = ShopType.ITEM;
  /**
   * The part's own type, not its place in the list. `showParts` replaces it when no open part has
   * it.
   */
  private part = 0;

  /** The purchases whose answers have not come yet, the oldest first. */
  private asked: ShopGoods[] = [];

  /** What the last answer to a purchase said: it may come twice. */
  private answered = '';

  constructor() {
    super(shopUI, 'shop.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.SHOP, ShopTpl);
    this.onNotice(LoginNotice.BASE_LOADING_OK, () => {
      this.shops = readShops();
    });
    this.hear(ShopCmd.MSG_SHOP_LOG, this.takeBought);
    this.onNotice(ClanCmd.CLAN_UPDATED, this.showOwned);
    // The VIP level decides which goods are listed.
    this.onCall(UINotice.VIP_LEV_CHANGE, this.refresh);
    SendMsgTools.addOperMsgHandler(ShopCmd.RET_BUY_ITEM, this.takePurchase);
    SendMsgTools.addOperMsgHandler(ShopCmd.REQ_RESET, this.takeReset);
    RandShopManager.getMe().setMasterManager(this);
    openShopDoors();
  }

  // ---- purchases ----

  /** What the player has bought of some goods; none before the first purchase of the period. */
  getData(id: number): netData.stShoppingHistory | undefined {
    return this.bought.get(id);
  }

  reqBuy(goods: ShopGoods, count: number): void {
    const order = { dwGoodsID: goods.id, nCount: count };
    // Compares the record itself and not its id, so another waiting order for the same goods
    // stays.
    const forget = () => {
      this.asked = this.asked.filter((one) => one !== goods);
    };
    // Only an order that was really sent waits for an answer.
    if (this.sendRpcNotice(ShopCmd.REQ_BUY_ITEM, order, forget)) this.asked.push(goods);
  }

  private takeBought({ info }: netData.stShoppingHistoryInfo): void {
    // The log replaces all counts: goods that it lacks count as not bought.
    this.bought = new Map(info.map((record) => [record.nGoodsID, record]));
    // After a new log an equal answer can be a real purchase, for example the first one of a new
    // period.
    this.answered = '';
    this.refresh();
  }

  /**
   * An arrow property keeps `this` when it is handed over as a plain function.
   */
  private readonly takePurchase: OperHandler = (_code, result, param) => {
    if (result !== success) {
      // A refusal is not matched by goods: the oldest waiting purchase is dropped and its callback
      // does not run.
      this.asked.shift();
      return;
    }
    const [id, bought] = [Number(param?.nParam1), param?.nParam2 ?? 0];
    const answer = `${id}_${bought}`;
    // The answer holds the goods and the new total. If "7_3" comes twice, the second must not
    // settle another waiting order for goods 7. A total of 0 cannot tell two purchases apart, so
    // it is always taken as new.
    const isOld = bought > 0 && answer === this.answered;
    this.answered = answer;
    this.count(id, bought);
    const asked = this.asked.find((goods) => goods.id === id);
    if (asked && !isOld) {
      // Removed before the callback runs, so that a purchase started there finds the list already
      // in order.
      this.asked.splice(this.asked.indexOf(asked), 1);
      asked.fun?.();
    }
    this.refresh();
  };

  private readonly takeReset: OperHandler = (_code, result, param) => {
    if (result !== success) return;
    // `errItems` is read as the ids of the goods whose counts go back to 0. They are stored even
    // if another shop is shown; only the drawing is skipped.
    for (const id of param?.errItems ?? []) this.count(Number(id), 0);
    this.answered = '';
    if (Number(param?.nParam1) === this.type) this.refresh();
  };

  private count(nGoodsID: number, nGottedNum: number): void {
    this.bought.set(nGoodsID, { nGoodsID, nGottedNum });
  }

  // ---- the window ----

  /** Opens one of the `ShopType`, and a part of it. */
  openByType(type: number, part = -1): void {
    if (!this.mayEnter(type, part)) return;
    this.type = type;
    // Without a wish this becomes 0, and `showParts` then moves to the first open part if none has
    // that type. Both fields must be set before opening, because `afterOpen` draws from them.
    this.part = Math.max(part, 0);
    this.openMe();
  }

  /** Opens a shop that sells an item and lets the player in; one for points only if there is no other. */
  openForItem(id: number): void {
    const rows = TplTable.getTbl(TplType.SHOP).getTplUnits({ dwBaseId: id });
    const open = rows.filter(({ type, ptTab }) => this.isOpenTo(type, ptTab || -1));
    // Falls back to a row that is closed to the player, so that `openByType` can say why nothing
    // opens.
    const row = open.find(({ ptTab }) => !ptTab) ?? open[0] ?? rows[0];
    if (row) this.openByType(row.type, row.ptTab || -1);
    else this.openMe();
  }

  override beforeOpen(): boolean {
    return SysRef.funcopenManager.panelCanOpen(FunID.SHOP);
  }

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    view.labResetTime.visible = false;
    view.tabShop.on('change', this, this.changeShop);
    view.listPoint.on('change', this, this.changePart);
    view.listItem.scrollBar.on('change', this, this.showArrow);
    this.onClick({
      btnReset: this.askReset,
      btnTip: () => IntroPanel.getMe().showIntro(help),
      btnAccess: this.getMore,
      imgCoin: () => this.currency?.explain(),
      btnFashion: () => openManager(SysRef.fashionShopManager),
    });
    followOwned(view.labNum, () => this.showOwned());
  }

  override afterOpen(): void {
    // The list is filled before it is scrolled to its top.
    this.refresh();
    this.view.listItem.scrollTo(0);
  }

  /** Tells the player why not. */
  private mayEnter(type: number, part = -1): boolean {
    if (type === ShopType.SKIN && !isReleased('skinShop')) return false;
    const open = this.isOpenTo(type, part);
    if (!open) SendMsgTools.message('该商店未开启');
    return open;
  }

  private isOpenTo(type: number, part: number): boolean {
    const shop = this.shops.get(type);
    // A shop without parts ignores the wanted part; one with parts needs that part to exist and be
    // open.
    const wanted = part < 0 || !shop?.parts.size ? shop : shop.parts.get(part);
    return !!wanted && isOpen(wanted);
  }

  private changeShop(): void {
    const { tabShop } = this.view;
    // Tab positions are the `ShopType` values themselves. Setting the tab back below, or from
    // `refresh`, matches `type` and ends here.
    if (tabShop.selectedIndex === this.type) return;
    if (!this.mayEnter(tabShop.selectedIndex)) {
      tabShop.selectedIndex = this.type;
      return;
    }
    this.type = tabShop.selectedIndex;
    this.part = 0;
    this.refresh();
    this.view.listItem.scrollTo(0);
  }

  private changePart(): void {
    const { listPoint } = this.view;
    // The position counts open parts only, so it has to be turned into the part's type.
    const chosen = this.parts[listPoint.selectedIndex];
    if (!chosen || chosen.type === this.part) return;
    this.part = chosen.type;
    this.refresh();
    this.view.listItem.scrollTo(0);
  }

  private get shop(): Shop | undefined {
    return this.shops.get(this.type);
  }

  private get parts(): ShopPart[] {
    return this.shop ? openParts(this.shop) : [];
  }

  /** The whole shop, or the chosen part; none while the player may enter no part of it. */
  private get shown(): ShopPart | undefined {
    return this.shop?.parts.size ? this.parts.find(({ type }) => type === this.part) : this.shop;
  }

  private get listed(): ShopGoods[] {
    const goods = this.shown?.goods ?? [];
    // `superItem` is the lowest VIP level that sees the goods: 3 hides them at level 2.
    const seen = goods.filter(({ superItem }) => superItem <= MyLogicData.VipLev);
    return seen.map((row) => ({ ...row, srvData: this.getData(row.id) }));
  }

  // ---- what it shows ----

  private refresh(): void {
    // Answers also arrive while the window is closed; `afterOpen` catches up on them.
    if (!this.isOpen) return;
    this.view.tabShop.selectedIndex = this.type;
    // Comes before `shown` is read, since it may change `part`.
    this.showParts();
    const { shown } = this;
    const drawn = shown?.drawn ?? [];
    this.view.boxShop.visible = this.view.boxFoot.visible = drawn.length === 0;
    this.view.boxRankShop.visible = drawn.length > 0;
    if (drawn.length > 0) RandShopManager.getMe().open({ tpls: drawn });
    else this.showGoods(shown);
    this.showArrow();
  }

  private showParts(): void {
    const { boxPoint, listPoint } = this.view;
    const { parts } = this;
    if (!parts.some(({ type }) => type === this.part)) this.part = parts[0]?.type ?? 0;
    boxPoint.visible = parts.length > 0;
    listPoint.array = parts.map(({ name }) => ({ labPart: name }));
    listPoint.selectedIndex = parts.findIndex(({ type }) => type === this.part);
    this.makeRoom(boxPoint.visible ? boxPoint.height + gap : 0);
  }

  /** The goods begin below the names of the parts. */
  private makeRoom(above: number): void {
    const { boxPoint, boxShop, listItem, boxRankShop } = this.view;
    // `boxShop.height` stays as it is, so repeated calls do not add up. With a height of 600 and
    // 48 above, the list gets 552; the drawn shop gets the foot's height on top, as the foot is
    // hidden then.
    boxShop.y = boxRankShop.y = boxPoint.y + above;
    listItem.height = boxShop.height - above;
    boxRankShop.height = boxShop.height + footHeight - above;
  }

  private showGoods(shown: ShopPart | undefined): void {
    const { view } = this;
    view.listItem.array = this.listed;
    view.imgNull.visible = view.listItem.array.length === 0;
    // The first currency has its own counter in `showOwned`. Of the others, those in the head bar
    // are left out: with points, gold and souls, only souls are listed here.
    const others = this.currencies.slice(1);
    view.listOthers.array = others.filter((one) => !inHeadBar.some((coin) => coin.is(one)));
    view.btnFashion.visible = this.type === ShopType.SKIN;
    view.boxTime.visible = !!shown?.first?.resetType;
    const cost = this.resetCost;
    for (const part of [view.btnReset, view.btnTip, view.imgReCoin, view.labReCoin]) {
      part.visible = !!cost;
    }
    view.btnReset.disabled = !this.canReset;
    view.imgReCoin.resID = cost?.icon;
    view.labReCoin.text = cost && `${cost.needed}重置`;
    this.showOwned();
  }

  /** What the goods are paid with, without amounts. */
  private get currencies(): Price[] {
    const all = this.listed.map((goods) => priceOf(goods).times(0));
    // Keeps the first of equal currencies, in the order of the goods.
    return all.filter((one, index) => all.findIndex((other) => other.is(one)) === index);
  }

  /** What the first goods cost tells which currency the player looks for. */
  private get currency(): Price | null {
    return this.currencies[0] ?? null;
  }

  private showOwned(): void {
    // A clan update can come before the window was ever built.
    if (!this.view) return;
    const { currency } = this;
    const { imgCoin, labNum, btnAccess, imgOwned } = this.view;
    for (const part of [imgCoin, labNum, btnAccess, imgOwned]) part.visible = !!currency;
    imgCoin.resID = currency?.icon;
    labNum.text = currency?.balance;
  }

  private showArrow(): void {
    const { boxShop, imgArrow, listItem } = this.view;
    const { max, value } = listItem.scrollBar;
    // Shown as long as there is more to scroll down to.
    imgArrow.visible = boxShop.visible && value < max;
  }

  private getMore(): void {
    const [first] = this.view.listItem.array ?? [];
    // An `itemCost` other than '0' means the goods are paid with an item, which is explained; for
    // a currency the way to get more opens.
    if (first && first.itemCost !== '0') this.currency?.explain();
    else this.currency?.getMore();
  }

  // ---- limits that begin anew ----

  /** The server resets whole shops, at the price of their first goods. */
  private get resetCost(): Price | null {
    const first = this.shop?.first;
    // The shown part's first goods decide whether a reset is offered, but the price comes from the
    // first goods of the whole shop.
    return first && this.shown?.first?.canReset ? Price.coinIn(first.resetCost) : null;
  }

  /** Whether something was bought whose limit would begin anew. */
  private get canReset(): boolean {
    // Looks through every part, not just the shown one, because a reset covers the whole shop.
    // Goods without a limit do not count.
    const goods = this.shop
      ? [this.shop, ...this.shop.parts.values()].flatMap((one) => one.goods)
      : [];
    return goods.some(({ id, limit }) => limit > 0 && !!this.getData(id)?.nGottedNum);
  }

  private askReset(): void {
    const { resetCost: cost } = this;
    if (!cost) return;
    if (!cost.enough) {
      SendMsgTools.message(`${cost.name}不足`);
      return;
    }
    const question =
      RTTool.cStr('是否花费', textColor.sentence) +
      RTTool.cStr(`${cost.amount}${cost.name}`, HTMLColor.WORD_BLUE) +
      RTTool.cStr('重置伙伴商城限购数量', textColor.sentence) +
      '<br/>' +
      RTTool.cStr('该操作仅重置限购数量，不改变商品种类', textColor.bad);
    // Kept from the moment of asking: the shop shown may have changed by the time the player
    // agrees.
    const shoptype = this.type;
    MessageBox.showMsg(question, () => this.sendRpcNotice(ShopCmd.REQ_RESET, { shoptype }));
  }
}
