import { SysRef } from '../../SysRef';
import { PrivilegeType } from '../Others/PrivilegeType';
import { MyClanData } from './MyClanData';

/** How often the player can still donate today; all ways count together. */
export function giftsLeft(): number {
  const allowed = SysRef.othersManager.getVIPTimeByType(PrivilegeType.DONATE);
  return Math.max(0, allowed - (MyClanData.GiveTime?.nTimes ?? 0));
}
