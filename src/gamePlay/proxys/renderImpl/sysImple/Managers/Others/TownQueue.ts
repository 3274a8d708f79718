import { clock } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SysRef } from '../../SysRef';
import { MapActType } from './MapActType';
import { MapSwitchTool } from './MapSwitchTool';
import { type Opening, WindowQueue } from './WindowQueue';

/** A battle or a guide may follow so soon upon what has just ended. */
const restTime = 500;

/**
 * Windows that open by themselves, and guides to what is new: one after the other, and only while the
 * player stands in the town and has done nothing else for a moment.
 */
export class TownQueue {
  private static readonly windows = new WindowQueue(() => TownQueue.isCalm);

  /** When the player was last seen to be busy. */
  private static busyAt = 0;

  static add(owner: unknown, open: Opening): void {
    TownQueue.busyAt = clock.now;
    TownQueue.windows.add(owner, open);
  }

  /** Whether one of the windows is there. */
  static get isShowing(): boolean {
    return TownQueue.windows.isShowing;
  }

  /** Whether something is on its way that the player has asked for. */
  static get isAwaited(): boolean {
    return BRYRender.net.hasOpenDeeds || UIStage.getInstance().isLoading;
  }

  private static get isCalm(): boolean {
    if (isBusy()) TownQueue.busyAt = clock.now;
    return clock.now - TownQueue.busyAt >= restTime;
  }
}

function isBusy(): boolean {
  const { isShielded, isAsking } = UIStage.getInstance();
  const isElsewhere = !MapSwitchTool.isInAct(MapActType.MAIN_TOWN);
  const isGuided = SysRef.guideManager?.isGuiding;
  return isElsewhere || isShielded || isAsking || isGuided || TownQueue.isAwaited;
}
