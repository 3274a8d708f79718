import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { CombatFieldBase } from '../../combat/shared/CombatFieldBase';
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

  /** Spoils are mostly currencies, which are shown with the items. */
  override handleChlgRet(settlement: netData.pbQueryFightResultRet, row: InsInfo): void {
    const { thecode, win, res, items } = settlement;
    if (thecode !== 0) return;
    const rwds = [...res, ...items].map((one) => {
      return { dwBaseId: one.itemid, dwCount: one.itemcount };
    });
    if (win) doors.showFightRewards?.({ rwds }, row.mapActType, row.id);
    else doors.showDefeat?.(row.mapActType, row.id);
  }
}
