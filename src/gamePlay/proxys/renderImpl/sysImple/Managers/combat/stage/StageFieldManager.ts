import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import type { ManagerBase } from '../../ManagerBase';
import { MapActType } from '../../Others/MapActType';
import { CombatFieldBase } from '../shared/CombatFieldBase';
import { spoilsOf } from '../shared/spoilsOf';
import type { InsInfo } from '../tpl/InsTpl';

/** The battlefield of the adventure: the party against the boss of each stage. */
export class StageFieldManager extends CombatFieldBase {
  override initManager(): void {
    const dispatcher = SysRef.combatChlgManager;
    dispatcher.registerChlgRetListener(MapActType.CHAPTER, this, this.handleChlgRet);
    dispatcher.registerChlgField(MapActType.CHAPTER, this);
  }

  override get entrance(): ManagerBase {
    return SysRef.autoHuntingManager;
  }

  /** The party hunts on, also below a window that the player has opened over the battle. */
  hunt(): void {
    if (SysRef.combatChlgManager.isBeginning) return;
    SysRef.funEntranceManager.changeUI2CombatMode(SysRef.autoHuntingManager, false);
  }

  override leaveEmpty(): void {
    if (this.isOpen && !this.combating) this.hunt();
  }

  override handleChlgRet(settlement: netData.pbQueryFightResultRet, { id }: InsInfo): void {
    const { thecode, win, expdetail } = settlement;
    if (thecode !== 0) return;
    if (!win) {
      doors.showDefeat?.(MapActType.CHAPTER, id);
      return;
    }
    doors.showStageVictory?.(expdetail, spoilsOf(settlement), id);
    SysRef.combatInfoManager.adventure.tellChapter();
  }
}
