import type { CallBodies, CallName } from '#src/game/bry/render/CallBodies';
import { UINotice } from '#src/game/bry/render/UINotice';
import { renderCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { BagType } from '#src/gamePlay/proxys/logicImpl/types/BagType';
import { SysRef } from '../../SysRef';
import { ItemCmd } from '../item/ItemCmd';

/** What "itemCmdUpdateBagItem" and "itemCmdUpdateEquipItem" tell of a changed item. */
export interface ItemChange {
  /** A `SUB_` value of `ItemCmd`. */
  type: string;
  /** Template id, -1 when the whole bag has changed. */
  tplID?: number;
  opItem?: ItemRecord | null;
  /** The record that the bag held before. */
  oldItem?: ItemRecord;
}

declare module '#src/game/bry/render/CallBodies' {
  interface CallBodies {
    [ItemCmd.UPDATE_BAG_ITEM]: ItemChange;
    [ItemCmd.UPDATE_EQUIP_ITEM]: ItemChange;
    /** A `WealthType`, 0 for all of them. */
    [ItemCmd.UPDATE_WEALTH]: { type: number };
  }
}

type ItemCalls = { readonly [N in CallName]?: (body: CallBodies[N]) => void };

/** Turns the item notices of the logic layer into the calls that the item screens follow. */
export const itemCalls: ItemCalls = {
  [UINotice.UI_INIT_EQUIPMENT]: () => tellEquip({ type: ItemCmd.SUB_INIT }),

  [UINotice.PROPS_INIT_BACK]({ btPosition }): void {
    if (btPosition === BagType.BACKPACK) tellBag({ type: ItemCmd.SUB_INIT, tplID: -1 });
    if (btPosition === BagType.EQUIP) tellEquip({ type: ItemCmd.SUB_INIT });
  },

  [UINotice.PROPS_ADD_BACK]({ btPosition, item, oldItem }): void {
    // An item that the tables lack is kept nowhere.
    if (!item?.baseInfo) return;
    const change = { type: ItemCmd.SUB_ADD_OR_UPDATE, opItem: item };
    if (btPosition === BagType.BACKPACK) tellBag({ ...change, tplID: item.dwBaseId, oldItem });
    if (btPosition === BagType.EQUIP) tellEquip(change);
  },

  [UINotice.PROPS_DELETE_BACK]({ dwPos, dwBaseId, item }): void {
    if (dwPos === BagType.BACKPACK) tellBagDelete(dwBaseId, item);
    if (dwPos === BagType.EQUIP) tellEquip({ type: ItemCmd.SUB_DELETE, opItem: item });
  },

  [UINotice.BAG_DELETE_ICON]: ({ dwBaseId, item }) => tellBagDelete(dwBaseId, item),

  [UINotice.UI_EQUIP_ITEM]({ item }): void {
    tellEquip({ type: ItemCmd.SUB_TAKE_ON, opItem: item });
    SysRef.bagManager?.closeMe();
  },

  [UINotice.UI_TAKE_OFF_ITEM]: ({ item }) =>
    tellEquip({ type: ItemCmd.SUB_TAKE_OFF, opItem: item }),
};

function tellBag(change: ItemChange): void {
  renderCommand(ItemCmd.UPDATE_BAG_ITEM, change);
}

function tellBagDelete(tplID: number, opItem: ItemRecord | null): void {
  tellBag({ type: ItemCmd.SUB_DELETE, tplID, opItem });
}

function tellEquip(change: ItemChange): void {
  renderCommand(ItemCmd.UPDATE_EQUIP_ITEM, change);
}
