import { SysRef } from '../../../SysRef';
import { CombatFieldBase } from '../../combat/shared/CombatFieldBase';
import { MapActType } from '../../Others/MapActType';

/** The battlefield of the gem dungeon. */
export class GemInsField extends CombatFieldBase {
  override initManager(): void {
    const { combatChlgManager, gemInsManager } = SysRef;
    combatChlgManager.registerChlgField(MapActType.GEM, this);
    combatChlgManager.registerChlgRetListener(MapActType.GEM, this, this.handleChlgRet);
    this.endOpenPanel = gemInsManager;
  }
}
