import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SysRef } from '../../../SysRef';
import type { ManagerBase } from '../../ManagerBase';
import { type Opening, WindowQueue } from '../../Others/WindowQueue';

/**
 * Results that have come while the player was watching a battle: another one, or the very same when the
 * server has ended it first. Or he was at an offer.
 */
const late = new WindowQueue<{ kind: number }>(
  ({ kind }) => isFree(kind) && !UIStage.getInstance().hasResult,
);

/** Results with something that the player can only have now. */
const offers = new Set<ManagerBase>();

/**
 * Opens the result of a battle of that kind, in the place of any other; `prepare` tells the panel what
 * it shows. While another battle is on the screen, the result waits until the player has left it.
 */
export function showResult(panel: ManagerBase, kind: number, prepare: () => void): void {
  showAfter(kind, () => {
    UIStage.getInstance().closeOtherChlgRetPanel(panel);
    prepare();
    panel.openMe();
    return panel;
  });
}

/** The same for a result that offers something: the next one waits until the player has closed it. */
export function showOffer(panel: ManagerBase, kind: number, prepare: () => void): void {
  offers.add(panel);
  showResult(panel, kind, prepare);
}

/** Opens any window about a battle of that kind, now or when the player has left another one. */
export function showAfter(kind: number, open: Opening): void {
  if (isFree(kind)) open();
  else late.add({ kind }, open);
}

/** Whether the player is at no offer, and on no battlefield but the one where that battle has ended. */
function isFree(kind: number): boolean {
  const { combatChlgManager } = SysRef;
  const { isBeginning, curField } = combatChlgManager;
  if (isBeginning || curField?.combating || [...offers].some(isThere)) return false;
  return !curField || curField === combatChlgManager.getFieldByType(kind);
}

function isThere(panel: ManagerBase): boolean {
  return panel.isOpen || UIStage.getInstance().isExpected(panel);
}
