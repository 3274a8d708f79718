import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import { KRSeasonRstPanel } from './KRSeasonRstPanel';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Shows how a player's season ended; id 0 is the own role. */
    showSeasonResult(playerId: netData.Id): void;
  }
}

export function openKingsRoadDoors(): void {
  doors.showSeasonResult = (playerId) =>
    SysRef.krManager.whenKnown(() => KRSeasonRstPanel.getMe().showRstOfTar(playerId));
}
