/** What screens ask of managers whose classes do not exist yet. */
export interface AwaitedManagers {
  HitRwdManager: { checkHitRwd(type: number): void };
  FundManager: { refreshData(): void };
  AddLoginManager: { checkAutoOpen(): void };
  CSArenaManager: { open2Msg(): void };
}
