import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { baoshihechengUI } from '#src/gamePlay/ui/gem/baoshihechengUI';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { itemOf } from '../item/itemOf';
import { showInRing } from '../item/showInRing';
import { ManagerBase } from '../ManagerBase';
import { IntroPanel } from '../messageBox/IntroPanel';
import { MessageBox } from '../messageBox/MessageBox';
import { Price } from '../price/Price';
import { showPrice } from '../price/showPrice';
import { ShopType } from '../shop/ShopType';
import { BagOperType } from './BagOperType';
import { GemBagPanel } from './GemBagPanel';
import { GemCmd } from './GemCmd';
import { GemOperType } from './GemOperType';
import { GemUpgrade } from './GemUpgrade';
import { RecastPanel } from './RecastPanel';
import { type Gem, gemOf } from './shared/Gem';
import { sortGem } from './sortGem';

const tab = 2;
const help = 1013;
const success = 0;
const effect = '1001';
const bright = { enough: textColor.goodBright, lacking: textColor.badBright };

/** The inner tabs. */
const upgrade = 0;
const refine = 1;

/** The page of the workshop that makes gems better. */
export class GemOperPanel extends ManagerBase<baoshihechengUI> {
  private readonly upgrade = new GemUpgrade();

  /** What can be refined, by kinds, and the one that is chosen. */
  private refinable: Gem[] = [];
  private refined: Gem | null = null;

  /** What the next opening is for. */
  private wish: { mode: number; gem?: Gem } | null = null;

  constructor() {
    super(baoshihechengUI, 'combine.json');
  }

  override initManager(): void {
    this.hear(GemCmd.MAG_GEM_BAG, this.bagChanged);
    SendMsgTools.addOperMsgHandler(GemCmd.RESULT, (_code, result) => this.showResult(result));
    this.bePageOf(SysRef.combineManager, 'tabOper', tab, 'boxGem');
  }

  override beforeOpen(): boolean {
    return SysRef.gemManager.beforeOpen();
  }

  /** Opens the page for one of the `GemOperType`, with the gem that it is about. */
  openByIndex(mode: number, gem?: Gem): void {
    this.wish = { mode, gem };
    if (!this.openMe()) this.wish = null;
  }

  // ---- the page ----

  override initPanel(): void {
    const { view } = this;
    this.place({ free: true });
    this.onClick({
      imgItem0: this.chooseGem,
      imgItem1: this.chooseMaterials,
      imgItem2: this.chooseMaterials,
      imgItem3: this.chooseRefined,
      btnUp: this.reqUpgrade,
      btnUpAuto: this.fill,
      btnRefine: this.reqRefine,
      btnIntro: () => IntroPanel.getMe().showIntro(help),
      btnShop: () => openManager(SysRef.shopManager, (shop) => shop.openByType(ShopType.GEM)),
      btnMelt: this.openMelt,
      btnRecast: this.openRecast,
      boxUpSrc: () => this.upgradePrice?.explain(),
      boxCount: () => this.refinePrice?.explain(),
    });
    view.tabType.on('change', this, this.refresh);
  }

  override afterOpen(): void {
    const { tabType } = this.view;
    const { mode, gem } = this.wish ?? {};
    this.wish = null;
    tabType.selectedIndex = mode === GemOperType.REFINE ? refine : upgrade;
    if (mode === GemOperType.RECAST) this.openRecast();
    else if (mode === GemOperType.MELT) this.openMelt();
    else if (gem) this.begin(gem);
  }

  /** Chooses a gem of that kind, if the tab lists one. */
  private begin({ tpl }: Gem): void {
    const listed = this.listed.find((gem) => gem.tpl.id === tpl.id);
    if (listed) this.tapGem(listed);
  }

  /** The next opening fills its tab anew. */
  override afterClose(): void {
    this.view.tabType.selectedIndex = -1;
  }

  /** A tap on a gem of the list. */
  tapGem(gem: Gem): void {
    if (this.view.tabType.selectedIndex === refine) {
      this.refine(gem === this.refined ? null : gem);
      return;
    }
    const { gem: chosen } = this.upgrade;
    if (!chosen) this.upgrade.choose(gem);
    else if (gem === chosen) this.askForAnother();
    else if (!this.upgrade.toggle(gem)) SendMsgTools.message('最多选中两个');
    this.showUpgrade();
  }

  /** The gems of the tab. */
  private get listed(): Gem[] {
    return this.view.tabType.selectedIndex === refine ? this.refinable : this.upgrade.shown;
  }

  /** What is chosen in the page stays; what is melted or recast must be chosen anew. */
  private bagChanged(): void {
    if (!this.isOpen) return;
    GemBagPanel.getMe().closeMe();
    RecastPanel.getMe().closeMe();
    if (this.view.tabType.selectedIndex === refine) {
      const { refined } = this;
      this.listRefinable();
      this.refine(this.refinable.find(({ tpl }) => tpl === refined?.tpl) ?? null);
    } else {
      this.upgrade.renew(SysRef.gemManager.getGemBag(false));
      this.showUpgrade();
    }
  }

  /** Lists the gems of the tab; nothing is chosen. */
  private refresh(): void {
    const { tabType, boxUp, boxRefine } = this.view;
    const { selectedIndex } = tabType;
    if (selectedIndex < 0) return;
    boxUp.visible = selectedIndex === upgrade;
    boxRefine.visible = selectedIndex === refine;
    if (selectedIndex === refine) {
      this.listRefinable();
    } else {
      this.upgrade.begin(SysRef.gemManager.getGemBag(false));
      this.showUpgrade();
    }
    this.view.listGem.scrollTo(0);
  }

  private listRefinable(): void {
    const gems = sortGem(SysRef.gemManager.getGemBag());
    this.refinable = gems.filter(({ tpl }) => tpl.refineId > 0);
    this.view.listGem.array = this.refinable;
    this.refine(null);
  }

  /** The text of the result comes by itself. After a success the next gems are to be chosen. */
  private showResult(result: number): void {
    if (!this.isOpen || result !== success || RecastPanel.getMe().isOpen) return;
    const { tabType, imgItem0, imgItem3 } = this.view;
    const refines = tabType.selectedIndex === refine;
    ResGetTools.playSkEffect(refines ? imgItem3 : imgItem0, effect);
    if (refines) this.refine(null);
    else this.clearUpgrade();
  }

  // ---- upgrade ----

  private chooseGem(): void {
    const { candidates } = this.upgrade;
    GemBagPanel.getMe().showMe(candidates, BagOperType.UP_GEM, ([gem]) => {
      if (gem) this.upgrade.choose(gem);
      else this.upgrade.clear();
      this.showUpgrade();
    });
  }

  private chooseMaterials(): void {
    const { gem, shown } = this.upgrade;
    if (!gem) {
      SendMsgTools.message('请先选择要升级的宝石');
      return;
    }
    const offered = shown.filter((one) => one !== gem);
    GemBagPanel.getMe().showMe(offered, BagOperType.UP_MAT, (chosen) => {
      this.upgrade.replace(chosen);
      this.showUpgrade();
    });
  }

  private askForAnother(): void {
    MessageBox.showMsg('是否重新选择升级的宝石', () => this.clearUpgrade());
  }

  private clearUpgrade(): void {
    this.upgrade.clear();
    this.showUpgrade();
  }

  private fill(): void {
    if (this.upgrade.complete) return;
    if (this.upgrade.fill()) this.showUpgrade();
    else SendMsgTools.message('宝石不足');
  }

  private showUpgrade(): void {
    const { view, upgrade } = this;
    const { gem, materials } = upgrade;
    showInRing(view.imgItem0, single(gem));
    showInRing(view.imgItem1, single(materials[0]));
    showInRing(view.imgItem2, single(materials[1]));
    showInRing(view.imgItemUp, single(gem && gemOf(gem.tpl.upId)), true);
    view.labTipUp.visible = !gem;
    view.boxUpSrc.visible = !!gem;
    view.listGem.array = upgrade.shown;
    view.imgNull.visible = upgrade.shown.length === 0;
    showPrice(this.upgradePrice, view.labUpSrc, view.imgUpSrc, bright);
  }

  private get upgradePrice(): Price | null {
    return Price.coinIn(this.upgrade.gem?.tpl.upSrcCost ?? '');
  }

  private reqUpgrade(): void {
    const gems = this.upgrade.complete;
    if (!gems) return;
    const [stoneId, parm1, parm2] = gems.map(({ tpl }) => tpl.id) as [number, number, number];
    this.sendRpcNotice(GemCmd.REQ_UP, { stoneId, parm1, parm2 });
  }

  // ---- refining ----

  private chooseRefined(): void {
    const answer = ([gem]: Gem[]) => this.refine(gem ?? null);
    GemBagPanel.getMe().showMe(this.refinable, BagOperType.REFINE, answer);
  }

  private refine(gem: Gem | null): void {
    const { view } = this;
    if (this.refined) this.refined.select = false;
    if (gem) gem.select = true;
    this.refined = gem;
    const [item = 0, count = 0] = gem?.tpl.refineCost.map(Number) ?? [];
    showInRing(view.imgItem3, single(gem));
    showInRing(view.imgItem4, item ? itemOf(item, count) : undefined);
    showInRing(view.imgItemRefine, single(gem && gemOf(gem.tpl.refineId)), true);
    view.labTipRefine.visible = !gem;
    view.boxCount.visible = item !== 0;
    view.listGem.refresh();
    view.imgNull.visible = this.refinable.length === 0;
    showPrice(this.refinePrice, view.labCnt, view.imgCntIcon, bright);
  }

  private get refinePrice(): Price | null {
    return Price.itemIn(this.refined?.tpl.refineCost ?? '');
  }

  private reqRefine(): void {
    if (!this.refined) return;
    this.sendRpcNotice(GemCmd.REQ_REFINE, { stoneId: this.refined.tpl.id });
  }

  // ---- taking gems apart ----

  private openMelt(): void {
    const gems = sortGem(SysRef.gemManager.getGemBag(false), false, false);
    RecastPanel.getMe().showPanel(gems, true);
  }

  private openRecast(): void {
    const gems = sortGem(SysRef.gemManager.getGemBag(false), false, false);
    RecastPanel.getMe().showPanel(
      gems.filter(({ tpl }) => tpl.recastGem.length > 0),
      false,
    );
  }
}

/** One gem as an item, whatever stack it comes from. */
function single(gem: Gem | null | undefined): ItemRecord | undefined {
  return gem ? { ...gem.data, dwCount: 1 } : undefined;
}
