import { type Button, clock, timer } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { xiangoushangchengUI } from '#src/gamePlay/ui/shop/xiangoushangchengUI';
import { SysRef } from '../../../SysRef';
import { FunID } from '../../funcOpen/FunID';
import { ManagerBase } from '../../ManagerBase';
import { bindShopTab, shopAtlas } from './bindShopTab';
import type { FashionShopCell } from './FashionShopCell';
import type { FashionShopInfo } from './FashionShopTpl';
import { LimitShopCmd } from './LimitShopCmd';
import { isOnSale, openWhenDue, type SalePack } from './SalePack';

const updateTime = 500;

/** Sells skins for money. Its tab is there as long as one of them is on sale. */
export class FashionShopManager extends ManagerBase<xiangoushangchengUI> {
  /** What sets the shops of this kind apart. */
  protected readonly tab: number = 3;
  protected readonly type: number = 1;
  protected readonly refusal: string = '时装商店未开放';

  /** All packs of the shop by their ids, and those that are on sale. */
  private packs = new Map<number, SalePack>();
  private offered: readonly SalePack[] = [];

  /** The button of the tab, which is taken out of the bar at times. */
  private button: Button | null = null;
  private updating = false;
  private lastCamp = 0;

  constructor() {
    super(xiangoushangchengUI, `${shopAtlas}.json`);
  }

  override initManager(): void {
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readRows);
    this.hear(LimitShopCmd.UPDATE_FASHOIN, this.takeSales);
    bindShopTab(this, this.tab, 'boxFashion');
  }

  protected modelOf({ fashionID }: FashionShopInfo): number | string {
    return TplTable.getTbl(TplType.CARD_FEATURE).getTplInfo(fashionID)?.modelScene ?? 0;
  }

  // ---- sales ----

  private readRows(): void {
    const rows = TplTable.getTbl(TplType.FASHION_SHOP).getTplUnits({ type: this.type });
    this.packs = new Map(
      rows.map((tpl) => [tpl.id, { tpl, model: this.modelOf(tpl), ins: null, gotT: 0 }]),
    );
  }

  private takeSales({ goodsInfos }: netData.stSyncShizhuangShopData): void {
    for (const ins of goodsInfos) {
      const pack = this.packs.get(ins.index);
      if (pack) Object.assign(pack, { ins, gotT: clock.present });
    }
    if (this.updating) return;
    this.updating = true;
    this.update();
    timer.loop(updateTime, this, this.update);
  }

  private update(): void {
    const { now } = clock;
    const packs = [...this.packs.values()];
    for (const pack of packs) openWhenDue(pack, now);
    const offered = packs.filter((pack) => isOnSale(pack, now));
    const same =
      offered.length === this.offered.length && offered.every((one) => this.offered.includes(one));
    if (same) {
      if (this.isOpen) for (const cell of this.cells) cell.updateT();
      return;
    }
    this.offered = offered;
    this.showTab();
    this.showPacks();
  }

  private get cells(): FashionShopCell[] {
    return this.view.listFashion.cells;
  }

  // ---- the tab ----

  override handleViewLoaded(view: xiangoushangchengUI): void {
    const { tabLimitShopType } = view;
    this.button = tabLimitShopType.items[tabLimitShopType.getCoInfoIndex(this.tab)] ?? null;
    this.showTab();
  }

  /** The tab is there while there is something to buy behind it. */
  private showTab(): void {
    const { button } = this;
    if (!button) return;
    const bar = this.sharedView!.tabLimitShopType;
    const shown = bar.items.includes(button);
    if (this.offered.length > 0 && !shown) bar.addItem(button);
    if (this.offered.length > 0 || !shown) return;
    if (this.isOpen) this.closeMe();
    const selected = bar.items[bar.selectedIndex]?.tag;
    bar.delItem(button);
    // The buttons behind it have moved up.
    if (selected !== undefined && selected !== this.tab) bar.selectByTag(selected as number);
  }

  // ---- the window ----

  override beforeOpen(): boolean {
    if (!SysRef.funcopenManager.panelCanOpen(FunID.LIMIT_SHOP)) return false;
    if (this.offered.length === 0) SendMsgTools.message(this.refusal);
    return this.offered.length > 0;
  }

  override initPanel(): void {
    this.place({ noTween: true });
    this.view.tabCamp.on('change', this, this.showPacks);
  }

  override afterOpen(): void {
    const { tabCamp } = this.view;
    tabCamp.selectedIndex = this.lastCamp;
    this.showPacks();
  }

  private showPacks(): void {
    if (!this.isOpen) return;
    const { tabCamp, listFashion, labNoSale } = this.view;
    this.lastCamp = tabCamp.selectedIndex;
    const camp = this.lastCamp + 1;
    listFashion.array = this.offered.filter(({ tpl }) => tpl.belong.includes(camp));
    labNoSale.visible = listFashion.array.length === 0;
  }
}
