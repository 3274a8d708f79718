/** What the map layer is told of and no map shows: mines, the time of the day and the like. */
export abstract class IdleCommands {
  private _showWarFog = true;

  showWarFog(show: boolean): void {
    if (show === this._showWarFog) return;
    this._showWarFog = show;
    this.updateDayState();
  }

  updateDayState(): void {}

  clearMiningEffect(): void {}

  recycleMem(): void {}

  handleLifeStateChange(): void {}

  handleRoleStopMove(): void {}
}
