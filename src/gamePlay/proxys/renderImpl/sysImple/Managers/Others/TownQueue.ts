import { BRYRender } from '#src/game/bry/render/BRYRender';
import { UIApe } from '#src/game/bry/render/sysTools/comp/UIApe';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SysRef } from '../../SysRef';
import { MapActType } from './MapActType';
import { MapSwitchTool } from './MapSwitchTool';
import { type Opening, WindowQueue } from './WindowQueue';

/**
 * Windows that open by themselves: one after the other, and only while the player stands in the
 * town and does nothing else.
 */
export class TownQueue {
  private static readonly windows = new WindowQueue(isIdle);

  static add(owner: unknown, open: Opening): void {
    TownQueue.windows.add(owner, open);
  }
}

function isIdle(): boolean {
  const { isShielded, isAsking } = UIStage.getInstance();
  const isGuided = !!SysRef.guideManager?.curGuide;
  const isBusy = isShielded || isAsking || isGuided || isLoading();
  return MapSwitchTool.isInAct(MapActType.MAIN_TOWN) && !isBusy;
}

/** Whether a window or a battlefield is on its way, which the player has asked for. */
function isLoading(): boolean {
  return BRYRender.myTips.children.some((one) => one instanceof UIApe && one.visible);
}
