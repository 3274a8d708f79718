import { doors } from '../../../doors';
import { SysRef } from '../../../SysRef';
import type { CombatRecord } from '../CombatRecord';

declare module '#src/gamePlay/proxys/renderImpl/sysImple/doors' {
  interface Doors {
    /** Shows what each hero has done in a battle. */
    showStatistics(record: CombatRecord): void;
  }
}

/** Opens the statistics of the last battle of a kind, if there was one. */
export function showStatisticsOf(kind: number): void {
  const record = SysRef.combatChlgManager.getFieldByType(kind)?.lastChlgInfo;
  if (record) doors.showStatistics?.(record);
}
