import { SysRef } from '../../../SysRef';
import { CombatFieldBase } from '../../combat/shared/CombatFieldBase';
import { MapActType } from '../../Others/MapActType';
import { RDType } from '../../Others/RDType';

/** The battlefield of the dreamland, where one hero meets one foe. */
export class FRiftCombatField extends CombatFieldBase {
  override initManager(): void {
    const { combatChlgManager, fRiftManager } = SysRef;
    combatChlgManager.registerChlgField(MapActType.FOOD_RIFT, this);
    combatChlgManager.registerChlgRetListener(MapActType.FOOD_RIFT, this, this.handleChlgRet);
    this._combatTipType = RDType.FOOD_RIFT;
    this.endOpenPanel = fRiftManager;
  }
}
