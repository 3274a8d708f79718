import { doors } from '../../doors';
import { MapActType } from '../Others/MapActType';
import { foundItems } from './earnings';

/** Tells how a challenge for a territory has ended. */
export function showOutcome({ fightresult, rubitems }: netData.pbTerritoryChallengeRet): void {
  const { win, insid } = fightresult!;
  const rwds = foundItems(rubitems);
  if (!win) doors.showDefeat?.(MapActType.DOMAIN, insid);
  else if (rwds.length > 0) doors.showFightRewards?.({ rwds }, MapActType.DOMAIN, insid);
  else doors.showVictory?.(MapActType.DOMAIN, insid);
}
