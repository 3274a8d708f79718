import { timer } from '#engine';
import { EffectAnimation } from './EffectAnimation';

/** A status on a role of the map: its effect, if it has one, and its end. */
export class RoleStateBuff extends EffectAnimation {
  constructor(private readonly ended: () => void) {
    super();
  }

  /** Milliseconds that are left; 0 or less changes nothing. */
  updateTime(time: number): void {
    if (time > 0) timer.once(time, this, this.dispose);
  }

  override dispose(): void {
    if (this.destroyed) return;
    super.dispose();
    this.ended();
  }
}
