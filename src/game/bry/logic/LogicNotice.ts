/** Notices and commands that reach the logic side. */
export class LogicNotice {
  /**
   * Notices are told apart by comparing these texts exactly, so case and leading zeros count:
   * 'cpp_0x024a' and 'cpp_0x024A' would be two different notices. Some values carry a hexadecimal
   * code after cpp_, others are plain words, and both kinds are used alike.
   */
  static readonly LOGIC_CHECK_HEART = 'cpp_0xfffe';
  static readonly LOGIC_RELOGIN_BACK = 'cpp_0x0106';
  static readonly LOGIC_NAME_BACK = 'cpp_0x0229';
  static readonly SINGLE_AVATAR_CREATE = 'cpp_0x024a';
  /**
   * The constants are sorted neither by name nor by code. Search the values before adding one,
   * since two constants with the same text are one and the same notice to a listener.
   */
  static readonly LOGIC_EXP_ADDED = 'cpp_0x0237';
  static readonly LOGIC_EXP_COST = 'cpp_0x024e';
  static readonly LOGIC_SEND_CHAT = 'logicSendChat';
  static readonly LOGIC_PLAYER_LVLUP = 'cpp_0x0238';
  static readonly LOGIC_COMMON_SETTING_BACK = 'cpp_0x02fc';
  static readonly LOGIC_MOVE_N_ACT = 'cpp_0x0913';
  static readonly LOGIC_INIT_DATA = 'logicInitData';
  static readonly LOGIC_ITEM_PICK = 'logicItemPick';
  static readonly LOGIC_MAP_CONFIG_LOADED = 'mapConfigLoaded';
  static readonly LOGIC_STOP_HANDLE_EARTH_SKILL = 'logicStopHandleEarthSkill';
  static readonly LOGIC_SHOW_OFFLINE = 'logicShowOffLine';
  static readonly LOGIC_SOCKET_CONNECTED = 'logicSocketConnected';
  static readonly LOGIC_ITEM_USE_REQUEST = 'logicItemUseReq';
  /**
   * Takes a StatisticsEvent as its body. Only the event number is required, as LogicLeader fills
   * in role, level and param1.
   */
  static readonly LOGIC_THROW_STATISTICS = 'throwStatistics';
  static readonly LOGIC_PICK_ALL_ITEMS = 'pickAllItems';
  static readonly LOGIC_SKILL_CAST_BACK = 'cpp_0x02ed';
  static readonly LOGIC_PICK_STUFF_BACK = 'cpp_0x0920';
  static readonly LOGIC_STAGE_WIPE_START = 'cpp_0x095f';
  static readonly LOGIC_STAGE_WIPE_STOP = 'cpp_0x0965';
  static readonly LOGIC_REJ_ABILITY_CHANGE = 'cpp_0x0748';
  static readonly LOGIC_SKILL_AUTO_CAST_CHANGE = 'cpp_0x071a';
  static readonly LOGIC_STUFF_PIKING = 'cpp_0x091f';
  static readonly LOGIC_CHANGE_BEHAVE = 'changeBehave';
  static readonly LOGIC_PUSH_BEHAVE_2_QUEUE = 'pushBehave2Queue';
  static readonly LOGIC_UNSHIFT_BEHAVE_2_QUEUE = 'unshiftBehave2Queue';
  static readonly CLEAR_CUR_BEHAVE = 'clearCurBehave';
  static readonly PLAYER_NAME_GRAY = 'cpp_0x09ed';
  static readonly FIGHT_STATE_UPDATE = 'cpp_0x071d';
  static readonly RELIVE_CD = 'cpp_0x026b';
  static readonly SKILL_CHANT_SYNC = 'cpp_0x0755';
  static readonly REQ_ENTER_PLOT_INS = 'cpp_0x0222';
}
