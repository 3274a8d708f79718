/** What everybody reads of a row of the VIP table. */
export interface VipRow {
  level: number;
  /** Further seconds of the idle adventure, and its extra experience and gold in 1/10000. */
  bonusHuntT: number;
  huntExpRate: number;
  huntGoldRate: number;
}
