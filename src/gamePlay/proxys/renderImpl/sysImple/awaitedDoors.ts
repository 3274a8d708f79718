/** What is asked of features that do not exist yet. Whoever builds one takes its doors from here. */
export interface AwaitedDoors {
  /** Shows how a player's season ended; id 0 is the own role. */
  showSeasonResult(playerId: netData.Id): void;
}
