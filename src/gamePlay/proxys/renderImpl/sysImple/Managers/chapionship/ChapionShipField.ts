import { SysRef } from '../../SysRef';
import { CombatFieldBase } from '../combat/shared/CombatFieldBase';
import { MapActType } from '../Others/MapActType';

/** The battlefield of the championship, on which its fights are watched. */
export class ChapionShipField extends CombatFieldBase {
  override initManager(): void {
    SysRef.combatChlgManager.registerChlgField(MapActType.CHAPIONSHIP, this);
  }

  /** Afterwards the player is back where the fight was chosen. */
  protected override handleChlgStart(): void {
    this.endOpenPanel = SysRef.chapionShipManager;
  }
}
