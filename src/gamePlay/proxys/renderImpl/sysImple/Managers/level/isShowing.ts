import { ManagerBase } from '../ManagerBase';
import { isShown } from './canBePressed';

/** Whether the player has the window of a step before him. Words need none. */
export function isShowing(uiName: string): boolean {
  if (uiName === '' || uiName === '0') return true;
  const view = ManagerBase.getOpenedUI(uiName);
  return view !== null && isShown(view);
}
