import { doors } from '../../doors';
import { ClanDonatePanel } from './ClanDonatePanel';
import { MyClanData } from './MyClanData';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** The player's contribution in the own clan, -1 without one. */
    clanContribution(): number;
    openClanDonation(): void;
  }
}

export function openClanDoors(): void {
  doors.clanContribution = () => MyClanData.MyContribute;
  doors.openClanDonation = () => ClanDonatePanel.getMe().openMe();
}
