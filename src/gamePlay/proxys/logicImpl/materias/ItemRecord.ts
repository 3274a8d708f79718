import type { EquipInfo } from '#src/game/resource/pattern/resource/templates/EquipTpl';
import type { ItemInfo } from '#src/game/resource/pattern/resource/templates/ItemTpl';
import type { FragmentInfo } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/bags/FragmentTpl';
import type { GemAttrInfo } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/gem/GemAttrTpl';

/** One item as the whole client passes it; some are made from a template id alone. */
export interface ItemRecord {
  dwBaseId: number;
  dwCount?: number;
  /** Id of an owned item. */
  i64Id?: netData.Id;
  Location?: ItemLocation;
  /** Second of the server clock at which the item expires; 0 for never. */
  endtime?: number;
  btBinding?: number;
  /** Id and table row of the gem in a piece of equipment. */
  param1?: number;
  gemTpl?: GemAttrInfo | null;
  /** Table rows, filled by `QueryTools.readItemTemplate`; the first two are the same. */
  baseInfo?: ItemInfo;
  templateInfo?: ItemInfo;
  equipInfo?: EquipInfo;
  fragTpl?: FragmentInfo;
  /** Engine times in milliseconds. */
  createTime?: number;
  lastCDTime?: number;
  /** Length of the running cool-down, 0 for none. */
  dwRestCDTime?: number;
  /** All numbers of the text that named the item. */
  tplArgs?: number[];
  /** Refinement of a piece of equipment, and its further attributes: types and their values. */
  dwGrade?: number;
  arAffix?: number[];
  arAffixAttr?: number[];
  /** The record stands for an entry of the rune or the gem bag. */
  isRune?: boolean;
  isGem?: boolean;
  /** Icon cells leave out the quality frame, or its effect. */
  blockQBg?: boolean;
  blockQEff?: boolean;
  /** They show the count also when it is not above 1. */
  showsCount?: boolean;
}

export interface ItemLocation {
  btLocation: number;
  btTableID: number;
  btIndex: number;
}

/** By owned ids, in the order in which the items came. */
export type OwnedItems = Map<netData.Id, ItemRecord>;

/** By slots. */
export type ItemMap = { [id: string]: ItemRecord };
