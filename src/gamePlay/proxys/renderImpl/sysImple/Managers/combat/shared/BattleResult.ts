import type { Label } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { SysRef } from '../../../SysRef';
import type { ManagerBase } from '../../ManagerBase';
import { CombatStatisticsPanel } from '../result/CombatStatisticsPanel';

/**
 * What the results of all battles do, whatever they show: one of them is open at a time and none
 * over the next battle, it closes by itself, and the battlefield is left with it.
 */
export class BattleResult {
  /** The kind of battle; 0 when its field has been left. */
  kind = 0;

  private readonly timer = new TimerServer(TimerCountMode.COUNT_DOWN, true);

  /** `rest` is where the time until the closing is written. */
  constructor(
    private readonly panel: ManagerBase,
    private readonly rest: () => Label,
  ) {}

  /** For `beforeOpen`: closes other results. False while the next battle is shown already. */
  mayOpen(): boolean {
    if (SysRef.combatChlgManager.curField?.combating) return false;
    UIStage.getInstance().closeOtherChlgRetPanel(this.panel);
    return true;
  }

  /** Closes the panel after so many milliseconds, or does then what `end` says. */
  closeIn(time: number, format = '[ss]秒后关闭', end = () => this.panel.closeMe()): void {
    this.timer.disMode = format;
    this.timer.timerListener = (left: number, text) => {
      this.rest().text = text;
      if (left === 0) end();
    };
    this.timer.startCount(time);
  }

  stay(): void {
    this.timer.stopCount();
    this.rest().text = '';
  }

  /** Whoever reads is not hurried. */
  showStatistics(): void {
    const record = SysRef.combatChlgManager.getFieldByType(this.kind)?.lastChlgInfo;
    if (!record) return;
    this.stay();
    CombatStatisticsPanel.getMe().showStatistics(record);
  }

  /** For `afterClose`: leaves the battlefield, for the feature that started the battle if asked to. */
  leave(openPanel = true): void {
    const { kind } = this;
    this.kind = 0;
    this.stay();
    SysRef.combatChlgManager.getFieldByType(kind)?.checkCloseFieldRelative(openPanel);
  }
}
