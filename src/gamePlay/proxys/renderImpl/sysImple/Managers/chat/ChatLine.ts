import { looseEquals } from '#engine';
import { plainText } from '#src/game/bry/render/sysTools/utils/plainText';
import { RTTool } from '#src/game/bry/render/sysTools/utils/RTTool';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { textColor } from '#src/gamePlay/ui/kit/theme';
import { ActionID } from '../Others/ActionID';
import { ChatSpecialType } from './ChatSpecialType';
import { ChatType } from './ChatType';

type Message = netData.stCretChat;

/** A line as the chat keeps it. */
export interface ChatLine extends Message {
  /** The words are a player's and shown as they stand; otherwise the text is markup. */
  plain: boolean;
}

/** What the client says itself, or for its player, as far as it matters. */
export type OwnLine = Pick<Message, 'btChatType' | 'szChatMsg'> & Partial<Message>;

/** Nobody but the game itself can speak there, whoever a line is about. */
const gamesOwn: readonly number[] = [ChatType.SYS_BOX, ChatType.SYS_BOX_2, ChatType.NOTICE];

/** More than any channel lets players write. */
const longest = 300;

const blank: Message = {
  btChatType: 0,
  btFamilyInfoID: 0,
  szName: '',
  dwSrcOnlyId: 0,
  szTargetName: '',
  dwDestOnlyId: 0,
  szChatMsg: '',
  dwSendTime: 0,
  btVipLv: 0,
  btLine: 0,
  btGuider: 0,
  btIsFriend: 0,
  nLev: 0,
  clanPower: 0,
  cretSex: 0,
  province: 0,
  i64parm1: 0,
  i32parm1: 0,
  headId: 0,
  bodyId: 0,
  sharecardinfo: null,
  headframeid: 0,
  chatspecialtype: ChatSpecialType.NORMAL,
};

/** All fields of a line, for the server. */
export function messageOf(line: OwnLine): Message {
  return { ...blank, ...line };
}

/** A line that another part of the client has made: its text is markup. */
export function madeLine(line: OwnLine): ChatLine {
  return { ...blank, ...line, plain: false };
}

/**
 * Whether the game itself says a line, and no player. In the clan the server names whoever speaks,
 * and only players share something.
 */
export function isOfficial(line: Message): boolean {
  const { btChatType, szName, chatspecialtype, sharecardinfo } = line;
  if (sharecardinfo || chatspecialtype === ChatSpecialType.RECORD_SHARE) return false;
  return gamesOwn.includes(btChatType) || (btChatType === ChatType.GUILD && szName === '');
}

/**
 * A line of the server. Only the game itself may speak in markup; whoever speaks as a player could
 * otherwise put links and pictures on the screens of all others.
 */
export function heardLine(line: Message): ChatLine {
  const hasSpeaker = line.szName !== '' || !looseEquals(line.dwSrcOnlyId, 0);
  const plain = hasSpeaker && !isOfficial(line);
  if (!plain) return { ...line, plain };
  const words = plainText(StrTools.replaceEscape2(line.szChatMsg), longest);
  if (line.chatspecialtype !== ChatSpecialType.RECORD_SHARE) {
    return { ...line, szChatMsg: words, plain };
  }
  const link = RTTool.linkStr(',点击观看', `${ActionID.VIDEO}?${line.i64parm1}_${line.i32parm1}`);
  return { ...line, szChatMsg: RTTool.cStr(words, textColor.sentence) + link, plain: false };
}
