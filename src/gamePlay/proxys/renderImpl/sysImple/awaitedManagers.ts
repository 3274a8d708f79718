/** What screens ask of managers whose classes do not exist yet. */
export interface AwaitedManagers {
  HitRwdManager: { checkHitRwd(type: number): void };
  FundManager: { refreshData(): void };
  AddLoginManager: { checkAutoOpen(): void };
  CSArenaManager: { open2Msg(): void };
  /** With `reqUI` the ladder asks anew for what it shows. */
  LadderManager: { reqUI: boolean };
  CSArenaManager: { open2Msg(): void };
  SPMallManager: {
    /** What a privilege of the mall gives, 0 without it, and the second at which it ends. */
    getValueByType(type: number): number;
    getTimeByType(type: number): number;
  };
  LimitLoopExpedition: { getExtraNeedCountByExpedition(): number };
  LimitLoopQuick: { getExtraPayCountByQuick(): number };
}
