import { doors } from '../../doors';
import { SysRef } from '../../SysRef';
import { CombatFieldBase } from '../combat/shared/CombatFieldBase';
import { spoilsOf } from '../combat/shared/spoilsOf';
import type { InsInfo } from '../combat/tpl/InsTpl';
import { MapActType } from '../Others/MapActType';
import { BuffPanel } from './BuffPanel';
import { BuffRwdPanel } from './BuffRwdPanel';

/** How a wave can end. */
const [over, nextWave, nextBuff, otherDay] = [0, 4, 5, 6];

/** The battlefield of the endless trial: one wave follows the other. */
export class EndlessPracField extends CombatFieldBase {
  override readonly fightsInARow = true;

  override initManager(): void {
    const { combatChlgManager, endlessPractice } = SysRef;
    this.endOpenPanel = endlessPractice;
    combatChlgManager.registerChlgField(MapActType.ENDLESS_PRACTICE, this);
    combatChlgManager.registerChlgRetListener(
      MapActType.ENDLESS_PRACTICE,
      this,
      this.handleChlgRet,
    );
  }

  override afterOpen(): void {
    super.afterOpen();
    BuffRwdPanel.getMe().openMe();
  }

  /** Loading pictures are shown without the strip. */
  override startChlgCombat(): void {
    super.startChlgCombat();
    BuffRwdPanel.getMe().closeMe();
  }

  protected override readyGo(): void {
    super.readyGo();
    BuffRwdPanel.getMe().openMe();
  }

  protected override leadBack(): void {
    SysRef.endlessPractice.showAll();
  }

  /** Whoever chooses a buff for the next wave waits for nothing. */
  override leaveEmpty(): void {
    if (!BuffPanel.getMe().isOpen) super.leaveEmpty();
  }

  override handleChlgRet(settlement: netData.pbQueryFightResultRet, { id }: InsInfo): void {
    const { thecode, win } = settlement;
    // A page that was loaded anew has the run in its window.
    if (!this.last && (thecode === nextWave || thecode === nextBuff)) return;
    if (thecode === nextWave) {
      this.open2Combat = false;
      SysRef.endlessPractice.goOn('wave');
    } else if (thecode === nextBuff) {
      SysRef.endlessPractice.goOn('buff');
    } else if (thecode === otherDay) {
      BuffPanel.getMe().giveUp();
      SysRef.endlessPractice.endRun([]);
      doors.endlessPassDay?.(id);
    } else if (thecode === over) {
      SysRef.funEntranceManager.tipEndless(false);
      SysRef.endlessPractice.endRun(spoilsOf(settlement));
      if (win) this.checkCloseFieldRelative();
      else doors.showDefeat?.(MapActType.ENDLESS_PRACTICE, id);
    }
  }
}
