import { SysRef } from '../../SysRef';
import { CombatFieldBase } from '../combat/shared/CombatFieldBase';
import { MapActType } from '../Others/MapActType';

/** The battlefield of the challenge book. Its result leads back to the book. */
export class ChlgBookField extends CombatFieldBase {
  override initManager(): void {
    const { combatChlgManager } = SysRef;
    combatChlgManager.registerChlgField(MapActType.CHLG_BOOK, this);
    combatChlgManager.registerChlgRetListener(MapActType.CHLG_BOOK, this, this.handleChlgRet);
  }
}
