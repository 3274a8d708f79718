import { clock } from '#engine';
import { UIStage } from '#src/game/bry/render/sysTools/comp/uiStage/UIStage';
import { SysRef } from '../../../SysRef';
import type { ManagerBase } from '../../ManagerBase';
import { type Opening, WindowQueue } from '../../Others/WindowQueue';

interface Result {
  readonly panel: ManagerBase;
  readonly kind: number;
  readonly prepare: () => void;
}

/** Nobody has read a result that was there for less. */
const readingTime = 1000;

/** Results that have come while the player was watching a battle, or reading the result of another one. */
const late = new WindowQueue<{ kind: number }>(
  ({ kind }) => isFree(kind) && !UIStage.getInstance().hasResult,
);

/** The result that was opened last, and when. */
let last: (Result & { at: number }) | null = null;

/**
 * Opens the result of a battle of that kind; `prepare` tells the panel what it shows. It takes the place of an
 * earlier one of its kind. That of another battle may offer something: it is left to the player.
 */
export function showResult(panel: ManagerBase, kind: number, prepare: () => void): void {
  showAfter(kind, () => {
    last = { panel, kind, prepare, at: clock.now };
    UIStage.getInstance().closeOtherChlgRetPanel(panel);
    prepare();
    panel.openMe();
    return panel;
  });
}

/** Opens any window about a battle of that kind, now or when the player has left another one. */
export function showAfter(kind: number, open: Opening): void {
  if (isFree(kind)) UIStage.getInstance().anywhere(open);
  else late.add({ kind }, open);
}

/** A battle begins, and the results go. One that has come in this moment is shown after the battle. */
export function clearResults(): void {
  const windows = UIStage.getInstance();
  const unread = windows.hasResult && last && clock.now - last.at < readingTime ? last : null;
  windows.closeOtherChlgRetPanel(null);
  if (unread) showResult(unread.panel, unread.kind, unread.prepare);
}

/**
 * Whether the player reads no result of another battle, and is on no battlefield but the one where this battle
 * has ended.
 */
function isFree(kind: number): boolean {
  const { combatChlgManager } = SysRef;
  const { isBeginning, curField } = combatChlgManager;
  if (isBeginning || curField?.combating) return false;
  if (kind !== last?.kind && UIStage.getInstance().hasResult) return false;
  return !curField || curField === combatChlgManager.getFieldByType(kind);
}
