import { numbered } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { UINotice } from '#src/game/bry/render/UINotice';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { yunshiUI } from '#src/gamePlay/ui/fate/yunshiUI';
import { doors } from '../../doors';
import { openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { bestFirst } from '../card/cardBase/bestFirst';
import type { Card } from '../card/cardBase/Card';
import type { DisplayRecord } from '../card/cardBase/CardRecord';
import { CardTool } from '../card/cardBase/CardTool';
import { CardCmd } from '../card/cmd/CardCmd';
import { FunID } from '../funcOpen/FunID';
import { ManagerBase } from '../ManagerBase';
import { openPointShop } from '../Others/openPointShop';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { sumOf } from '../Rune/shared/Rune';
import { PointTabType } from '../shop/PointTabType';
import { FateAttrPanel } from './FateAttrPanel';
import { FateBagTips } from './FateBagTips';
import { FateCmd } from './FateCmd';
import { FateDevourTip } from './FateDevourTip';
import { type FateInfo, FateTpl } from './FateTpl';
import type { FateSlot } from './runtime/FateEquipedGrid';
import {
  byWorth,
  type FateRecord,
  type Fortune,
  fateRowOf,
  fortuneOf,
  fortunesOf,
  powerOf,
} from './shared/Fortune';

/** The cells of heroes among all that stars open. */
const fateCell = 0;

/** The fortune that shops sell, only to be devoured. */
const dust = 600001;

const columns = 5;
const fewestPlaces = 15;

/** Keeps the fortunes that no hero wears, and shows those of a hero in its screen. */
export class FateManager extends ManagerBase<yunshiUI> {
  /** By unique ids, in the order in which the server tells them. */
  private readonly bag = new Map<number, FateRecord>();

  /** The stars that open the cells of heroes. */
  openGrid: number[] = [];

  /** Whose fortunes the page shows; -1 while it is closed. */
  heroId = -1;

  constructor() {
    super(yunshiUI, 'zhanbu.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.FATE, FateTpl);
    this.hear(FateCmd.MSG_BAG_INFO, this.takeBag);
    this.onNotice(LoginNotice.BASE_LOADING_OK, this.readCells);
    this.onCall(UINotice.MASTER_LEVEL_CHANGE, this.levelChanged);
    this.onCall(CardCmd.CARD_REFRESH, this.heroChanged);
    this.onCall(CardCmd.FORMAT_REFRESH, this.checkTip);
    CardTool.bindBounsAttrByID(this.getAttrsByID, this);
    CardTool.bindBounsAttr(FateManager.getAttrsByObj);
  }

  // ---- what others ask ----

  openByOnly(onlyid: number): void {
    this.heroId = onlyid;
    const screen = doors.heroScreen!();
    if (this.master !== screen) this.setMasterManager(screen);
    this.openMe();
  }

  get hero(): Card | null {
    return CardTool.getCard(this.heroId);
  }

  /** What lies in the bag, the best first, and how much can. */
  get BagInfo(): { list: Fortune[]; maxsize: number } {
    return { list: fortunesOf([...this.bag.values()]).sort(byWorth), maxsize: constantOf(80) };
  }

  /** None for a fortune that somebody wears. */
  getInfoById(onlyId: number): FateRecord | undefined {
    return this.bag.get(onlyId);
  }

  get FateExProp(): number {
    return [...this.bag.values()].filter(({ baseId }) => baseId === dust).length;
  }

  /** Whether the hero has an open cell for the fortune, and none of its type yet. */
  checkCanEquip(row: FateInfo, card: Card | null): boolean {
    if (!card || CardTool.getFateGrid(card).length === 0) return false;
    return !card.Fates.some(({ baseId }) => fateRowOf(baseId)?.type === row.type);
  }

  /** The same for the hero of the page. */
  canWear(row: FateInfo): boolean {
    return this.checkCanEquip(row, this.hero);
  }

  /** Whether something in the bag waits for the hero. */
  getFateTip(card: Card): boolean {
    if (!SysRef.funcopenManager.sysAvailable(FunID.FATE)) return false;
    const kinds = new Set([...this.bag.values()].map(({ baseId }) => baseId));
    return [...kinds].some((baseId) => {
      const row = fateRowOf(baseId);
      return !!row && !row.isExpProp && this.checkCanEquip(row, card);
    });
  }

  /** The first fighter for whom something in the bag waits. */
  get wearer(): Card | undefined {
    const fighters = SysRef.cardFormatManager.Teams.flatMap((id) => CardTool.getCard(id) ?? []);
    return fighters.find((card) => this.getFateTip(card));
  }

  reqTakeOn(item64Id: number, pos: number): void {
    this.sendRpcNotice(FateCmd.REQ_TAKE_ON_FATE, { item64Id, pos, cardonlyid: this.heroId });
  }

  /** Puts a fortune into the first free cell. */
  takeOnAnywhere(item64Id: number): void {
    const cardonlyid = this.heroId;
    this.sendRpcNotice(FateCmd.REQ_TAKE_ON_FATE, () => {
      const [pos] = CardTool.getFateGrid(CardTool.getCard(cardonlyid));
      return pos === undefined ? null : { item64Id, pos, cardonlyid };
    });
  }

  reqTakeOff(fateonlyid: number): void {
    this.sendRpcNotice(FateCmd.REQ_TAKE_OFF_FATE, { fateonlyid, cardonlyid: this.heroId });
  }

  // ---- attributes ----

  getAttrsByID(onlyid: number): AttrEntry[] {
    return attrsOf(CardTool.getCard(onlyid)?.Fates ?? []);
  }

  static getAttrsByObj({ fates = [] }: DisplayRecord): AttrEntry[] {
    return attrsOf(fates);
  }

  // ---- what happens ----

  private readCells(): void {
    this.openGrid = [0, 0, 0, 0];
    const rows = TplTable.getTbl(TplType.OPEN_GRID).getTplUnits({ type: fateCell });
    for (const { gid, star } of rows) this.openGrid[gid] = star;
    this.checkTip();
  }

  private takeBag({ infos }: netData.stSyncFatePackage): void {
    this.bag.clear();
    for (const fate of infos) this.bag.set(fate.onlyId, fate);
    FateDevourTip.getMe().refresh();
    const popup = FateBagTips.getMe();
    if (popup.isOpen) popup.renderPanel();
    this.checkTip();
    if (this.isOpen) this.renderBag();
  }

  private levelChanged(): void {
    this.checkTip();
    doors.refreshHero?.();
  }

  private heroChanged({ onlyid }: { onlyid: number }): void {
    if (!this.isOpen || onlyid !== this.heroId) return;
    this.renderEquip();
    FateDevourTip.getMe().refresh();
  }

  protected override checkTip(): void {
    if (!SysRef.funcopenManager.sysAvailable(FunID.FATE)) return;
    const waits = this.wearer !== undefined;
    RDBinder.sendTip(this, RDType.FATE, waits);
    RDBinder.sendTip(this, RDType.FATE_TAB, waits);
    doors.checkHeroTips?.();
    if (!this.isOpen) return;
    this.renderEquip();
    this.renderHeroes();
  }

  // ---- the page ----

  override initPanel(): void {
    const { view } = this;
    this.place({ uiStage: doors.heroScreen!().view.boxFate, noTween: true });
    view.listBag.scrollBar.on('change', this, this.showArrows);
    view.listFmt.on('change', this, this.changeHero);
    this.onClick({
      btnAttr: () => FateAttrPanel.getMe().open(this.worn.map(({ tpl }) => tpl)),
      btnRoutte: () => openManager(SysRef.divineManager),
      btnShop: () => openPointShop(PointTabType.FORTUNE),
    });
  }

  override afterOpen(): void {
    this.renderHeroes();
    this.renderEquip();
    this.renderBag();
  }

  override afterClose(): void {
    this.heroId = -1;
  }

  /** Who has a cell for fortunes, the best first. */
  private get heroes(): Card[] {
    const [needed = 0] = this.openGrid;
    return SysRef.cardBagManager.Cards.filter(({ Star }) => Star >= needed).sort(bestFirst);
  }

  private renderHeroes(): void {
    const { listFmt } = this.view;
    const { heroes } = this;
    const place = heroes.findIndex(({ OnlyID }) => OnlyID === this.heroId);
    listFmt.array = heroes;
    listFmt.selectedIndex = place;
    if (place >= 0 && !listFmt.cellOf(place)) listFmt.scrollTo(place);
  }

  /** The whole screen follows. */
  private changeHero(): void {
    const { array, selectedIndex } = this.view.listFmt;
    const chosen = array?.[selectedIndex];
    if (chosen && chosen.OnlyID !== this.heroId) doors.heroScreen!().openCard(chosen);
  }

  private get worn(): Fortune[] {
    return fortunesOf(this.hero?.Fates ?? []);
  }

  private renderEquip(): void {
    const { view, hero, worn } = this;
    if (!hero) return;
    const waits = this.getFateTip(hero);
    const slots = this.openGrid.map((star, pos): FateSlot => {
      const fate = hero.Fates.find(({ cellIndex }) => cellIndex === pos);
      const lock = !fate && hero.Star < star;
      return {
        pos,
        star,
        lock,
        fortune: fate ? fortuneOf(fate) : null,
        tip: waits && !lock && !fate,
      };
    });
    for (const [index, cell] of numbered(view, 'box').entries()) {
      cell.dataSource = slots[index];
    }
    view.boxCP.cp = powerOf(worn.map(({ tpl }) => tpl));
    view.btnAttr.visible = worn.length > 0;
    view.listAttrs.array = this.getAttrsByID(hero.OnlyID);
    view.labNone.visible = worn.length === 0;
    RDBinder.sendTip(this, RDType.FATE_CARD, waits);
  }

  private renderBag(): void {
    const { view } = this;
    const { list, maxsize } = this.BagInfo;
    view.listBag.array = [...list, ...emptyPlaces(list.length, maxsize)];
    view.labSize.text = `${list.length}/${maxsize}`;
    this.showArrows();
  }

  private showArrows(): void {
    const { listBag, imgLeft, imgRight } = this.view;
    const { value, max } = listBag.scrollBar;
    imgLeft.visible = value > 0;
    imgRight.visible = value < max;
  }
}

function attrsOf(fates: readonly Partial<FateRecord>[]): AttrEntry[] {
  const rows = fates.map(({ baseId = 0, level }) => fateRowOf(baseId, level));
  return sumOf(rows.flatMap((row) => row?.attrs ?? []));
}

/** Fills the last row of the bag and a few more. */
function emptyPlaces(count: number, room: number): null[] {
  if (count >= room) return [];
  const last = count % columns;
  const filled = fewestPlaces - last;
  const more = last !== 0 && count + filled < room ? columns : 0;
  return Array.from({ length: filled + more }, () => null);
}
