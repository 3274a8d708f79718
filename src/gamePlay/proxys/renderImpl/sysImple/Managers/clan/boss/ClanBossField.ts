import { HTMLColor } from '#src/game/bry/render/sysTools/utils/HTMLColor';
import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { CombatFieldBase } from '../../combat/shared/CombatFieldBase';
import { damageIn } from '../../combat/shared/damageIn';
import { spoilsOf } from '../../combat/shared/spoilsOf';
import type { InsInfo } from '../../combat/tpl/InsTpl';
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

  /** Most battles leave the boss alive: what counts is what it has lost. */
  override handleChlgRet(settlement: netData.pbQueryFightResultRet, instance: InsInfo): void {
    const { thecode, win } = settlement;
    if (thecode !== 0 || !win || !this.lastChlgInfo) {
      super.handleChlgRet(settlement, instance);
      return;
    }
    const damage = StrTools.getCurrencyStr(damageIn(this.lastChlgInfo));
    const tipStr = StrTools.formatHTML(`本次造成伤害：${damage}`, HTMLColor.NORMAL_GRAY);
    const info = { rwds: spoilsOf(settlement), tipStr };
    doors.showFightRewards?.(info, MapActType.CLAN_BOSS, instance.id);
  }

  /** Everybody stands there from the beginning. */
  protected override easeCretIn(): void {}
}
