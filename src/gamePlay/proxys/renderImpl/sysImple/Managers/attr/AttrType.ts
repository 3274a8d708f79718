import { ResLoader } from '#src/game/resource/loader/ResLoader';
import {
  type AttrEntry,
  readAttrList,
  readAttrMap,
} from '#src/game/resource/pattern/resource/templates/attrStrings';
import { readInt } from '#src/game/resource/pattern/resource/templates/cells';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ModelRoot } from '#src/gamePlay/proxys/logicImpl/materias/ModelRoot';
import type { Role } from '#src/gamePlay/proxys/logicImpl/materias/Role';
import { attrKinds } from './attrKinds';

/** Values by attribute id. */
export type AttrMap = { [id: string]: number };

type Ability = ArrayLike<number> | AttrMap | null;

/** Fields that are copied onto every entry; `fmtIndex` also marks the entries' types. */
type InsertArgs = { fmtIndex?: number; [field: string]: unknown };

const unknownName = '未知属性类型';

/** A formatted type is this, a hundred times the formation index and the id. */
const formatted = 1000;

/** The ids of attributes, and the arithmetic on lists and texts of them. */
export class AttrType {
  static readonly MAX_HP = 1;
  static readonly ATK = 2;
  static readonly DEF = 3;
  static readonly ATK_P = 4;
  static readonly DEF_P = 5;
  static readonly HP_P = 6;
  static readonly SPD_P = 7;
  static readonly SPEED = 8;
  static readonly CTL_DEF = 9;
  static readonly ACCURATE = 10;
  static readonly EVASION = 11;
  static readonly BHIT = 12;
  static readonly BHIT_DEF = 13;
  static readonly BHIT_UP = 14;
  static readonly BHIT_DOWN = 15;
  static readonly HEAL_BHIT = 16;
  static readonly HEAL_UP = 17;
  static readonly HEALED_DOWN = 18;
  static readonly PSC_DAM_UP = 19;
  static readonly MAG_DAM_UP = 20;
  static readonly PSC_DAM_DOWN = 21;
  static readonly MAG_DAM_DOWN = 22;
  static readonly DAM_UP = 23;
  static readonly DAM_DOWN = 24;
  static readonly PIERCE = 25;
  static readonly PIERCE_DEF = 26;
  static readonly BLOCK = 27;
  static readonly BLOCK_INTERFERENCE = 28;
  static readonly BLOCK_REDUCE = 29;
  static readonly HOLY_DAM = 30;
  static readonly HOLY_DAM_DEF = 31;
  static readonly PVP_DAM_UP = 32;
  static readonly PVP_DAM_DOWN = 33;
  static readonly PVE_DAM_UP = 34;
  static readonly PVE_DAM_DOWN = 35;
  static readonly WARRIOR_DAM_UP = 36;
  static readonly MAGE_DAM_UP = 37;
  static readonly TANK_DAM_UP = 38;
  static readonly SUP_DAM_UP = 39;
  static readonly CTL = 40;

  /** One past the last id. */
  static readonly MAX_TYPE = 41;
  static readonly AC_MR = 2003;

  static readonly BASE_ATTRS = [AttrType.MAX_HP, AttrType.ATK, AttrType.DEF, AttrType.SPEED];

  /** What the hero attribute panel always shows. */
  static readonly ATTR_SHOW = [
    AttrType.MAX_HP,
    AttrType.ATK,
    AttrType.DEF,
    AttrType.SPEED,
    AttrType.CTL_DEF,
    AttrType.ACCURATE,
    AttrType.EVASION,
    AttrType.BHIT,
    AttrType.BHIT_DEF,
    AttrType.BHIT_DOWN,
    AttrType.HEAL_UP,
    AttrType.DAM_UP,
    AttrType.DAM_DOWN,
    AttrType.PIERCE,
    AttrType.PIERCE_DEF,
    AttrType.BLOCK,
    AttrType.PVP_DAM_UP,
    AttrType.PVP_DAM_DOWN,
    AttrType.CTL,
  ];

  /** Pairs of a least and a greatest value, one after the other. There are none yet. */
  private static readonly ranges: readonly number[] = [];

  private static readonly percentTypes = [
    AttrType.HP_P,
    AttrType.ATK_P,
    AttrType.DEF_P,
    AttrType.SPD_P,
  ];
  private static readonly defaultRank = [
    AttrType.EVASION,
    AttrType.ACCURATE,
    AttrType.MAX_HP,
    AttrType.DEF,
    AttrType.ATK,
  ];

  /** Names for columns stretch two characters to the width of four. */
  static toName(type: number, layout = true): string {
    const name = attrKinds[AttrType.toOrigType(type)]?.name ?? unknownName;
    return layout && name.length === 2 ? `${name[0]}    ${name[1]}` : name;
  }

  static toStr(type: number, value: number): string {
    const isPercent = attrKinds[AttrType.toOrigType(type)]?.percent;
    return isPercent ? `${(value / 100).toFixed(2)}%` : String(Math.round(value));
  }

  static toDesc(type: number, value: number, midStr: string): string {
    return AttrType.plainName(type) + midStr + AttrType.plainValue(type, value);
  }

  static toDescR(type: number, value: number, headStr: string): string {
    return headStr + AttrType.plainValue(type, value) + AttrType.plainName(type);
  }

  static getSimbolRes(type: number): string {
    return ResLoader.getFullResUrl('icon', `img_attr${type}.png`);
  }

  static getSimbolRes2(type: number): string {
    return ResLoader.getFullResUrl('icon', `imgw_attr${type}.png`);
  }

  static isMMType(type: number): boolean {
    return AttrType.ranges.includes(type);
  }

  static isMinType(type: number): boolean {
    return AttrType.ranges.indexOf(type) % 2 === 0;
  }

  static isMaxType(type: number): boolean {
    return AttrType.ranges.indexOf(type) % 2 === 1;
  }

  /** The place of the pair that holds the type, -1 for none. */
  static getMMKey(type: number): number {
    const place = AttrType.ranges.indexOf(type);
    return AttrType.isMaxType(type) ? place - 1 : place;
  }

  static toFmtType(type: number, fmtIndex: number): number {
    return formatted + fmtIndex * 100 + type;
  }

  static toOrigType(fmtType: number): number {
    return fmtType % 100;
  }

  static getFmtIndex(fmtType: number): number {
    return fmtType >= formatted ? Math.floor((fmtType - formatted) / 100) : -1;
  }

  /** The base of a percentage type, 0 for other types. */
  static percent2Base(percentType: number): number {
    return bases[percentType] ?? 0;
  }

  /** Combat power of one attribute of an owner with the given totals. */
  static toCP(type: number | string, value: number, ability?: Ability): number {
    const id = AttrType.toOrigType(readInt(String(type)));
    const base = AttrType.percent2Base(id);
    if (base === 0) return value * (attrKinds[id]?.weight ?? 0);
    const points = totalOf(ability, base) * (value / 10000);
    return (points / (1 + totalOf(ability, id) / 10000)) * attrKinds[base]!.weight;
  }

  static getCPByAttrs(
    attrs: readonly AttrEntry[],
    ability?: Ability,
    excludeAttrs: readonly number[] = [],
  ): number {
    const counted = attrs.filter(({ type }) => !excludeAttrs.includes(AttrType.toOrigType(type)));
    return Math.round(
      counted.reduce(
        (sum, one) => sum + AttrType.toCP(one.type, one.value, one.ability ?? ability),
        0,
      ),
    );
  }

  static getCPByAttrDic(
    attrDic: AttrMap,
    ability?: Ability,
    excludeAttrs: readonly number[] = [AttrType.DAM_UP, AttrType.DAM_DOWN],
  ): number {
    let sum = 0;
    for (const [type, value] of Object.entries(attrDic)) {
      const id = AttrType.toOrigType(Number(type));
      if (!excludeAttrs.includes(id)) sum += AttrType.toCP(type, value, ability);
    }
    return Math.floor(sum);
  }

  static getCPByAttrStr(
    attrStr: string,
    pairDeli: string,
    kvDeli: string,
    ability?: Ability,
    excludeAttrs?: readonly number[],
  ): number {
    const attrs = AttrType.splitAsPair(attrStr, pairDeli, kvDeli);
    return AttrType.getCPByAttrs(attrs, ability, excludeAttrs);
  }

  static getEquipCP(equip: ItemRecord): number {
    return Math.floor(equip.equipInfo!.cp);
  }

  static getEquipAttrDic(equip: ItemRecord): AttrMap {
    return equip.equipInfo!.attrDic;
  }

  static getEquipTplAttrs(equip: ItemRecord): AttrEntry[] {
    return equip.equipInfo!.attrArr;
  }

  static get2EquipIndex(curItem: ItemRecord): number {
    return curItem.equipInfo!.index;
  }

  /** Whether the item is stronger than what the role wears in its place. */
  static betterThanEquiped(item: ItemRecord, role?: Role | null): boolean {
    const worn = role?.equipment.indexItems[item.equipInfo!.index];
    return !worn || AttrType.getEquipCP(item) > AttrType.getEquipCP(worn);
  }

  static betterThanTroopsEquiped(item: ItemRecord): boolean {
    return AttrType.betterThanEquiped(item, ModelRoot.data.classes[item.equipInfo!.reqClass]);
  }

  /** The attributes of a text in its order. */
  static splitAsPair(
    str: string | null | undefined,
    pairDeli: string,
    TVDeli: string,
    sorted = false,
    insertArgs: InsertArgs | null = null,
    layout = false,
  ): AttrEntry[] {
    const attrs = readAttrList(str, pairDeli, TVDeli);
    for (const attr of attrs) {
      attr.layout = layout;
      if (insertArgs?.fmtIndex !== undefined) {
        attr.type = AttrType.toFmtType(attr.type, insertArgs.fmtIndex);
      }
      Object.assign(attr, insertArgs);
    }
    return sorted ? AttrType.sortAttrsByRank(attrs) : attrs;
  }

  /** The attributes of a text summed up by id; `convert` reads the value first. */
  static splitAsObj(
    attrStr: string | null | undefined,
    arrDeli: string,
    pairDeli: string,
    convert = false,
  ): AttrMap {
    return readAttrMap(attrStr, arrDeli, pairDeli, convert);
  }

  /** The attributes of a text summed up and ordered by type. */
  static splitAsArr(
    attrStr: string | null | undefined,
    arrDeli = '|',
    pairDeli = '_',
  ): AttrEntry[] {
    const merged: { [type: string]: AttrEntry } = {};
    for (const attr of AttrType.splitAsPair(attrStr, arrDeli, pairDeli)) {
      const known = merged[attr.type];
      if (known) known.value += attr.value;
      else merged[attr.type] = attr;
    }
    return Object.values(merged);
  }

  static splitAsFixPairs(
    str: string | null | undefined,
    pairDeli: string,
    kvDeli: string,
    fixTypes: readonly number[],
  ): AttrEntry[] {
    const values = AttrType.splitAsObj(str, pairDeli, kvDeli);
    return fixTypes.map((type) => ({ type, value: values[type] ?? 0 }));
  }

  /** Adds the attributes of a text to a list. */
  static accumAttrs(
    curAttrs: AttrEntry[],
    newAttrStr: string | null | undefined,
    pairDeli: string,
    kvDeli: string,
    insertAttr: object | null = null,
  ): void {
    const added = AttrType.splitAsObj(newAttrStr, pairDeli, kvDeli);
    const known = new Set(curAttrs.map(({ type }) => String(type)));
    for (const attr of curAttrs) {
      const value = added[attr.type];
      if (value !== undefined) Object.assign(attr, insertAttr, { value: attr.value + value });
    }
    for (const [type, value] of Object.entries(added)) {
      if (!known.has(type)) curAttrs.push({ ...insertAttr, type: Number(type), value });
    }
  }

  /** Sets the values of the next level beside those of a list. */
  static makeUpgradeAttrArr(curArr: AttrEntry[], nextDic: AttrMap): void {
    const known = new Set(curArr.map(({ type }) => String(type)));
    for (const attr of curArr) {
      if (nextDic[attr.type] !== undefined) attr.nextValue = nextDic[attr.type];
    }
    for (const [type, nextValue] of Object.entries(nextDic)) {
      if (!known.has(type)) curArr.push({ type: Number(type), value: 0, nextValue });
    }
  }

  /** Adds a list into another; what the first lacks is appended. */
  static addAttrs(src: AttrEntry[], add: readonly AttrEntry[]): void {
    const known = new Map(src.map((attr) => [attr.type, attr]));
    for (const { type, value } of add) {
      const attr = known.get(type);
      if (attr) attr.value += value;
      else src.push({ type, value });
    }
  }

  /** What is left of the first list; types whose values are equal are dropped. */
  static subAttr(a1: readonly AttrEntry[], b1: readonly AttrEntry[]): AttrEntry[] {
    const taken = AttrType.toDic(b1);
    return a1
      .map(({ type, value }) => ({ type, value: value - (taken[type]?.value ?? 0) }))
      .filter(({ value }) => value !== 0);
  }

  /** Lets the bases of the percentages in `rateArr` grow. */
  static rateAttr(src: AttrEntry[], rateArr: readonly AttrEntry[]): void {
    for (const { type, value: rate } of rateArr) {
      const base = src.findLast((attr) => attr.type === AttrType.percent2Base(type));
      if (base) base.value += Math.floor((base.value * rate) / 10000);
    }
  }

  /** A new list in which the percentages have gone into their bases, by type, without zeros. */
  static getCurrAttr(attrs: readonly AttrEntry[]): AttrEntry[] {
    const folded: { [type: string]: AttrEntry } = {};
    for (const attr of attrs) folded[attr.type] = { ...attr };
    for (const attr of Object.values(folded)) {
      const baseType = AttrType.percent2Base(attr.type);
      if (baseType === 0) continue;
      const base = folded[baseType];
      if (base?.value) base.value += Math.max(1, (base.value * attr.value) / 10000);
      delete folded[attr.type];
    }
    return Object.values(folded).filter(({ value }) => value !== 0);
  }

  static scaleAttrs(attrs: readonly AttrEntry[], scale: number): AttrEntry[] {
    return mapValues(attrs, (value) => value * scale);
  }

  static multiplyAttrs(src: AttrEntry[], mul: readonly AttrEntry[]): void {
    const factors = AttrType.toDic(mul);
    for (const attr of src) attr.value *= factors[attr.type]?.value ?? 1;
  }

  static powAttrs(src: readonly AttrEntry[], pow: number): AttrEntry[] {
    return mapValues(src, (value) => value ** pow);
  }

  static getRoundAttrs(attrs: readonly AttrEntry[]): AttrEntry[] {
    return mapValues(attrs, Math.round);
  }

  /** Copies by type; the last entry of a type wins. */
  static toDic(attrs: readonly AttrEntry[]): { [type: string]: AttrEntry } {
    const dic: { [type: string]: AttrEntry } = {};
    for (const { type, value } of attrs) dic[type] = { type, value };
    return dic;
  }

  /** Drops some types, in the list itself or in a new one. */
  static skipTypeOfAttrs(
    attrs: AttrEntry[],
    types: readonly number[] = AttrType.percentTypes,
    createNew = false,
  ): AttrEntry[] {
    const kept = attrs.filter(({ type }) => !types.includes(type));
    if (createNew) return kept;
    attrs.splice(0, attrs.length, ...kept);
    return attrs;
  }

  /** Types that stand later in the rank come first, those that it lacks last. */
  static sortAttrsByRank(
    attrs: AttrEntry[],
    attrRank: readonly number[] = AttrType.defaultRank,
  ): AttrEntry[] {
    return attrs.sort((a, b) => attrRank.indexOf(b.type) - attrRank.indexOf(a.type));
  }

  static transAbility2BaseAttrArr(ability: AttrMap): AttrEntry[] {
    return [
      AttrType.MAX_HP,
      AttrType.ATK,
      AttrType.DEF,
      AttrType.EVASION,
      AttrType.BHIT,
      AttrType.BHIT_DEF,
    ].map((type) => ({ type, value: ability[type]! }));
  }

  static transAbility2BaseAttrArr1(ability: AttrMap): { type: string; value: number }[] {
    return Object.entries(ability).map(([type, value]) => ({ type, value }));
  }

  /** The attributes of an ability record in its old form. */
  static analyseAbility2Attrs(ability: AttrMap): AttrMap {
    const attrs: AttrMap = {};
    for (const [field, type] of Object.entries(oldFields)) {
      if (ability[field]) attrs[type] = ability[field];
    }
    return attrs;
  }

  private static plainName(type: number): string {
    return attrKinds[type]?.name ?? unknownName;
  }

  private static plainValue(type: number, value: number): string {
    return attrKinds[type]?.percent ? AttrType.toStr(type, value) : String(value);
  }
}

/** Percentages of a base value, and the base. */
const bases: { readonly [type: number]: number | undefined } = {
  [AttrType.ATK_P]: AttrType.ATK,
  [AttrType.DEF_P]: AttrType.DEF,
  [AttrType.HP_P]: AttrType.MAX_HP,
  [AttrType.SPD_P]: AttrType.SPEED,
};

/** The attributes by their fields in the old ability record. */
const oldFields = {
  nDC: AttrType.ATK,
  nAC: AttrType.DEF,
  nMaxHP: AttrType.MAX_HP,
  nBHIT: AttrType.BHIT,
  nAc: AttrType.ACCURATE,
  nEv: AttrType.EVASION,
  nDamageP: AttrType.DAM_UP,
  nDamageR: AttrType.DAM_DOWN,
  nMaxHPP: AttrType.HP_P,
};

function totalOf(ability: Ability | undefined, type: number): number {
  return (ability as AttrMap | null | undefined)?.[type] ?? 0;
}

function mapValues(attrs: readonly AttrEntry[], change: (value: number) => number): AttrEntry[] {
  return attrs.map((attr) => ({ ...attr, value: change(attr.value) }));
}
