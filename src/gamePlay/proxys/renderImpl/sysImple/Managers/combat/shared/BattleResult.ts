import { type Label, stage } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { TimerCountMode } from '#src/game/bry/render/sysTools/utils/timer/TimerCountMode';
import { TimerServer } from '#src/game/bry/render/sysTools/utils/timer/TimerServer';
import { SysRef } from '../../../SysRef';
import type { ManagerBase } from '../../ManagerBase';
import type { CombatRecord } from '../record/CombatRecord';
import { showResult } from './showResult';
import { showStatistics } from './showStatistics';

/** The time is counted about twice a second. Where a page hangs for longer, the player has seen no more of it. */
const longestTick = 600;

/**
 * What the results of all battles do, whatever they show: one of them is open at a time and none
 * over another battle, it closes by itself, and the battlefield is left with it.
 */
export class BattleResult {
  /** The kind of battle; 0 when its field has been left. */
  kind = 0;

  private record: CombatRecord | null = null;
  private readonly timer = new TimerServer(TimerCountMode.COUNT_DOWN, true);

  /** `rest` is where the time until the closing is written. */
  constructor(
    private readonly panel: ManagerBase,
    private readonly rest: () => Label,
  ) {}

  /** Opens the panel for the last battle of that kind; `prepare` tells it what to show. */
  open(kind: number, prepare: () => void): void {
    const record = SysRef.combatChlgManager.getFieldByType(kind)?.lastChlgInfo ?? null;
    showResult(this.panel, kind, () => {
      prepare();
      this.kind = kind;
      this.record = record;
    });
  }

  /**
   * Closes the panel after so many milliseconds, or does then what `end` says. The time rests while the
   * player reads something that lies over the panel, and while nobody sees the page.
   */
  closeIn(time: number, format = '[ss]秒后关闭', end = () => this.panel.closeMe()): void {
    this.timer.disMode = format;
    let rest = time;
    this.timer.timerListener = (left: number, text) => {
      const seen = this.isSeen ? Math.min(rest - left, longestTick) : 0;
      const isCounted = seen === rest - left;
      rest -= seen;
      if (!isCounted) {
        this.timer.startCount(rest);
        return;
      }
      this.rest().text = text;
      if (left === 0) end();
    };
    this.timer.startCount(time);
  }

  private get isSeen(): boolean {
    if (stage.hidden || UIStage.getInstance().isAsking) return false;
    const { view } = this.panel;
    const layer = view.parent!;
    return layer.childIndex(view) === layer.numChildren - 1;
  }

  stay(): void {
    this.timer.stopCount();
    this.rest().text = '';
  }

  /** Whoever reads is not hurried. */
  showStatistics(): void {
    if (!this.record) {
      SendMsgTools.message('这场战斗没有留下战报');
      return;
    }
    this.stay();
    showStatistics(this.record);
  }

  /** The player wants to go back to the feature that started the battle, wherever he is. */
  goBack(): void {
    const field = SysRef.combatChlgManager.getFieldByType(this.kind);
    if (field) field.isLeft = false;
    UIStage.getInstance().closeALLFloatUI(this.panel);
    this.panel.closeMe();
  }

  /** For `afterClose`: leaves the battlefield, for the feature that started the battle if asked to. */
  leave(openPanel = true): void {
    const { kind } = this;
    this.kind = 0;
    this.stay();
    SysRef.combatChlgManager.getFieldByType(kind)?.checkCloseFieldRelative(openPanel);
  }
}
