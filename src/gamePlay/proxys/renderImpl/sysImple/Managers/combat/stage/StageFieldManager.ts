import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { QueryTools } from '#src/gamePlay/proxys/logicImpl/QueryTools';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { MapActType } from '../../Others/MapActType';
import { CombatFieldBase } from '../shared/CombatFieldBase';
import type { InsInfo } from '../tpl/InsTpl';

/** The battlefield of the adventure: the party against the boss of each stage. */
export class StageFieldManager extends CombatFieldBase {
  override initManager(): void {
    const dispatcher = SysRef.combatChlgManager;
    dispatcher.registerChlgRetListener(MapActType.CHAPTER, this, this.handleChlgRet);
    dispatcher.registerChlgField(MapActType.CHAPTER, this);
  }

  /** The party hunts on. */
  override leaveEmpty(): void {
    if (this.isOpen && !this._combating) SysRef.funEntranceManager.changeUI2CombatMode();
  }

  override handleChlgRet(settlement: netData.pbQueryFightResultRet, { id }: InsInfo): void {
    const { thecode, win, res, items, expdetail } = settlement;
    if (thecode !== 0) return;
    if (!win) {
      doors.showDefeat?.(MapActType.CHAPTER, id);
      return;
    }
    const spoils: ItemRecord[] = [...res, ...items]
      .map(({ itemid, itemcount }) => ({ dwBaseId: itemid, dwCount: itemcount }))
      .filter(QueryTools.tryItemTemplate);
    doors.showStageVictory?.(expdetail, spoils, id);
  }
}
