import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';

/** Numbers of global constants. */
const [price, dearer, dearest] = [97, 98, 99];

/** What the player has done in the tower, and may do today. */
export class TowerRecord {
  /** Attempts of today: used for fights and sweeps, and bought. */
  usedtime = 0;
  buyedtime = 0;
  wipetime = 0;
  /** The highest floor that is cleared, 0 for none. */
  topfloor = 0;
  /** Free attempts and purchases that a day allows. */
  freetime = 0;
  canbuytime = 0;
  /** The targets whose rewards were taken; unknown before the server tells. */
  index: number | undefined;

  get attemptsLeft(): number {
    return Math.max(0, this.freetime + this.buyedtime - this.usedtime);
  }

  get purchasesLeft(): number {
    return Math.max(0, this.canbuytime - this.buyedtime);
  }

  /** Every further attempt of a day is dearer, up to a limit. */
  get nextPrice(): number {
    return Math.min(constantOf(price) + this.buyedtime * constantOf(dearer), constantOf(dearest));
  }
}
