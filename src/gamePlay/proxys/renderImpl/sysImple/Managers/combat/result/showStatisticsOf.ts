import { SysRef } from '../../../SysRef';
import { CombatStatisticsPanel } from './CombatStatisticsPanel';

/** Opens the statistics of the last battle of a kind; false when there was none. */
export function showStatisticsOf(kind: number): boolean {
  const record = SysRef.combatChlgManager.getFieldByType(kind)?.lastChlgInfo;
  if (record) CombatStatisticsPanel.getMe().showStatistics(record);
  return !!record;
}
