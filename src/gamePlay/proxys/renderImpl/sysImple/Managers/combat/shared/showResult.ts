import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SysRef } from '../../../SysRef';
import type { ManagerBase } from '../../ManagerBase';
import { WindowQueue } from '../../Others/WindowQueue';

/** Results of battles that have ended while the player was watching another one. */
const late = new WindowQueue(() => {
  const { beginning, curField } = SysRef.combatChlgManager;
  return !beginning && !curField && !UIStage.getInstance().hasResult;
});

/**
 * Opens the result of a battle of that kind, in the place of any other; `prepare` tells the panel what
 * it shows. While another battle is on the screen, the result waits until the player has left it.
 */
export function showResult(panel: ManagerBase, kind: number, prepare: () => void): void {
  const open = () => {
    UIStage.getInstance().closeOtherChlgRetPanel(panel);
    prepare();
    panel.openMe();
    return panel;
  };
  if (isFree(kind)) open();
  else late.add(open, open);
}

/** Whether the player is on no battlefield, or on the one where that battle has ended. */
function isFree(kind: number): boolean {
  const { combatChlgManager } = SysRef;
  const { beginning, curField } = combatChlgManager;
  if (beginning || curField?.combating) return false;
  return !curField || curField === combatChlgManager.getFieldByType(kind);
}
