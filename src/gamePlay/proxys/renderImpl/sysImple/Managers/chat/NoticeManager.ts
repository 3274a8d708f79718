/*
 * Sends announcements from the server to the chat, the marquee or both. A numbered notice takes
 * its position from its table row, while the operators' words bring a selector of their own. Chat
 * lines leave as the client command ADD_NOTICE_CHAT; the marquee is made at the first need and
 * then reused.
 */
import { page } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import { renderCommand } from '#src/gamePlay/proxys/logicImpl/commands';
import { ManagerBase } from '../ManagerBase';
import { ChatType } from './ChatType';
import { ChatCmd } from './cmd/ChatCmd';
import { Marquee } from './Marquee';
import { NoticeDef } from './NoticeDef';
import { NoticeTpl } from './NoticeTpl';

type Notice = netData.stChatNotice;

/** An announcement in the words of the operators. */
interface OperatorNotice {
  nID: -1;
  szParam1: string;
}

/** Positions of announcements, in their rows. */
const [everywhere, inMarquee, inChat, inChatBox] = [1, 2, 3, 4];

/** Announcements: in the chat, in the marquee, or in both. */
export class NoticeManager extends ManagerBase {
  private marquee: Marquee<Notice | OperatorNotice> | null = null;

  override initManager(): void {
    this.registerTplParser(TplType.NOTICE, NoticeTpl);
    this.hear(ChatCmd.MSG_NOTICE, this.announce);
    this.hear(ChatCmd.INFO_GM_NOTICE, this.announceWords);
  }

  showMarqueeBannerSys(notice: Notice | OperatorNotice): void {
    // getMarqueeDesc is handed over without its instance, so it must not come to use `this`.
    this.marquee ??= new Marquee(this.getMarqueeDesc, (one) => !('szParam1' in one));
    this.marquee.show(notice);
  }

  getMarqueeDesc(notice: Notice | OperatorNotice): string {
    return 'szParam1' in notice ? notice.szParam1 : NoticeDef.getFmtedMsg(notice);
  }

  private announce(notice: Notice): void {
    const row = TplTable.getTbl(TplType.NOTICE).getTplInfo(notice.nID);
    // Without a row the position is unknown, so the notice is shown nowhere.
    if (!row) {
      page.alert(`公告表没查到对应公告，公告id:${notice.nID}`);
      return;
    }
    const { type } = row;
    const text = NoticeDef.getFmtedMsg(notice);
    // Type 1 passes here and at the marquee; type 4 gives one line of the other kind. A type
    // outside 1 to 4 shows nothing.
    if (type === everywhere || type === inChat) addToChat(ChatType.SYS_BOX, text);
    if (type === inChatBox) addToChat(ChatType.SYS_BOX_2, text);
    if (type === everywhere || type === inMarquee) this.showMarqueeBannerSys(notice);
  }

  private announceWords({ szBuf, byNtTypeByLink }: netData.stSendNoticeMsgToPlayer): void {
    // 1 means marquee alone, 2 chat alone; another value, such as 0, gives both.
    if (byNtTypeByLink !== 1) addToChat(ChatType.SYS_BOX, szBuf);
    if (byNtTypeByLink !== 2) this.showMarqueeBannerSys({ nID: -1, szParam1: szBuf });
  }
}

function addToChat(btChatType: number, szChatMsg: string): void {
  const notice = { btChatType, szChatMsg };
  renderCommand(ChatCmd.ADD_NOTICE_CHAT, { notice });
}
