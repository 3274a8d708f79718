import { LogicCmd } from '../logicNotice/LogicCmd';

/** Message codes of fights, and commands to the logic side. Some names are older than their codes. */
export class FightNotice {
  static readonly LOGIC_AUTO_HUNTING_SETTING_BACK = 'cpp_0x0714';
  static readonly REQ_USE_SKILL = LogicCmd.REQ_USE_SKILL;
  static readonly CLEAR_SKILL_CD = LogicCmd.CLEAR_SKILL_CD;
  static readonly RET_ATTACK = '7.5';
  static readonly SYNC_SKILL_USE = '7.7';
  static readonly INFO_STATE_ATTACH = '7.8';
  static readonly UPDATE_TARGET_STATES = '7.11';
  static readonly INFO_DELETE_STATE = '7.13';
  static readonly LOGIC_SET_TARGET = 'lockTarget';
  static readonly LOGIC_QUICK_ITEM_PRESS = 'logicQuickItemPress';
  static readonly LOGIC_ATUO_ASIST_CHANGE = 'autoAsistChange';
  static readonly LOGIC_START_AUTO_HUNTING = 'logicStartAutoHunting';
  static readonly LOGIC_PK_MODE_INIT = 'cpp_0x0241';
  static readonly LOGIC_PK_MODE_CHANGE = 'cpp_0x0922';
}
