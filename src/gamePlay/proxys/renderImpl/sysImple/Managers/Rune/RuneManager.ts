import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { UINotice } from '#src/game/bry/render/UINotice';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import type { DisplayRecord } from '../card/cardBase/CardRecord';
import { CardTool } from '../card/cardBase/CardTool';
import { HitRwdType } from '../hitrwd/HitRwdType';
import { ManagerBase } from '../ManagerBase';
import { RuneBagPanel } from './RuneBagPanel';
import { RuneCmd } from './RuneCmd';
import { RuneTips } from './RuneTips';
import { openRuneDoors } from './runeDoors';
import { complete, isComplete, linesOf, type Rune, randomData, sumOf } from './shared/Rune';

/** Keeps the runes that no hero wears. */
export class RuneManager extends ManagerBase {
  /** By their unique ids. */
  private readonly bag = new Map<number, Rune>();

  /** The same, the strongest first. */
  private sorted: Rune[] = [];

  /** Re-rolls by their type. */
  private readonly counters = new Map<number, number>();

  private _score = 0;

  override initManager(): void {
    openRuneDoors();
    this.hear(RuneCmd.MSG_RUNE_BAG, this.refreshRuneBag);
    this.hear(RuneCmd.CHANGE_RUNE_BAG, this.changeRune);
    this.hear(RuneCmd.RET_WEAR_RUNE, this.wearResult);
    this.hear(RuneCmd.RET_DROP_RUNE, this.dropResult);
    this.hear(RuneCmd.RET_CHANGE, this.rollResult);
    this.onCall(UINotice.MASTER_RUNE_CHANGE, ({ finalValue }) => {
      this._score = finalValue;
    });
    CardTool.bindBounsAttrByID(this.getAttrs, this);
    CardTool.bindBounsAttr(this.getBounsAttr);
  }

  /** Rune points that are exchanged for a rune. */
  get wishPrice(): number {
    return constantOf(147);
  }

  /** The strongest first. */
  get runeBag(): Rune[] {
    return this.sorted;
  }

  /** The rune points. */
  get score(): number {
    return this._score;
  }

  exitBag(onlyid: number): boolean {
    return this.bag.has(onlyid);
  }

  getValByQua(type: number): number {
    return this.counters.get(type) ?? 0;
  }

  setValByQua(type: number, count: number): void {
    this.counters.set(type, count);
  }

  // ---- messages ----

  refreshRuneBag(body: netData.pbAmuletBag): void {
    this.bag.clear();
    this.counters.clear();
    this.refreshRune(body, null);
    this._score = body.amuletpoint;
    for (const { itemid, itemcount } of body.refreshtimes) {
      if (!this.counters.has(itemid)) this.counters.set(itemid, itemcount);
    }
    this.listAnew();
  }

  changeRune({ changed, isadd }: netData.pbAmuletChanged): void {
    if (isadd) this.refreshRune({ amulets: changed }, null);
    else this.drop(changed.map(({ onlyid }) => onlyid));
    this.listAnew();
    SysRef.hitRwdManager?.checkHitRwd(HitRwdType.RUNE);
  }

  /** What takes the place of the rune in the bag comes by itself. */
  wearResult({ thecode, amuletonlyid }: netData.pbWearAmuletRet): void {
    SendMsgTools.msgByOper(RuneCmd.RET_WEAR_RUNE, thecode);
    if (thecode !== 0) return;
    this.closeChoice();
    this.drop([amuletonlyid]);
  }

  private dropResult({ thecode }: netData.pbTakeoffAmuletRet): void {
    SendMsgTools.msgByOper(RuneCmd.RET_DROP_RUNE, thecode);
    if (thecode === 0) this.closeChoice();
  }

  private rollResult(result: netData.pbQueryReburnAmuletRet): void {
    const { thecode, optype, target, refreshtype, refreshtime } = result;
    SendMsgTools.msgByOper(RuneCmd.RET_CHANGE, thecode);
    if (thecode !== 0 || !target) return;
    this.refreshRune(null, [target], false, true);
    if (optype === RuneCmd.OPER_ROLL) this.setValByQua(refreshtype, refreshtime);
  }

  private closeChoice(): void {
    RuneTips.getMe().closeMe();
    RuneBagPanel.getMe().closeMe();
  }

  // ---- records ----

  /**
   * Completes runes: those of a record, or those given. They join the bag unless a hero wears them
   * (`worn`), they are held elsewhere (`keepOut`), or they belong to somebody else (`other`). The
   * last two together are runes of nobody, which get lines and skills by chance.
   */
  refreshRune(
    record: { amulets?: netData.pbAmulet[] } | null,
    runes: netData.pbAmulet[] | null,
    worn = false,
    keepOut = false,
    other = false,
  ): void {
    for (const amulet of record?.amulets ?? runes ?? []) {
      const rune = complete(amulet, worn);
      if (!rune) continue;
      if (other && keepOut) randomData(rune);
      if (other) continue;
      if (!record) this.refreshBagRune(rune);
      if (!worn && !keepOut) this.bag.set(rune.onlyid, rune);
    }
    if (!worn && !other) this.sort();
  }

  /** Hands on what has become of a rune to those who hold an older record of it. */
  refreshBagRune(rune: Rune): void {
    const inBag = this.bag.get(rune.onlyid);
    if (inBag) update(inBag, rune);
    for (const card of SysRef.cardBagManager.Cards) {
      const worn = card.rune.filter(isComplete).find(({ onlyid }) => onlyid === rune.onlyid);
      if (!worn) continue;
      update(worn, rune);
      card.attrsChanged();
      doors.refreshHero?.(card.OnlyID);
    }
    RuneTips.getMe().refresh();
  }

  /** What a hero of the player gains by its runes. */
  getAttrs(onlyid: number): AttrEntry[] {
    const runes = CardTool.getCard(onlyid)?.rune.filter(isComplete) ?? [];
    return sumOf(runes.flatMap(({ data }) => data.attrs));
  }

  /** The same for a hero of somebody else. */
  getBounsAttr({ amulets = [] }: DisplayRecord): AttrEntry[] {
    return sumOf(amulets.flatMap(({ dattrs: [current] }) => (current ? linesOf(current) : [])));
  }

  /** The bag window lists runes too. */
  private listAnew(): void {
    if (SysRef.bagManager.isOpen) SysRef.bagManager.refreshItems();
  }

  private drop(ids: readonly number[]): void {
    for (const id of ids) this.bag.delete(id);
    this.sort();
  }

  private sort(): void {
    this.sorted = [...this.bag.values()].sort((a, b) => b.data.cp - a.data.cp);
  }
}

function update(held: Rune, { dattrs, data }: Rune): void {
  const { cp, attrs, skills, tmpattrs, tmpskills } = data;
  held.dattrs = dattrs;
  Object.assign(held.data, { cp, attrs, skills, tmpattrs, tmpskills });
}
