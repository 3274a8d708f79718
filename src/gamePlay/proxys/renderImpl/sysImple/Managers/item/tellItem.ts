/*
 * Pushes a message with the name and count of an item that the player got, coloured by its
 * quality. Items that the tables lack are passed over without a message.
 */
import { SysMsgHtml } from '#src/game/bry/render/sysTools/utils/messages/SysMsgHtml';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { QualityType } from './QualityType';

/** Tells that the player got an item, unless its row keeps it quiet. */
export function tellItem(item: ItemRecord): void {
  if (!item.templateInfo && !QueryTools.tryItemTemplate(item)) return;
  const { tipGot, name, quality } = item.templateInfo!;
  if (!tipGot) return;
  // Written into the caller's own record: a missing count or 0 stays 1 afterwards.
  item.dwCount ||= 1;
  const what = RTTool.cStr(`${name}*${item.dwCount}`, QualityType.getColor(quality));
  SendMsgTools.pushMsg(SysMsgHtml.take(RTTool.cStr('获得', '#ffffff') + what, true));
}
