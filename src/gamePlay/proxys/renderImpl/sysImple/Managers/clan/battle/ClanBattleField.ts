import { SysRef } from '../../../SysRef';
import { CombatFieldBase } from '../../combat/shared/CombatFieldBase';
import { MapActType } from '../../Others/MapActType';

/** The battlefield of the clan war. Its battles come as records, which are settled already. */
export class ClanBattleField extends CombatFieldBase {
  override initManager(): void {
    const { combatChlgManager, clanBattleManager } = SysRef;
    combatChlgManager.registerChlgField(MapActType.CLAN_BATTLE, this);
    combatChlgManager.registerChlgRetListener(MapActType.CLAN_BATTLE, this, this.handleChlgRet);
    this.endOpenPanel = clanBattleManager;
  }
}
