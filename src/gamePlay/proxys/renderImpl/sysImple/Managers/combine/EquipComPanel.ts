/*
 * Shows the chain of combining steps for the place chosen in the tabs, and asks the server to
 * carry out one step or the whole chain. A tab fills the list, and a step in the list sets `most`
 * from the pieces at hand and `count` within it. News of the bag or of wealth marks the steps
 * again, and the same test, `canCombine`, over all chains feeds the dots. The chains are read when
 * the base loading is done; until then they are empty and the page has no steps.
 */
import { numbered, timer } from '#engine';
import { LoginNotice } from '#src/game/bry/login/notice/LoginNotice';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { LogicCmd } from '#src/gamePlay/proxys/logicImpl/logicNotice/LogicCmd';
import { combine1UI } from '#src/gamePlay/ui/combine/combine1UI';
import { SysRef } from '../../SysRef';
import { HitRwdType } from '../hitrwd/HitRwdType';
import { EquipType } from '../item/EquipType';
import { ItemCmd } from '../item/ItemCmd';
import { itemOf } from '../item/itemOf';
import { ManagerBase } from '../ManagerBase';
import { RDBinder } from '../Others/RDBinder';
import { RDType } from '../Others/RDType';
import { AllComPanel } from './AllComPanel';
import { CombineCmd } from './CombineCmd';
import { CombineTpl } from './CombineTpl';
import {
  type Chains,
  type CombineStep,
  canCombine,
  combineAll,
  readChains,
  usablePieces,
} from './equipSteps';

const tab = 0;
const success = 0;

/** Frames after the login until the dots are counted. */
const settling = 50;

/** The page of the workshop that makes better equipment out of several pieces. */
export class EquipComPanel extends ManagerBase<combine1UI> {
  /**
   * Keyed by the place numbers that `EquipType.equipEnum` holds, not by the index of a tab.
   */
  private chains: Chains = {};

  /** How many are to be made, and how many can be. */
  private count = 0;
  /**
   * Both are 0 while the pieces do not suffice for a single one.
   */
  private most = 0;

  constructor() {
    super(combine1UI, 'combine.json');
  }

  override initManager(): void {
    this.registerTplParser(TplType.COMBINE, CombineTpl);
    this.hear(CombineCmd.RET_EQUIP_COM, this.showResult);
    this.onNotice(LoginNotice.BASE_LOADING_OK, () => {
      this.chains = readChains();
    });
    this.hear(LogicCmd.INFO_GAME_SERVER_ENTERED, () =>
      timer.frameOnce(settling, this, this.checkTip),
    );
    this.onCall(ItemCmd.UPDATE_BAG_ITEM, this.refresh);
    // The chosen count stays.
    this.onCall(UINotice.UPDATE_WEALTH, this.markSteps);
    this.bePageOf(SysRef.combineManager, 'tabOper', tab, 'boxStage');
  }

  // ---- the page ----

  override initPanel(): void {
    const { view } = this;
    const { tabType, listEquip } = view;
    this.onClick({
      btnAdd: () => this.setCount(this.count + 1),
      btnDecrease: () => this.setCount(this.count - 1),
      btnCom: this.combine,
      btnAll: this.autoComAll,
    });
    for (const [index, dot] of numbered(view, 'imgTip').entries()) {
      // The position of a dot picks its place through `equipEnum`, as the index of a tab does, so
      // dots and tabs must keep the same order.
      RDBinder.bindRD(dot, RDType.EQUIP_COM_0 + EquipType.equipEnum[index]!);
    }
    tabType.on('change', this, this.showChain);
    listEquip.selectEnable = true;
    listEquip.on('change', this, this.showStep);
  }

  override afterOpen(): void {
    const { tabType, listEquip } = this.view;
    // With the first tab chosen already there is no change to bring `showChain` about, so it is
    // called directly.
    if (tabType.selectedIndex !== 0) tabType.selectedIndex = 0;
    else this.showChain();
    listEquip.scrollTo(0);
    RDBinder.sendTip(this, RDType.COMBINE, false);
  }

  /** A count that the player has lowered stays. */
  refresh(): void {
    if (!this.isOpen) return;
    // Has to be taken before `showStep`, which sets the count back to the most. With 2 chosen of
    // 5, the 2 stays if 6 become possible; with 5 of 5, the wish is unlimited and the count
    // becomes 6.
    const wish = this.count < this.most ? this.count : Number.POSITIVE_INFINITY;
    this.markSteps();
    this.showStep();
    this.setCount(wish);
  }

  /** The steps of the tab's place, the first one chosen. */
  private showChain(): void {
    const { listEquip } = this.view;
    listEquip.array = this.chain;
    // If the first step was chosen already, its details are drawn by hand, or those of the former
    // chain would stay.
    if (listEquip.selectedIndex === 0) this.showStep();
    else listEquip.selectedIndex = 0;
    listEquip.scrollTo(0);
    this.markSteps();
  }

  /** Dots tell what the player has enough for. */
  private markSteps(): void {
    if (!this.isOpen) return;
    for (const step of this.chain) step.tip = canCombine(step);
    // The tips are written into the records that the list already holds, so it has to be told to
    // draw them again.
    this.view.listEquip.refresh();
    this.checkTip(true);
  }

  private get chain(): CombineStep[] {
    const position = EquipType.equipEnum[this.view.tabType.selectedIndex];
    // No tab, or one without a place, looks up -1 and ends in an empty chain.
    return this.chains[position ?? -1] ?? [];
  }

  private get step(): CombineStep | undefined {
    return this.chain[this.view.listEquip.selectedIndex];
  }

  private showStep(): void {
    const { step, view } = this;
    if (!step) return;
    const { reqId, reqCnt, dwBaseId } = step;
    const pieces = usablePieces(reqId);
    view.imgItem.dataSource = itemOf(reqId);
    view.imgItem1.dataSource = itemOf(dwBaseId);
    // The bar stops at full while the text goes on: 7 pieces at 3 each show "7/3", a full bar, and
    // 2 as the most.
    view.proCnt.value = Math.min(1, pieces / reqCnt);
    view.labPro.text = `${pieces}/${reqCnt}`;
    this.most = Math.floor(pieces / reqCnt);
    this.count = this.most;
    this.showCount();
  }

  private setCount(count: number): void {
    // With nothing to make, the count stays 0. Otherwise it is held between 1 and `most`: of 4, a
    // wish of 0 gives 1 and an unlimited one gives 4.
    if (this.most === 0) return;
    this.count = Math.min(this.most, Math.max(1, count));
    this.showCount();
  }

  private showCount(): void {
    const { btnAdd, btnDecrease, labCnt, sliderCnt, labSrc } = this.view;
    const { count, most } = this;
    btnAdd.disabled = count === most;
    btnDecrease.disabled = count <= 1;
    labCnt.text = count;
    sliderCnt.value = count;
    labSrc.text = StrTools.getCostStr(count * (this.step?.reqGold ?? 0));
  }

  // ---- combining ----

  private combine(): void {
    const { step, count } = this;
    if (!step || count === 0) {
      SendMsgTools.message('合成所需材料不足');
      return;
    }
    this.sendRpcNotice(CombineCmd.REQ_EQUIP_COM, {
      isbatch: false,
      srcequipid: step.reqId,
      targetnum: count,
      equippos: step.equipInfo!.index,
    });
  }

  /** Tells what would come out of everything, and asks. */
  autoComAll(): void {
    const { items, gold } = combineAll(this.chain);
    // Gold is compared first, so the list of items is looked at only when the gold suffices for
    // all of it.
    if (MyLogicData.MyGold < gold) SendMsgTools.message('金币不足');
    else if (items.length === 0) SendMsgTools.message('当前没有可合成的装备');
    else AllComPanel.getMe().showPanel(items, this.step!.equipInfo!.index, gold);
  }

  private showResult({ thecode }: netData.pbMerageEquipRet): void {
    SendMsgTools.msgByOper(CombineCmd.RET_EQUIP_COM, thecode);
    // The page itself is not drawn again here; new counts come through `refresh` when the bag
    // changes.
    if (thecode === success) SysRef.hitRwdManager?.checkHitRwd(HitRwdType.EQUIP_COM);
  }

  // ---- dots ----

  /** The page's own dots change only while it is open, that of the building only at a login. */
  override checkTip(open = false): void {
    const places = Object.keys(this.chains).map(Number);
    const ready = places.filter((place) => this.chains[place]!.some(canCombine));
    RDBinder.sendTip(this, RDType.COMBINE_TAB0, ready.length > 0);
    if (!open) {
      // Here the dot is only lit, never put out; `afterOpen` does that.
      if (ready.length > 0) RDBinder.sendTip(this, RDType.COMBINE, true);
      return;
    }
    // Places that are not ready are told as well, or their old dots would stay lit.
    for (const place of places) {
      RDBinder.sendTip(this, RDType.EQUIP_COM_0 + place, ready.includes(place));
    }
  }
}
