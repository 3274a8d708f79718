import { SysRef } from '../../SysRef';
import { CombatFieldBase } from '../combat/shared/CombatFieldBase';
import type { InsInfo } from '../combat/tpl/InsTpl';
import { HitRwdType } from '../hitrwd/HitRwdType';
import { MapActType } from '../Others/MapActType';

/** The battlefield of the challenge book. Its result leads back to the book. */
export class ChlgBookField extends CombatFieldBase {
  override initManager(): void {
    const { combatChlgManager } = SysRef;
    combatChlgManager.registerChlgField(MapActType.CHLG_BOOK, this);
    combatChlgManager.registerChlgRetListener(MapActType.CHLG_BOOK, this, this.handleChlgRet);
  }

  override handleChlgRet(settlement: netData.pbQueryFightResultRet, instance: InsInfo): void {
    super.handleChlgRet(settlement, instance);
    if (settlement.thecode === 0 && settlement.win)
      SysRef.hitRwdManager?.checkHitRwd(HitRwdType.CHLGBOOK);
  }
}
