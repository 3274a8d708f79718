import { SysRef } from '../../SysRef';
import { CombatFieldBase } from '../combat/shared/CombatFieldBase';
import type { InsInfo } from '../combat/tpl/InsTpl';
import { MapActType } from '../Others/MapActType';

/** The battlefield of the tower. Its results come with a message of the tower. */
export class PracticeTowerField extends CombatFieldBase {
  override readonly fightsInARow = true;

  /** The battle instance of the last battle, -1 before the first one. */
  insID = -1;

  override initManager(): void {
    const { combatChlgManager, practiceTower } = SysRef;
    this.endOpenPanel = practiceTower;
    combatChlgManager.registerChlgField(MapActType.PRACTICE_TOWER, this);
    combatChlgManager.registerChlgRetListener(MapActType.PRACTICE_TOWER, this, this.handleChlgRet);
  }

  override handleChlgRet({ thecode }: netData.pbQueryFightResultRet, { id }: InsInfo): void {
    if (thecode === 0) this.insID = id;
  }
}
