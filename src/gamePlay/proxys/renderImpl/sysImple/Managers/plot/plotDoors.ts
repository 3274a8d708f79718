import { doors } from '../../doors';
import { SysRef } from '../../SysRef';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** The actor that the camera follows in a cut-scene; null while none plays. */
    plotFocus(): number | null;
  }
}

/** Opens the doors to cut-scenes. */
export function openPlotDoors(): void {
  doors.plotFocus = () => SysRef.plotManager.focusActorID;
}
