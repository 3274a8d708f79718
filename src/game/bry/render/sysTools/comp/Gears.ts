/*
 * Turns two gear images about one full circle in opposite directions, with linear easing so that
 * the speed stays even within a turn.
 */
import { Ease } from '#engine';
import { chilunjiazaiUI } from '#src/gamePlay/ui/kit/chilunjiazaiUI';
import { KQTween } from '../utils/KQTween';

/** Turning gears: something is on its way. */
export class Gears extends chilunjiazaiUI {
  override setUp(): void {
    super.setUp();
    this.anchorX = 0.5;
    this.anchorY = 0.5;
    this.turn(this.imgGear1, 360);
    this.turn(this.imgGear2, -360);
  }

  private turn(gear: chilunjiazaiUI['imgGear1'], rotation: number): void {
    KQTween.to(gear, { rotation }, 2000, Ease.linear, Ease.linear, true, 0, true);
  }
}
