import type { Picture } from '#engine';
import { numbered } from '#engine';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { ResGetTools } from '#src/game/bry/render/sysTools/utils/ResGetTools';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { fuwenhechengUI } from '#src/gamePlay/ui/combine/fuwenhechengUI';
import { openDoor, openManager } from '../../openManager';
import { SysRef } from '../../SysRef';
import { ItemIcons } from '../item/ItemIcons';
import { itemOf } from '../item/itemOf';
import { showInRing } from '../item/showInRing';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { Price } from '../price/Price';
import { showPrice } from '../price/showPrice';
import { RuneAttrTpl } from '../Rune/RuneAttrTpl';
import { RuneCmd } from '../Rune/RuneCmd';
import { RuneSkillTpl } from '../Rune/RuneSkillTpl';
import type { Rune } from '../Rune/shared/Rune';
import { RuneChoice } from './RuneChoice';
import { RuneComTpl } from './RuneComTpl';

const tab = 1;

/** The dots that tell of enough rune points. */
const dots = [RDType.COMBINE, RDType.RUNE_FORGE, RDType.RUNE_CHANGE];

const { MAX_CNT, MIN_CNT } = RuneChoice;
const success = 0;
const forgeEffect = '10030';

/** The page of the workshop that makes one rune out of several. It brings the tables of runes. */
export class RuneForgePanel extends ManagerBase<fuwenhechengUI> {
  private readonly choice = new RuneChoice();

  /** How many runes are chosen at once. */
  private _fruitComCnt = MAX_CNT;

  constructor() {
    super(fuwenhechengUI, 'combine.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.FRUIT, RuneAttrTpl);
    this.registerTplParser(TplType.FRUIT_SKILL, RuneSkillTpl);
    this.registerTplParser(TplType.FRUIT_COMP, RuneComTpl);
    this.hear(RuneCmd.MSG_RUNE_BAG, this.checkTip);
    this.onCall(UINotice.MASTER_RUNE_CHANGE, this.checkTip);
    this.onCall(UINotice.UPDATE_WEALTH, () => {
      if (this.isOpen) this.showChoice();
    });
    SendMsgTools.addOperMsgHandler(RuneCmd.RET_FORGE_RUNE, (_code, result) => this.forged(result));
    this.bePageOf(SysRef.combineManager, 'tabOper', tab, 'boxRune');
  }

  // ---- the page ----

  override initPanel(): void {
    const { view } = this;
    this.onClick({
      imgItem0: this.chooseRunes,
      imgItem1: this.chooseRunes,
      imgItem2: this.chooseRunes,
      imgItem3: this.chooseRunes,
      imgItem4: this.chooseRunes,
      btnSure: this.closeChoice,
      btnAuto: this.autoSelect,
      btnAdd: () => this.count(1),
      btnDecrease: () => this.count(-1),
      btnFruitCom: this.reqForge,
      btnGold: () => openManager(SysRef.goldManager),
      btnSkill: () => openDoor('showRuneSkills'),
      btnWish: () => openDoor('openRuneWish'),
    });
    RDBinder.bindRD(view.imgTipWish, RDType.RUNE_CHANGE);
    this.count(0);
  }

  override afterOpen(): void {
    this.showWish();
    this.showChoice();
  }

  override afterClose(): void {
    this.clear();
  }

  /** The points, and the dots that tell of them. */
  protected override checkTip(): void {
    const enough = SysRef.runeManager.score >= SysRef.runeManager.wishPrice;
    for (const dot of dots) RDBinder.sendTip(this, dot, enough);
    if (this.isOpen) this.showWish();
  }

  private showWish(): void {
    const { labWish, proScore, btnWish } = this.view;
    const { score, wishPrice } = SysRef.runeManager;
    labWish.text = `${score}/${wishPrice}`;
    proScore.value = Math.max(0, score / wishPrice);
    btnWish.disabled = score < wishPrice;
  }

  // ---- the choice ----

  selected(onlyid: number): boolean {
    return this.choice.has(onlyid);
  }

  /** Takes a rune into the choice, or out of it. */
  settingFruit(rune: Rune): void {
    const reason = this.choice.toggle(rune);
    if (reason) SendMsgTools.message(reason);
    this.showChoice();
  }

  private autoSelect(): void {
    const found = this.choice.fill(SysRef.runeManager.runeBag, this._fruitComCnt);
    if (!found) SendMsgTools.message('数量不足');
    this.showChoice();
  }

  private count(by: number): void {
    const { labFruitCnt, btnAdd, btnDecrease } = this.view;
    this._fruitComCnt = Math.min(MAX_CNT, Math.max(MIN_CNT, this._fruitComCnt + by));
    labFruitCnt.text = this._fruitComCnt;
    btnAdd.disabled = this._fruitComCnt === MAX_CNT;
    btnDecrease.disabled = this._fruitComCnt === MIN_CNT;
  }

  private clear(): void {
    this.choice.clear();
    this.closeChoice();
    this.showChoice();
  }

  /** Lists what can be forged: the lowest quality first, in it the chosen ones, then the strongest. */
  private chooseRunes(): void {
    const { boxBag, listBag, imgNothing } = this.view;
    const rank = ({ onlyid, tpl }: Rune) => 2 * tpl.quality - Number(this.choice.has(onlyid));
    const offered = SysRef.runeManager.runeBag.filter(RuneChoice.canForge);
    listBag.array = offered.sort((a, b) => rank(a) - rank(b));
    listBag.scrollTo(0);
    imgNothing.visible = offered.length === 0;
    boxBag.visible = true;
  }

  private closeChoice(): void {
    this.view.boxBag.visible = false;
  }

  private showChoice(): void {
    const { view, choice } = this;
    const { labTip, boxRate, btnFruitCom, listBag } = view;
    for (const [index, slot] of this.slots.entries()) showInRing(slot, choice.runes[index]?.data);
    const { recipe } = choice;
    labTip.visible = !recipe;
    boxRate.visible = !!recipe;
    btnFruitCom.disabled = !recipe;
    view.imgItem.visible = !!recipe;
    listBag.refresh();
    if (!recipe) return;
    view.imgItem.dataSource = itemOf(Number(recipe.sucItems));
    view.labSucRate.text = `成功率: ${recipe.rate / 100}%`;
    showPrice(Price.coinIn(recipe.cost), view.labFruitCost, view.imgCoin);
  }

  private get slots(): Picture[] {
    return numbered(this.view, 'imgItem');
  }

  // ---- forging ----

  private reqForge(): void {
    const { reqLev, sucItems } = this.choice.recipe!;
    if (MyLogicData.getLevel() < reqLev) {
      SendMsgTools.message(`玩家${reqLev}级可合成${itemOf(Number(sucItems)).baseInfo?.name}`);
      return;
    }
    const amulets = this.choice.runes.map(({ onlyid }) => onlyid);
    // Without an answer the chosen runes may be gone.
    this.sendRpcNotice(RuneCmd.REQ_FORGE_RUNE, { amulets }, () => this.clear());
  }

  /** What went into the fire flies together; the new rune is shown like everything that is got. */
  private forged(result: number): void {
    if (!this.isOpen) return;
    if (result === success) {
      ItemIcons.flyIconFromApes2Ape(this.slots, this.view.boxFire);
      ResGetTools.playSkEffect(this.view.boxFire, forgeEffect);
    }
    this.clear();
  }
}
