/** The channels of chat lines. */
export class ChatType {
  /**
   * The numbers arrive as `btChatType` of a line and also serve as row ids of the `CHAT_CFG`
   * table. `levelFor` in the chat manager walks those ids from 1 up to the channel, so renumbering
   * would change levels and length limits.
   */
  static readonly SHOW_ALL = 0;
  static readonly PRIVATE = 1;
  static readonly NEARBY = 2;
  static readonly SYSTEM_SINGLE = 3;
  static readonly TEAM = 4;
  static readonly GUILD = 5;
  static readonly SYSTEM_ALL = 6;
  static readonly WORLD = 7;
  static readonly HORN = 8;
  static readonly NOTICE = 9;
  static readonly LIGHT = 10;
  static readonly SYSTEM_FLY = 11;
  static readonly OPER_FLY = 12;
  static readonly SYS_BOX = 13;
  static readonly REDCOLOR_MIDDLE = 14;
  static readonly GM_CMD = 15;
  static readonly BARRAGE = 16;
  static readonly CLAN_MAIL = 17;
  static readonly CITY = 18;
  static readonly CS = 19;
  static readonly MAX = 99;
  static readonly NOTICE_HAND_WRITE = 200;
  static readonly SYS_BOX_2 = 991;

  /**
   * Types without an entry, such as `CITY` (18), get the title for unknown ones.
   */
  static getTitleByType(type: number): string {
    return titles[type] ?? '【未知】';
  }

  /** Whether the game itself speaks there. */
  static isSystem(type: number): boolean {
    // False for `SYSTEM_FLY` and `OPER_FLY`, although their lines float like those of
    // `SYSTEM_SINGLE`.
    return systemTypes.includes(type);
  }
}

/**
 * Must stay below the class, because its keys read the static fields while the module loads.
 */
const titles: { readonly [type: number]: string | undefined } = {
  [ChatType.PRIVATE]: '【私聊】',
  [ChatType.NEARBY]: '【附近】',
  [ChatType.SYSTEM_SINGLE]: '【系统】',
  [ChatType.TEAM]: '【队伍】',
  [ChatType.GUILD]: '【家族】',
  [ChatType.SYSTEM_ALL]: '【系统】',
  [ChatType.WORLD]: '【世界】',
  [ChatType.HORN]: '【喇叭】',
  [ChatType.NOTICE]: '【公告】',
  [ChatType.LIGHT]: '【跑马灯】',
  [ChatType.SYS_BOX]: '【系统】',
  [ChatType.CS]: '【跨服】',
  [ChatType.NOTICE_HAND_WRITE]: '【系统】',
};

const systemTypes: readonly number[] = [
  ChatType.SYSTEM_SINGLE,
  ChatType.SYSTEM_ALL,
  ChatType.NOTICE,
  ChatType.LIGHT,
  ChatType.SYS_BOX,
  ChatType.NOTICE_HAND_WRITE,
];
