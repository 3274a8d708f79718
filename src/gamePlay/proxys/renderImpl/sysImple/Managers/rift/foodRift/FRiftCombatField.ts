import { SysRef } from '../../../SysRef';
import { CombatFieldBase } from '../../combat/shared/CombatFieldBase';
import { spoilsOf } from '../../combat/shared/spoilsOf';
import type { InsInfo } from '../../combat/tpl/InsTpl';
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

  /** Where there is nothing to show, the floor opens at once for the next hero. */
  override handleChlgRet(settlement: netData.pbQueryFightResultRet, row: InsInfo): void {
    const { thecode, win } = settlement;
    if (thecode === 0 && win && spoilsOf(settlement).length > 0) {
      super.handleChlgRet(settlement, row);
    } else this.checkCloseFieldRelative();
  }
}
