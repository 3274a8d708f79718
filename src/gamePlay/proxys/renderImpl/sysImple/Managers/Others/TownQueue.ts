import { timer } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SysRef } from '../../SysRef';
import type { ManagerBase } from '../ManagerBase';
import { MapActType } from './MapActType';
import { MapSwitchTool } from './MapSwitchTool';

/** Opens a window and answers it; null when there is no reason for it any more. */
type Opening = () => ManagerBase | null;

const lookEvery = 300;

/** A window that has not loaded after so many looks holds up the others no longer. */
const mostLooks = 20;

/**
 * Windows that open by themselves: one after the other, and only while the player stands in the
 * town and does nothing else.
 */
export class TownQueue {
  /** By whoever wants them; each waits once. */
  private static readonly waiting = new Map<unknown, Opening>();

  /** The window whose turn it was last, until it has been seen. */
  private static loading: ManagerBase | null = null;
  private static looks = 0;

  static add(owner: unknown, open: Opening): void {
    TownQueue.waiting.set(owner, open);
    timer.loop(lookEvery, TownQueue, TownQueue.look);
  }

  private static look(): void {
    if (TownQueue.loading?.isOpen || ++TownQueue.looks > mostLooks) TownQueue.loading = null;
    if (TownQueue.loading || !isIdle()) return;
    const [next] = TownQueue.waiting;
    if (!next) {
      timer.clear(TownQueue, TownQueue.look);
      return;
    }
    const [owner, open] = next;
    TownQueue.waiting.delete(owner);
    TownQueue.looks = 0;
    TownQueue.loading = open();
  }
}

function isIdle(): boolean {
  const { isShielded, isAsking } = UIStage.getInstance();
  const isGuided = !!SysRef.guideManager?.curGuide;
  return MapSwitchTool.isInAct(MapActType.MAIN_TOWN) && !isShielded && !isAsking && !isGuided;
}
