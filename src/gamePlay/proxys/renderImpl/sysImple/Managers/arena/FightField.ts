import { SysRef } from '../../SysRef';
import { CombatFieldBase } from '../combat/shared/CombatFieldBase';
import { MapActType } from '../Others/MapActType';
import { FightRetPanel } from './FightRetPanel';
import { openPlayerDoors } from './playerDoors';

/**
 * The battlefield of duels between players. It leads back to the town, from which nothing leads to a duel; the
 * chat has it to watch again.
 */
export class FightField extends CombatFieldBase {
  protected override readonly resultAtlas = 'pk.json';

  override initManager(): void {
    const { combatChlgManager } = SysRef;
    combatChlgManager.registerChlgField(MapActType.FIGHT, this);
    combatChlgManager.registerChlgRetListener(MapActType.FIGHT, this, this.handleChlgRet);
    openPlayerDoors();
  }

  override handleChlgRet(settlement: netData.pbQueryFightResultRet): void {
    if (settlement.thecode === 0) FightRetPanel.getMe().showPanel(settlement);
  }
}
