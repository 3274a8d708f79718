import { SysRef } from '../../SysRef';
import { CombatFieldBase } from '../combat/shared/CombatFieldBase';
import { MapActType } from '../Others/MapActType';

/** The battlefield of the championship, on which its fights are watched. It leads back to it. */
export class ChapionShipField extends CombatFieldBase {
  override initManager(): void {
    this.endOpenPanel = SysRef.chapionShipManager;
    SysRef.combatChlgManager.registerChlgField(MapActType.CHAPIONSHIP, this);
  }
}
