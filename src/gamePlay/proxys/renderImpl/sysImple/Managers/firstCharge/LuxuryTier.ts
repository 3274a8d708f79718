import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import type { LuxuryChargeInfo } from './LuxuryChargeTpl';

/** The bits of the days from 1 on. */
const bitsOf = (days: number) => 2 ** (days + 1) - 2;

/** A tier with the rewards of its days; the server tells of it later than the table. */
export class LuxuryTier {
  constructor(
    readonly rows: readonly LuxuryChargeInfo[],
    readonly state: netData.stLuxuryChargeInfo | undefined,
  ) {}

  get isOpen(): boolean {
    return !!this.state && this.state.realyb >= this.state.needyb;
  }

  /** Whether the reward of a day that has come waits for the player. */
  get isReady(): boolean {
    if (!this.isOpen) return false;
    return bitsOf(Math.min(this.rows.length, this.state!.logindays)) > this.state!.bitlog;
  }

  /** Whether there is nothing left to take, ever. */
  get isFinished(): boolean {
    return this.state?.bitlog === bitsOf(this.rows.length);
  }

  /** The first day that can be claimed. */
  get nextDay(): number {
    const { logindays = 0 } = this.state ?? {};
    for (let day = 1; day <= logindays; day++) if (!this.hasTaken(day)) return day;
    return 1;
  }

  hasTaken(day: number): boolean {
    return BitTools.getBit(this.state?.bitlog ?? 0, day) === 1;
  }
}
