import { SysRef } from '../../SysRef';
import { CombatFieldBase } from '../combat/shared/CombatFieldBase';
import { MapActType } from '../Others/MapActType';

/** The battlefield of the expedition. */
export class HExpdField extends CombatFieldBase {
  override initManager(): void {
    const { combatChlgManager, heroExpdManager } = SysRef;
    const kind = MapActType.HERO_EXPEDITION;
    combatChlgManager.registerChlgField(kind, this);
    combatChlgManager.registerChlgRetListener(kind, this, this.handleChlgRet);
    this.endOpenPanel = heroExpdManager;
  }
}
