/*
 * Turns what the server tells of an opponent into a name, a fighting score and cards for display.
 * A negative dstRobotId is looked up in the robot table; with any other id the player's own record
 * is read. Where neither yields anything, both ways end in the same placeholder.
 */
import { alertDevelopers } from '#src/game/bry/render/sysTools/utils/alertDevelopers';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { SysRef } from '../../../SysRef';
import type { Card } from '../../card/cardBase/Card';
import { CardTool } from '../../card/cardBase/CardTool';
import { CardFormatType } from '../../card/format/CardFormatType';
import { DisTool } from '../../Others/DisTool';

/** An opponent as the player sees him. */
interface Foe {
  name: string;
  cp: number;
  cards: Card[];
}

/**
 * One object serves every failed lookup, so a caller must not change it or push into its cards.
 */
const nobody: Foe = { name: '虚位以待', cp: 0, cards: [] };

/** Robots stand in a table; of players the server tells. */
export function foeOf({ dstInfo, dstRobotId }: netData.stReturnDuanweiDstPlayer): Foe {
  if (dstRobotId < 0) return robotOf(dstRobotId);
  if (!dstInfo?.simpleinfo) return nobody;
  const { myname: name, fightscore } = dstInfo.simpleinfo;
  const type = CardFormatType.KINGS_ROAD;
  // A player without a score for this line-up counts as 0.
  return { name, cp: fightscore[type] ?? 0, cards: DisTool.getFormatInfo(dstInfo, type) };
}

function robotOf(id: number): Foe {
  const row = TplTable.getTbl(TplType.KINGS_ROAD_ROBOT).findTplInfo(id);
  if (!row) {
    alertDevelopers(`未找到机器人数据，id:${id}`, 'KRFindFoePanel');
    return nobody;
  }
  const name = SysRef.othersManager.getPlatformName(row.name);
  // The row holds one level, which all cards of the robot share.
  return { name, cp: row.cp, cards: row.cards.map(({ type }) => CardTool.genCard(type, row.lev)) };
}
