import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { CombatFieldBase } from '../../combat/shared/CombatFieldBase';
import { showAfter } from '../../combat/shared/showResult';
import { spoilsOf } from '../../combat/shared/spoilsOf';
import type { InsInfo } from '../../combat/tpl/InsTpl';
import { ItemGetPanel } from '../../item/ItemGetPanel';
import { MapActType } from '../../Others/MapActType';

/** The battlefield of the daily instances. */
export class DailyInsField extends CombatFieldBase {
  override initManager(): void {
    const { combatChlgManager, dailyInsManager } = SysRef;
    this.endOpenPanel = dailyInsManager;
    combatChlgManager.registerChlgField(MapActType.DAILY_INS, this);
    combatChlgManager.registerChlgRetListener(MapActType.DAILY_INS, this, this.handleChlgRet);
  }

  /** What was cleared before brings its items without a show. */
  override handleChlgRet(settlement: netData.pbQueryFightResultRet, row: InsInfo): void {
    const { thecode, win } = settlement;
    if (thecode !== 0) return;
    const { dailyInsManager } = SysRef;
    if (!win) {
      doors.showDefeat?.(MapActType.DAILY_INS, row.id);
      return;
    }
    const rwds = spoilsOf(settlement);
    if (dailyInsManager.hasPassed(row.id)) {
      this.checkCloseFieldRelative();
      showAfter(MapActType.DAILY_INS, () => {
        ItemGetPanel.getMe().showPanel(rwds);
        return ItemGetPanel.getMe();
      });
    } else {
      doors.showFightRewards?.({ rwds }, MapActType.DAILY_INS, row.id);
    }
    dailyInsManager.updatePreInfo();
  }
}
