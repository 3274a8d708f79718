import { doors } from '../../doors';
import { CardAniPanel } from './CardAniPanel';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Ends the show of newly summoned heroes. */
    closeSummonShow(): void;
  }
}

export function openSummonDoors(): void {
  doors.closeSummonShow = () => CardAniPanel.getMe().closeMe();
}
