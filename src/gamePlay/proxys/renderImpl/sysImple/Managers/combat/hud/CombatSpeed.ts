import { combatTimer, storage } from '#engine';

const storageKey = 'combatSpeed';

/** What the states mean for the time of battles. */
const speeds = [1, 2];

/** The pace of battles and of the hunt. The player's choice is kept on the device. */
export class CombatSpeed {
  /** The state in force; -1 before it is first set. */
  private _combatSpeed = -1;
  private _keepSpeed = 0;

  /** `changed` runs when the state or the pause has changed. */
  constructor(private readonly changed: () => void) {}

  get state(): number {
    return this._combatSpeed;
  }

  get paused(): boolean {
    return combatTimer.scale === 0;
  }

  /** Takes what the device keeps. */
  load(): void {
    this._keepSpeed = storage.getText(storageKey) === '1' ? 1 : 0;
  }

  /** Goes on with the speed that the player has chosen. */
  restore(): void {
    this.set(this._keepSpeed);
  }

  /** Back to the plain speed: figures on other screens move by the same time. */
  leave(): void {
    this.set(0);
  }

  change(): void {
    this._keepSpeed = this._combatSpeed === 0 ? 1 : 0;
    storage.setText(storageKey, String(this._keepSpeed));
    this.set(this._keepSpeed);
  }

  togglePause(): void {
    combatTimer.scale = this.paused ? speeds[this._combatSpeed]! : 0;
    this.changed();
  }

  endPause(): void {
    if (this.paused) this.togglePause();
  }

  /** Ends a pause too. */
  private set(state: number): void {
    this._combatSpeed = state;
    combatTimer.scale = speeds[state]!;
    this.changed();
  }
}
