import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { buildSettings } from '#src/pf/buildSettings';

/** Whether this build opens a further screen of the clan; the player is told when it does not. */
export function passesGate(screen: keyof typeof buildSettings.clanScreens): boolean {
  const open = buildSettings.clanScreens[screen];
  if (!open) SendMsgTools.message('敬请期待');
  return open;
}
