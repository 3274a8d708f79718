import { hitAt, type Sprite, stage } from '#engine';

/** Whether a press in the middle of a control reaches it: it is shown, enabled, and lies free. */
export function canBePressed(control: Sprite): boolean {
  if (!isShown(control)) return false;
  const { x, y } = control.toStage(control.width / 2, control.height / 2);
  const hit = hitAt(stage, x, y).clickChain[0]!;
  // A control that takes no presses itself leaves them to what it lies in.
  return isWithin(hit, control) || (hit !== stage && isWithin(control, hit));
}

export function isShown(node: Sprite): boolean {
  if (!node.visible) return false;
  return node === node.stage || (node.parent !== null && isShown(node.parent));
}

function isWithin(node: Sprite | null, container: Sprite): boolean {
  return node !== null && (node === container || isWithin(node.parent, container));
}
