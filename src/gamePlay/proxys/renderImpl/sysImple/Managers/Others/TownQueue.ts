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
  return MapSwitchTool.isInAct(MapActType.MAIN_TOWN) && !isShielded && !isAsking && !isGuided;
}
