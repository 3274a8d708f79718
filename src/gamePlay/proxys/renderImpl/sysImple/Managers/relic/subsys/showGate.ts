import type { Label, Sprite } from '#engine';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import type { GrowthStep } from './GrowthPage';

interface Controls {
  button: Sprite;
  boxCost: Sprite;
  /** What the relic lacks for the next level. */
  labDesc: Label;
  /** Says that there is no next level. */
  labFull: Label;
}

/** Shows whether the next step can be taken at all. */
export function showGate({ lacks, isLast }: GrowthStep, controls: Controls): void {
  const { button, boxCost, labDesc, labFull } = controls;
  const open = !lacks && !isLast;
  labDesc.visible = lacks > 0 && !isLast;
  labDesc.text = `神器${lacks}级后可继续升级`;
  labFull.visible = isLast;
  button.disabled = !open;
  boxCost.visible = open;
}

/** Tells the player how much harder the relic strikes now. */
export function tellDamage(more: number): void {
  if (more > 0) SendMsgTools.message(`神器技能伤害 +${more}`);
}
