import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { readInt } from '#src/game/resource/pattern/resource/templates/cells';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import * as itemState from '#src/gamePlay/proxys/logicImpl/materias/itemState';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import type { Role } from '#src/gamePlay/proxys/logicImpl/materias/Role';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { ClassType } from '#src/gamePlay/proxys/logicImpl/types/ClassType';
import { AttrType } from '../attr/AttrType';
import { ItemType } from './ItemType';

/** Makes a record of a caller's own kind, in the place of an `ItemRecord`. */
type RecordMaker<T> = (id: number, count: number) => T;

/** Attributes by their types. */
type Values = { [type: string]: number };

const noItems = ['', '0', '0_0'];

/** Makes item records and tells about them. */
export class ItemTool {
  /** A second of the server clock that stands for never. */
  static readonly NON_EXPIRE_TIME = 2_000_000_000;

  /**
   * The items of a text such as "2001_5|2002_1". Without a number separator the pieces are ids. An
   * item that the tables do not know yet has no rows.
   */
  static splitAsItems(
    str: string,
    idDeli?: string,
    numDeli?: string,
    genGridFun?: null,
    insertArgs?: object | null,
  ): ItemRecord[];
  static splitAsItems<T>(
    str: string,
    idDeli: string | undefined,
    numDeli: string | undefined,
    genGridFun: RecordMaker<T>,
  ): T[];
  static splitAsItems<T>(
    str: string,
    idDeli = '|',
    numDeli = '_',
    genGridFun: RecordMaker<T> | null = null,
    insertArgs: object | null = null,
  ): (ItemRecord | T)[] {
    if (noItems.includes(str)) return [];
    return str.split(idDeli).map((piece) => {
      const item = parse(piece, numDeli);
      if (genGridFun) return genGridFun(item.dwBaseId, item.dwCount!);
      Object.assign(item, insertArgs);
      QueryTools.tryItemTemplate(item);
      return item;
    });
  }

  /** The item of a text such as "2001_5". */
  static splitAsItem(str: string, numDeli?: string, genGridFun?: null): ItemRecord;
  static splitAsItem<T>(str: string, numDeli: string | undefined, genGridFun: RecordMaker<T>): T;
  static splitAsItem<T>(
    str: string,
    numDeli = '_',
    genGridFun: RecordMaker<T> | null = null,
  ): ItemRecord | T {
    const item = parse(str, numDeli);
    if (genGridFun) return genGridFun(item.dwBaseId, item.dwCount!);
    QueryTools.tryItemTemplate(item);
    return item;
  }

  /** Turns the server's ids and counts into records, in the list itself or in a new one. */
  static srv2Client(list: object[], newArr = false): ItemRecord[] {
    const records = (list as netData.stBaseItemInfo[]).map(
      ({ itemid, itemcount = 1 }): ItemRecord => ({ dwBaseId: itemid, dwCount: itemcount }),
    );
    const items = records.filter(QueryTools.tryItemTemplate);
    if (newArr) return items;
    list.splice(0, list.length, ...items);
    return list as ItemRecord[];
  }

  /** Whether the player may use the item now. */
  static available(item: ItemRecord): boolean {
    return itemState.available(item);
  }

  static canEquipByRole(item: ItemRecord, role: Role): boolean {
    if (!ItemType.isEquip(item) || !ItemTool.available(item)) return false;
    const { reqClass } = item.equipInfo!;
    return reqClass === ClassType.ALL || reqClass === role.roleClass;
  }

  static getLevStr(item: ItemRecord, _preStr?: string): string {
    const reborn = ItemType.isEquip(item) && item.equipInfo!.reqParagLev;
    return reborn ? `${reborn}转` : `${item.baseInfo!.reqLev}级`;
  }

  static canExpire(item: ItemRecord): boolean {
    return itemState.canExpire(item);
  }

  static expired(item: ItemRecord): boolean {
    return itemState.expired(item);
  }

  /** Milliseconds until the item expires; below 0 afterwards. */
  static getRestExpireT(item: ItemRecord): number {
    return (item.endtime! - ModelRoot.data.serverNow) * 1000;
  }

  static bound(item: ItemRecord): boolean {
    return !!item.btBinding;
  }

  static cloneItem(
    item: ItemRecord | null | undefined,
    changeAttrs: Partial<ItemRecord> | null = null,
  ): ItemRecord | null {
    if (!item) return null;
    const { arAffix, arAffixAttr, Location } = item;
    const copy: ItemRecord = { dwBaseId: item.dwBaseId, arAffix, arAffixAttr, Location };
    QueryTools.readItemTemplate(copy);
    return Object.assign(copy, changeAttrs);
  }

  /** The further attributes of a piece of equipment, summed up. */
  static getAffixAttrD({ arAffix = [], arAffixAttr = [] }: ItemRecord): Values {
    const values: Values = {};
    arAffix.forEach((type, index) => {
      const value = arAffixAttr[index];
      if (value) values[type] = (values[type] ?? 0) + value;
    });
    return values;
  }

  /** Attack, defence and hit points that the piece gives by itself. */
  static getBaseAttrD(equip: ItemRecord): Values {
    const values: Values = {};
    for (const type of [AttrType.ATK, AttrType.DEF, AttrType.MAX_HP]) {
      const value = baseValue(equip, type);
      if (value) values[type] = value;
    }
    return values;
  }

  static getAttr(equip: ItemRecord, type: number): number {
    if (!ItemType.isEquip(equip)) return 0;
    const further = ItemTool.getAffixAttrD(equip)[type] ?? 0;
    switch (type) {
      case AttrType.DEF:
        return baseValue(equip, type);
      case AttrType.ATK:
      case AttrType.MAX_HP:
      case AttrType.ACCURATE:
      case AttrType.EVASION:
        return baseValue(equip, type) + further;
      default:
        return further;
    }
  }

  /** The rows of the ways to get the item. */
  static getAccessList(item: ItemRecord) {
    const { getWay } = item.baseInfo!;
    const table = TplTable.getTbl(TplType.GET_ITEM_WAY);
    const ids = getWay === '0' ? [] : getWay.split('_');
    return ids.map((id) => table.getTplInfo(id)).filter((row) => row !== null);
  }
}

function parse(piece: string, numDeli: string): ItemRecord {
  if (numDeli === '') return { dwBaseId: readInt(piece), dwCount: 1 };
  const tplArgs = StrTools.splitAsInt(piece, numDeli);
  const [dwBaseId = Number.NaN, dwCount = Number.NaN] = tplArgs;
  return { dwBaseId, dwCount, tplArgs };
}

function baseValue(equip: ItemRecord, type: number): number {
  return equip.equipInfo!.attrDic[type] ?? 0;
}
