import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { type Doors, doors } from './doors';
import type { ManagerBase } from './Managers/ManagerBase';

/**
 * Opens a feature for a button, in its own way if it has one; the player hears of it when there is
 * nothing to open yet.
 */
export function openManager<M extends ManagerBase>(
  manager: M | null | undefined,
  open: (manager: M) => void = (one) => one.openMe(),
): void {
  if (manager) open(manager);
  else tellNotOpen();
}

/** The same for what a feature offers as a door. */
export function openDoor<K extends keyof Doors>(name: K, ...args: Parameters<Doors[K]>): void {
  const open = doors[name] as ((...args: Parameters<Doors[K]>) => void) | undefined;
  if (open) open(...args);
  else tellNotOpen();
}

function tellNotOpen(): void {
  SendMsgTools.message('暂未开放');
}
