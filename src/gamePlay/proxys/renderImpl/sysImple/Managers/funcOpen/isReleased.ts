import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { type ClosedPart, GameArgs } from '#src/vemo/tools/GameArgs';

/** Whether the page opens that part of the game; the player is told when it does not. */
export function isReleased(part: ClosedPart): boolean {
  if (!GameArgs.opens(part)) SendMsgTools.message('敬请期待');
  return GameArgs.opens(part);
}
