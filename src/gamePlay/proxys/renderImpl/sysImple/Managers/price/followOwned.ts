import { beforeDraw, type Sprite } from '#engine';
import { UINotice } from '#src/game/bry/render/UINotice';
import { ItemCmd } from '../item/ItemCmd';
import { QuickListener } from '../Others/QuickListener';

/** The calls after which the player may own more or less. */
const changes = [
  UINotice.UPDATE_WEALTH,
  UINotice.MASTER_BASE_ATTRI_CHANGE,
  ItemCmd.UPDATE_BAG_ITEM,
];

const updates = new WeakMap<Sprite, () => void>();

/** The controls with an update that stand on the stage. */
const shown = new Set<Sprite>();

/**
 * Runs an update now, and once a frame whenever the bag or a currency has changed while the control
 * is shown. A control has one update: another one takes its place.
 */
export function followOwned(control: Sprite, update: () => void): void {
  const known = updates.has(control);
  updates.set(control, update);
  update();
  if (known) return;
  if (control.stage) shown.add(control);
  control.on('display', control, enter).on('undisplay', control, leave);
}

/** While the control was away, nobody told it of changes. */
function enter(this: Sprite): void {
  shown.add(this);
  updates.get(this)?.();
}

function leave(this: Sprite): void {
  shown.delete(this);
}

function updateAll(): void {
  for (const control of shown) updates.get(control)?.();
}

const changed = () => beforeDraw.call(shown, updateAll);

for (const name of changes) QuickListener.getMe().registerNotice(name, true, changed);
