import { message } from '#src/game/bry/netconnection/business/message';
import { request } from '#src/game/bry/netconnection/business/request';

/** Message codes of chat and announcements. */
export class ChatCmd {
  /** Both ways. */
  static readonly MSG_CHAT_INFO = message(request('2.9', 'stCretChat'), 'stCretChat');

  /** What was said before the player came. */
  static readonly MSG_CS_CACHE = message('2.76', 'pbSendChatCacheToPlayer');

  /** Comes in as a level-up; no request is registered. */
  static readonly REQ_ITEM = '2.25';

  /** Not in use. */
  static readonly RET_ITEM = '2.26';

  static readonly MSG_NOTICE = message('2.28', 'stChatNotice');

  /** Name of an older protocol, not in use; so is the next. */
  static readonly INFO_NPC_BUBBLE = 'cpp_0x0245';
  static readonly INFO_CRET_TALK = 'cpp_0x0274';

  /** An announcement sent by the operators. */
  static readonly INFO_GM_NOTICE = message('26.5', 'stSendNoticeMsgToPlayer');

  /** A call inside the client: adds an announcement to the chat lines. */
  static readonly ADD_NOTICE_CHAT = 'addNotice2Chat';
}
