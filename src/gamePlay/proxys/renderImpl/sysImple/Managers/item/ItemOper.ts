import { LogicNotice } from '#src/game/bry/logic/LogicNotice';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import type { Role } from '#src/gamePlay/proxys/logicImpl/materias/Role';
import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { currentHero } from '../card/cardBase/currentHero';
import { CardCmd } from '../card/cmd/CardCmd';
import { ItemType } from './ItemType';

/** What the player does with items. */
export class ItemOper {
  /** Runs the item's own action, or asks the server to use the item. */
  static useItem(item: ItemRecord | null | undefined, role: Role | null = null): void {
    if (!item?.templateInfo) return;
    const { gameActionId } = item.templateInfo;
    if (gameActionId > 1) {
      doors.doAction?.(gameActionId, item);
      return;
    }
    const slot = ItemType.isEquip(item) ? { index: item.equipInfo?.index } : null;
    const request = { i64Id: item.i64Id, opIndex: role?.index ?? 0, ...slot };
    BRYRender.logicLeader.handleUICommand(LogicNotice.LOGIC_ITEM_USE_REQUEST, request);
  }

  /** Takes a piece of equipment off the hero on the hero screen. */
  static takeOffItem(item: ItemRecord): void {
    const body = { itemid: item.i64Id!, cardonlyid: currentHero.id };
    SysRef.sendRpcNotice(CardCmd.REQ_TAKE_OFF, body);
  }

  static openCmd(_kind: unknown, _item?: ItemRecord): boolean {
    return false;
  }
}
