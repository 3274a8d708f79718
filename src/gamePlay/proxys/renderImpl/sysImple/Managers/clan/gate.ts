import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { buildSettings } from '#src/pf/buildSettings';
import { SysRef } from '../../SysRef';
import { MyClanData } from './MyClanData';

/**
 * Whether a further screen of the clan opens: this build must have it, which the player is told, and
 * who has no clan finds one first. Links lead to these screens too.
 */
export function passesGate(screen: keyof typeof buildSettings.clanScreens): boolean {
  if (!buildSettings.clanScreens[screen]) {
    SendMsgTools.message('敬请期待');
    return false;
  }
  if (!MyClanData.ClanDB) SysRef.clanManager.openMe();
  return MyClanData.ClanDB !== null;
}
