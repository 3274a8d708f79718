import { looseEquals } from '#engine';
import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { openDoor } from '../../openManager';
import { SysRef } from '../../SysRef';
import { FriendCmd } from '../friend/FriendCmd';
import { ManagerBase } from '../ManagerBase';
import { ActionID } from '../Others/ActionID';
import { ChatType } from './ChatType';
import { ChatCmd } from './cmd/ChatCmd';
import { PlayerInterCmd } from './cmd/PlayerInterCmd';

/** A duel that was fought. */
interface Duel extends netData.pbQueryPlayFightRet {
  fightrecord: netData.pbFightResult;
}

/** As many as the chat has lines: no link leads to older ones. */
const mostDuels = 100;

const { cStr, linkStr } = RTTool;
const { WORD_BLUE, WORD_BROWN } = HTMLColor;

/** What the server tells of other players: their profiles, and duels with them. */
export class PlayerInterMenu extends ManagerBase {
  /** The duels of this run. Links in the chat name them by their places; old ones are forgotten. */
  readonly fightInfo: (Duel | undefined)[] = [];

  override initManager(): void {
    this.hear(PlayerInterCmd.INOF_BACK, this.showPlayer);
    this.hear(FriendCmd.RET_FIGHT, this.takeDuel);
  }

  private showPlayer(info: netData.stQueryViewRankPlayerEquipInfoRet): void {
    if (!info.displayInfo?.simpleinfo) SendMsgTools.message('该玩家不存在');
    else openDoor('showPlayer', info);
  }

  private takeDuel(result: netData.pbQueryPlayFightRet): void {
    const { thecode, fightrecord, attonlyid } = result;
    SendMsgTools.msgByOper(FriendCmd.RET_FIGHT, thecode);
    if (thecode !== 0 || !fightrecord) return;
    const duel = { ...result, fightrecord };
    const number = this.fightInfo.push(duel) - 1;
    if (number >= mostDuels) this.fightInfo[number - mostDuels] = undefined;
    const notice = { btChatType: ChatType.SYS_BOX_2, szChatMsg: textOf(duel, number) };
    this.call(ChatCmd.ADD_NOTICE_CHAT, { notice });
    // Whoever was challenged reads of it only.
    if (!looseEquals(attonlyid, MyLogicData.data.OnlyId)) return;
    SysRef.combatChlgManager.handleChlgCombat(fightrecord);
  }
}

function textOf({ fightrecord, tardisplayinfo }: Duel, number: number): string {
  const { win, attackername } = fightrecord;
  const challenger = cStr(attackername, WORD_BLUE);
  const other = cStr(tardisplayinfo?.simpleinfo?.myname ?? '', WORD_BLUE);
  return (
    challenger +
    cStr('对', WORD_BROWN) +
    other +
    cStr('发起切磋,最终由', WORD_BROWN) +
    (win ? challenger : other) +
    cStr('取得胜利!', WORD_BROWN) +
    linkStr('点击观看', `${ActionID.DUEL}?${number}`)
  );
}
