import { SysRef } from '../../SysRef';
import { isReleased } from '../funcOpen/isReleased';
import { MyClanData } from './MyClanData';

/**
 * Whether a further screen of the clan opens: the page must open them, and who has no clan finds one
 * first. Links lead to these screens too.
 */
export function passesGate(): boolean {
  if (!isReleased('clanScreens')) return false;
  if (!MyClanData.ClanDB) SysRef.clanManager.openMe();
  return MyClanData.ClanDB !== null;
}
