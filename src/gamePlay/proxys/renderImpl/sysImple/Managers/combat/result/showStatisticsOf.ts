import { SysRef } from '../../../SysRef';
import { CombatStatisticsPanel } from './CombatStatisticsPanel';

/** Opens the statistics of the last battle of a kind, if there was one. */
export function showStatisticsOf(kind: number): void {
  const record = SysRef.combatChlgManager.getFieldByType(kind)?.lastChlgInfo;
  if (record) CombatStatisticsPanel.getMe().showStatistics(record);
}
