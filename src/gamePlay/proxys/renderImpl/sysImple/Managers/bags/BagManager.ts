import { beforeDraw, create, type Point } from '#engine';
import { IconApe } from '#src/game/bry/render/sysTools/comp/IconApe';
import { gainedHeight } from '#src/game/bry/render/sysTools/comp/uiStage/spareHeight';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { type OperHandler, SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { bagUI } from '#src/gamePlay/ui/bags/bagUI';
import { SysRef } from '../../SysRef';
import { FunID } from '../funcOpen/FunID';
import { dropFromBag } from '../item/dropFromBag';
import { ItemCmd } from '../item/ItemCmd';
import { ItemGetPanel } from '../item/ItemGetPanel';
import { ItemTool } from '../item/ItemTool';
import { ItemType } from '../item/ItemType';
import { itemOf } from '../item/itemOf';
import { ManagerBase } from '../ManagerBase';
import type { ItemChange } from '../Others/itemCalls';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { UIUtils } from '../Others/UIUtils';
import { FragmentTips } from '../tips/FragmentTips';
import { BagCell } from './BagCell';
import { BagCmd } from './BagCmd';
import type { BagEntry } from './BagEntry';
import { BagHints } from './BagHints';
import { BagList } from './BagList';
import { openBagDoors } from './bagDoors';
import { FragmentTpl } from './FragmentTpl';
import { ItemSellSetPanel } from './ItemSellSetPanel';

/** Row of the string table with the hints. */
const hints = 1009;

/** Place and height of the list, which gives way to the sale button on the equipment tab. */
const belowSale = { top: 167, height: 685 };
const wholePage = { top: 93, height: 754 };

/** Fragments have a progress bar under their icons, which other rows may cover. */
const fragmentGap = -5;
const plainGap = -27;

/** The bag window: everything that the player holds, in five tabs. */
export class BagManager extends ManagerBase<bagUI> {
  static readonly PROP = 0;
  static readonly EQUIP = 1;
  static readonly FRAGMENT = 2;
  static readonly SP = 3;
  static readonly GEM = 4;
  /** A tab without a button, for other screens that open the bag. */
  static readonly CARD = 6;

  /** The tab of the next opening. */
  private _index = BagManager.PROP;

  /** The fragments of heroes by their template ids. */
  private _fragDic: Record<number, ItemRecord> = {};

  // Made in `initPanel`.
  private list: BagList | null = null;
  private hints: BagHints | null = null;

  constructor() {
    super(bagUI, 'bag.json');
  }

  override initManager(): void {
    openBagDoors();
    this.hear(BagCmd.FRAG_REFRESH, this.takeFragments);
    this.hear(BagCmd.FRAG_UPDATE, this.changeFragment);
    this.hear(BagCmd.RET_FRAG_COMP, this.showHeroes);
    this.hear(BagCmd.RET_MELT, this.tellMelted);
    this.hear(BagCmd.MSG_MELT_RESULT, this.dropMelted);
    SendMsgTools.addOperMsgHandler(BagCmd.REQ_SELL_ITEM, this.dropSold);
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.changeItem);
    this.onCall(UINotice.BAG_SLOTS_CHANGE, this.showCount);
    this.onCall('itemFliesToBag', this.flyIn);
    // What can be used depends on the level.
    this.onCall(UINotice.MASTER_BASE_ATTRI_CHANGE, this.checkTipUse);
    this.onCall(UINotice.UPDATE_WEALTH, this.checkTipUse);
    // The next login tells of fragments only if there are any.
    this.onCall('playInterrupted', () => {
      this._fragDic = {};
    });
    this.registerTplParser(TplType.FRAGMENT, FragmentTpl);
  }

  /** Opens the window on another tab than the first. */
  openBag(type: number, _filter = 0): void {
    this._index = type;
    this.openMe();
  }

  fragmentCount(id: number): number {
    return this._fragDic[id]?.dwCount ?? 0;
  }

  /** Whether there are fragments enough for a hero. */
  get canCombine(): boolean {
    return Object.values(this._fragDic).some(BagCell.enoughFragments);
  }

  private flyIn({ icon, from }: { icon: string; from: Point }): void {
    const picture = create(IconApe, icon, false, false);
    picture.size(32, 32);
    UIUtils.flyItem2Bag(picture, from);
  }

  // ---- the window ----

  override initPanel(): void {
    const { view } = this;
    const { listItems, tabBagType, htmlDesc } = view;
    this.place({ noTween: true });
    this.onClick({
      btnSellEquips: () => ItemSellSetPanel.getMe().openMe(),
      imgDesc: () => this.hints!.next(),
    });
    tabBagType.on('change', this, this.changeTab);
    listItems.scrollBar.on('change', this, this.showArrow);
    listItems.scrollBar.elasticDistance = 100;
    listItems.scrollBar.elasticBackTime = 100;
    this.list = new BagList(listItems);
    const texts = TplTable.getTbl(TplType.STRING).getTplInfo(hints)?.content.split('|');
    this.hints = new BagHints(htmlDesc, texts ?? []);
    this.hints.next();
    this.showCount();
  }

  override afterOpen(): void {
    const { tabBagType } = this.view;
    tabBagType.items[BagManager.GEM]!.visible = SysRef.funcopenManager.sysAvailable(FunID.GEM);
    if (tabBagType.selectedIndex === this._index) this.refreshItems();
    else tabBagType.selectedIndex = this._index;
    this._index = BagManager.PROP;
  }

  /** What changes while the window is closed is listed at its next opening. */
  private get openList(): BagList | null {
    return this.isOpen ? this.list : null;
  }

  /** Lists the tab anew. */
  refreshItems(): void {
    if (!this.openList) return;
    const tab = this.view.tabBagType.selectedIndex;
    this.openList.show(tab, this.entriesOf(tab));
    beforeDraw.call(this, this.afterRefresh);
  }

  private afterRefresh(): void {
    this.view.listItems.scrollTo(0);
    this.showArrow();
    this.itemsChanged();
  }

  private changeTab(): void {
    const { tabBagType, btnSellEquips, imgLine, boxBag, listItems } = this.view;
    const tab = tabBagType.selectedIndex;
    const forSale = tab === BagManager.EQUIP;
    const { top, height } = forSale ? belowSale : wholePage;
    btnSellEquips.visible = forSale;
    imgLine.visible = forSale;
    boxBag.y = top;
    listItems.height = height + gainedHeight(listItems);
    listItems.spaceY = tab === BagManager.FRAGMENT ? fragmentGap : plainGap;
    this.refreshItems();
  }

  private entriesOf(tab: number): BagEntry[] {
    const items = [...MyLogicData.data.bag.items.values()];
    if (tab === BagManager.FRAGMENT) return Object.values(this._fragDic);
    if (tab === BagManager.GEM) return SysRef.gemManager?.getGemBag() ?? [];
    return tab === BagManager.SP ? [...(SysRef.runeManager?.runeBag ?? []), ...items] : items;
  }

  /** Below the icons of the last row there is nothing to see where the rows overlap. */
  private showArrow(): void {
    const { scrollBar, spaceY } = this.view.listItems;
    this.view.imgArrow.visible = scrollBar.max - scrollBar.value > -spaceY;
  }

  private showCount(): void {
    if (!this.view) return;
    const { usedGrid = 0, maxGrid = 0 } = MyLogicData.data.bag;
    this.view.labCount.text = `${usedGrid}/${maxGrid}`;
  }

  // ---- red dots ----

  checkTipUse(): void {
    const fragments = this.canCombine;
    const useful = [...MyLogicData.data.bag.items.values()].filter((item) =>
      BagCell.needTip(item.baseInfo!),
    );
    RDBinder.sendTip(this, RDType.BAG, fragments || useful.length > 0);
    if (!this.list) return;
    const { imgTipProp, imgTipEquip, imgTipCom } = this.view;
    this.list.checkTipUse();
    imgTipProp.visible = useful.some((item) => ItemType.isProp(item));
    imgTipEquip.visible = useful.some((item) => ItemType.isEquip(item));
    imgTipCom.visible = fragments;
  }

  // ---- items ----

  private changeItem({ type, opItem }: ItemChange): void {
    if (type === ItemCmd.SUB_INIT) this.refreshItems();
    else if (opItem && type === ItemCmd.SUB_DELETE) this.openList?.remove(opItem);
    else if (opItem) this.openList?.update(opItem);
    this.itemsChanged();
  }

  private itemsChanged(): void {
    if (this.list) this.view.imgNull.visible = this.list.empty;
    this.showCount();
    this.checkTipUse();
  }

  private tellMelted({ thecode }: netData.stQueryResolveRet): void {
    SendMsgTools.msgByOper(BagCmd.RET_MELT, thecode);
  }

  private dropMelted({ items }: netData.stResolvedItems): void {
    for (const id of items) dropFromBag(id);
  }

  private readonly dropSold: OperHandler = (_code, result, param) => {
    if (result === 0) for (const id of param?.operItems ?? []) dropFromBag(id);
  };

  // ---- fragments of heroes ----

  private takeFragments({ infos }: netData.stHeroPiecesInfo): void {
    this._fragDic = {};
    for (const item of ItemTool.srv2Client(infos, true)) {
      this._fragDic[item.dwBaseId] = { ...item, i64Id: item.dwBaseId };
    }
    this.refreshItems();
    this.checkTipUse();
  }

  private changeFragment({ pieceid, finalcount }: netData.stHeroPieceChange): void {
    const item = this._fragDic[pieceid] ?? { ...itemOf(pieceid), i64Id: pieceid };
    if (!item.baseInfo) return;
    item.dwCount = finalcount;
    if (finalcount > 0) {
      this._fragDic[pieceid] = item;
      this.openList?.update(item);
    } else {
      delete this._fragDic[pieceid];
      this.openList?.remove(item);
    }
    this.itemsChanged();
  }

  private showHeroes({ thecode, heros }: netData.stQueryUsePieceRet): void {
    SendMsgTools.msgByOper(BagCmd.RET_FRAG_COMP, thecode);
    if (thecode !== 0) return;
    const cards = TplTable.getTbl(TplType.CARD);
    const items = heros.map(({ itemid, itemcount }) => ({
      itemid: Number(cards.getTplInfo(itemid)?.actID),
      itemcount,
    }));
    ItemGetPanel.getMe().showPanel(items);
    FragmentTips.getMe().closeMe();
  }
}
