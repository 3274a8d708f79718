import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { AttrEntry } from '#src/game/resource/pattern/resource/templates/attrStrings';
import { ItemCus } from '#src/gamePlay/proxys/logicImpl/itemNotice/ItemCus';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { dropFromBag } from '../../item/dropFromBag';
import { ManagerBase } from '../../ManagerBase';
import type { DisplayRecord } from '../cardBase/CardRecord';
import { CardTool } from '../cardBase/CardTool';
import { CardCmd } from '../cmd/CardCmd';
import { equipBonus } from './equipBonus';

/** A worn piece: the server's record, and what the client makes of every item. */
export type WornItem = netData.stItem & ItemRecord;

/** Knows what the player's heroes wear. */
export class CardEquipManager extends ManagerBase {
  /** All worn pieces by their ids. */
  private _equipBag = new Map<netData.Id, WornItem>();

  /** By heroes the pieces in their slots. */
  private readonly _equipInfo = new Map<number, Map<number, netData.Id>>();

  /** Who wears a piece. */
  private readonly _equipDic = new Map<netData.Id, number>();

  /** Who wears the pieces that have been told before their records. */
  private readonly awaited = new Map<netData.Id, number>();

  override initManager(): void {
    this.hear(CardCmd.MSG_EQUIP_BAG, this.updateBag);
    this.hear(CardCmd.MSG_EQUIP_CARD, this.updateInfo);
    this.hear(CardCmd.RET_TAKE_ON, this.handleTakeOn);
    this.hear(CardCmd.RET_TAKE_OFF, this.handleTakeOff);
    this.hear(CardCmd.RET_TAKE_ALL, ({ nErrorCode }) =>
      SendMsgTools.msgByOper(CardCmd.RET_TAKE_ALL, nErrorCode),
    );
    CardTool.bindBounsAttrByID(this.getAttrsByID, this);
    CardTool.bindBounsAttr(attrsOf);
  }

  /** What a hero wears in a slot. */
  getEquip(onlyid: number, slot: number): WornItem | null {
    const id = this._equipInfo.get(onlyid)?.get(slot);
    // The piece may have gone to another hero since.
    if (id === undefined || this._equipDic.get(id) !== onlyid) return null;
    return this._equipBag.get(id) ?? null;
  }

  /**
   * Whether the server has told one half of a change: a piece of which nobody knows who wears it, or
   * somebody who wears a piece that is not known yet.
   */
  get changing(): boolean {
    const known = this._equipBag;
    return (
      known.size !== this._equipDic.size || [...known.keys()].some((id) => !this._equipDic.has(id))
    );
  }

  /** Who wears the piece, -1 for nobody. */
  getOnlyidByEquipId(id: netData.Id): number {
    return this._equipDic.get(id) ?? -1;
  }

  /** Changes a field of a worn piece, such as the level of a jewel in `param1`. */
  updateSingleInfo<K extends keyof WornItem>(id: netData.Id, field: K, value: WornItem[K]): void {
    const item = this._equipBag.get(id);
    if (item) item[field] = value;
    this.changed(this._equipDic.get(id));
  }

  /** What the hero gains by all that it wears and that is not expired. */
  getAttrsByID(onlyid: number): AttrEntry[] {
    const slots = [...(this._equipInfo.get(onlyid)?.keys() ?? [])].sort();
    if (slots.length === 0) return [];
    const worn = slots.map((slot) => this.getEquip(onlyid, slot)).filter((item) => item !== null);
    const now = MyLogicData.data.serverNow;
    const useful = worn.filter(({ endtime }) => endtime === 0 || endtime > now);
    for (const { endtime } of useful) if (endtime) CardTool.attrsEndAt(endtime);
    return equipBonus(useful, CardTool.getCard(onlyid)?.Camp ?? -1);
  }

  private updateBag({ cardequips }: netData.pbEquipBagSaveDB): void {
    const worn = cardequips.map(complete).filter(QueryTools.tryItemTemplate);
    this._equipBag = new Map(worn.map((item) => [item.i64ItemID, item]));
    this.forgetWearers((id) => !this._equipBag.has(id));
    for (const [id, hero] of [...this.awaited]) this.assign(hero, id);
    this.changed();
  }

  /** Heroes that the list does not name keep what they wear. */
  private updateInfo({ theitems }: netData.stEquipItems): void {
    const named = new Set(theitems.map(({ cardonlyid }) => cardonlyid));
    this.forgetWearers((_id, hero) => named.has(hero));
    for (const [id, hero] of [...this.awaited]) if (named.has(hero)) this.awaited.delete(id);
    for (const { cardonlyid, itemonlyids } of theitems) {
      this._equipInfo.delete(cardonlyid);
      for (const id of itemonlyids) this.assign(cardonlyid, id);
    }
    this.changed();
    // A list that is open has the strongest first.
    SysRef.cardBagManager?.renderSoon();
  }

  private handleTakeOn(result: netData.stCretWearItemRet): void {
    const { nErrorCode, i64WearId, roleIndex, btPos } = result;
    SendMsgTools.msgByOper(CardCmd.RET_TAKE_ON, nErrorCode);
    if (nErrorCode !== 0) return;
    dropFromBag(i64WearId);
    this.put(roleIndex, btPos, i64WearId);
    this.changed(roleIndex);
  }

  private handleTakeOff({ thecode, itemid, cardonlyid }: netData.stTakeOffItemRet): void {
    SendMsgTools.msgByOper(CardCmd.RET_TAKE_OFF, thecode);
    if (thecode !== 0) return;
    this._equipBag.delete(itemid);
    this._equipDic.delete(itemid);
    this.changed(cardonlyid);
  }

  private forgetWearers(isOver: (id: netData.Id, hero: number) => boolean): void {
    for (const [id, hero] of this._equipDic) if (isOver(id, hero)) this._equipDic.delete(id);
  }

  /** Puts a piece into its slot, as soon as its record tells which that is. */
  private assign(onlyid: number, id: netData.Id): void {
    const slot = this._equipBag.get(id)?.equipInfo?.index;
    if (slot === undefined) this.awaited.set(id, onlyid);
    else this.put(onlyid, slot, id);
  }

  private put(onlyid: number, slot: number, id: netData.Id): void {
    this.awaited.delete(id);
    const slots = this._equipInfo.get(onlyid) ?? new Map<number, netData.Id>();
    this._equipInfo.set(onlyid, slots.set(slot, id));
    this._equipDic.set(id, onlyid);
  }

  private changed(onlyid?: number): void {
    CardTool.attrsChanged(onlyid);
    doors.refreshHero?.();
  }
}

function complete(item: netData.stItem): WornItem {
  return { ...item, ...new ItemCus().customizeBody(item) };
}

/** What somebody else's hero gains; its pieces get their rows, for the screens that show them. */
function attrsOf({ cardid, equips = [] }: DisplayRecord): AttrEntry[] {
  for (const item of equips) {
    Object.assign(item, complete(item));
    QueryTools.tryItemTemplate(item as WornItem);
  }
  return equipBonus(equips as WornItem[], QueryTools.getCretTpl(cardid)?.camp ?? -1);
}
