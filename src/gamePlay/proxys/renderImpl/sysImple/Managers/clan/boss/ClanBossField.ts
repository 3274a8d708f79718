import { SysRef } from '../../../SysRef';
import { CombatFieldBase } from '../../combat/shared/CombatFieldBase';
import { MapActType } from '../../Others/MapActType';

/** The battlefield of the clan's bosses, whose life is that which the whole clan has left them. */
export class ClanBossField extends CombatFieldBase {
  override initManager(): void {
    const { combatChlgManager, clanBossManager } = SysRef;
    combatChlgManager.registerChlgField(MapActType.CLAN_BOSS, this);
    combatChlgManager.registerChlgRetListener(MapActType.CLAN_BOSS, this, this.handleChlgRet);
    this.endOpenPanel = clanBossManager;
  }

  /** The life of the boss stands at the edge of the screen. */
  override initPanel(): void {
    super.initPanel();
    this.troops.foesHaveBars = false;
  }

  protected override handleChlgStart(): void {
    const { combatInfoManager, clanBossManager, clanManager } = SysRef;
    combatInfoManager.updateClanBossHP(clanBossManager.Precent);
    clanBossManager.closeMe();
    clanManager.closeMe();
  }

  /** Everybody stands there from the beginning. */
  protected override easeCretIn(): void {}
}
