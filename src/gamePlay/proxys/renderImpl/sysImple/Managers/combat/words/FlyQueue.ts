import { clock } from '#engine';
import { CombatConst } from '../field/CombatConst';
import type { CombatStage } from '../field/CombatStage';

/** Keeps apart what flies up from one unit. */
export class FlyQueue {
  /** When the latest one flies, in engine time. */
  private readonly latest = new Map<CombatStage, number>();

  /** Takes the next turn of a unit; answers how long it is until then. */
  take(stage: CombatStage): number {
    const next = (this.latest.get(stage) ?? 0) + CombatConst.FLY_NUM_FREQ;
    const wait = Math.max(next - clock.now, 0);
    this.latest.set(stage, clock.now + wait);
    return wait;
  }

  clear(): void {
    this.latest.clear();
  }
}
