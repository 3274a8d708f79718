import type { CombatRecord } from '../record/CombatRecord';
import { CombatStatisticsPanel } from '../result/CombatStatisticsPanel';

/** Tells what everybody did in a battle that the player has not watched. */
export function showStatistics(record: CombatRecord): void {
  CombatStatisticsPanel.getMe().showStatistics(record);
}
