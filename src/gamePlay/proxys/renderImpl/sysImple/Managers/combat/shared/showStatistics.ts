import type { CombatRecord } from '../record/CombatRecord';
import { CombatStatisticsPanel } from '../result/CombatStatisticsPanel';

/** Tells what everybody did in a battle that the player has not watched. */
export function showStatistics(record: CombatRecord): void {
  CombatStatisticsPanel.getMe().showStatistics(record);
}

/** The same of several battles, each behind a tab. */
export function showStatisticsOfSeries(records: readonly CombatRecord[]): void {
  const entries = records.map((fightresult) => ({ fresult: { fightresult } }));
  CombatStatisticsPanel.getMe().showStatisticses(entries);
}
