import { doors } from '../../doors';
import { CardInfo } from './CardInfo';
import { PartnerPanel } from './PartnerPanel';
import type { ShownHero } from './ShownHero';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Opens the popup of another player. */
    showPlayer(info: netData.stQueryViewRankPlayerEquipInfoRet): void;
    /** Shows a hero of somebody else with all that it wears. */
    showOthersHero(hero: ShownHero): void;
  }
}

/** Opens the doors to other players and their heroes. */
export function openPlayerDoors(): void {
  doors.showPlayer = (info) => PartnerPanel.getMe().showPanel(info);
  doors.showOthersHero = (hero) => CardInfo.getMe().showCard(hero);
}
