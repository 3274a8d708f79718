/** What screens ask of managers whose classes do not exist yet. */
export interface AwaitedManagers {
  CSArenaManager: { open2Msg(): void };
}
