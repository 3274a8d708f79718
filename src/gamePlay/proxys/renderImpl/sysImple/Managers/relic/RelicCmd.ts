import { message } from '#src/game/bry/netconnection/business/message';
import { claim, deed } from '#src/game/bry/netconnection/business/request';

/** Message codes of the relics, and what the relic screen tells its pages. */
export class RelicCmd {
  static readonly MSG_INFO = message('3.27', 'pbGodWeapons');
  static readonly REQ_ACT_TASK = claim('3.50', 'pbQueryActGodWeapon', '3.51');
  static readonly RET_ACT_TASK = message('3.51', 'pbQueryActGodWeaponRet');
  static readonly REQ_UP_OPER = deed('3.52', 'pbQueryGradeGodWeaponLev', [
    '3.53',
    '3.54',
    '3.57',
    '3.58',
    '3.59',
  ]);
  static readonly RET_LEVEL_UP = message('3.53', 'pbQueryGradeGodWeaponLevRet');
  static readonly RET_SKILL_UP = message('3.54', 'pbQueryGradeGodWeaponSkillLevRet');
  static readonly RET_REFINE_UP = message('3.57', 'pbGradeGodWeaponJLLevRet');
  static readonly RET_EMBLEM_UP = message('3.58', 'pbGradeGodWeaponSYRet');
  static readonly RET_REDO = message('3.59', 'pbQueryGodWeaponRebornRet');

  /** A relic is another than before. */
  static readonly UPDATE_SUB_SYS = 'updateSubSys';
  /** The screen shows another relic. */
  static readonly UPDATE_INDEX = 'updateIndex';
}

declare module '#src/game/bry/render/CallBodies' {
  interface CallBodies {
    /** A `RelicSys`, or -1 for everything. */
    [RelicCmd.UPDATE_SUB_SYS]: { type: number };
    [RelicCmd.UPDATE_INDEX]: { index: number };
  }
}
