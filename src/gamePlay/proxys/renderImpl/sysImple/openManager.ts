import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { ManagerBase } from './Managers/ManagerBase';

/** Opens a feature for a button; the player hears of it when there is nothing to open yet. */
export function openManager(manager: ManagerBase | null | undefined): void {
  if (manager) manager.openMe();
  else SendMsgTools.message('暂未开放');
}
