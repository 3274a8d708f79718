import type { Sprite } from '#engine';
import { BRYRender } from '#src/game/bry/render/BRYRender';

/** What the main bar covers at the lower edge of the screen. */
const barHeight = 148;

/**
 * Opens a popup that belongs to a row: below the row's button, or above it where the main bar would
 * cover the popup.
 */
export function openBeside(popup: Sprite, button: Sprite): void {
  const below = button.toNode(popup.parent!, button.width, button.height);
  const above = button.toNode(popup.parent!, button.width, 0).y - popup.height;
  const end = popup.parent!.toStage(0, below.y + popup.height).y;
  const fits = end <= BRYRender.myStage.height - barHeight;
  popup.pos(Math.max(below.x - popup.width, 0), fits ? below.y : above);
  popup.visible = true;
}
