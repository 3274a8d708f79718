import type { CombatRecord } from '../record/CombatRecord';
import type { InsInfo } from '../tpl/InsTpl';
import type { CombatFieldBase } from './CombatFieldBase';

/** One battle, from its record until the player knows how it has ended. */
export class ShownBattle {
  /** One follows the other, but for what is skipped. `taken` lasts until the battlefield begins it. */
  phase: 'taken' | 'loading' | 'playing' | 'over' = 'taken';

  /** What has asked the server how it ends: nobody can give it up any more. */
  request: netData.pbQueryFightResult | null = null;

  /** They show how it has ended, each once, as soon as it is over. */
  private readonly ends: (() => void)[] = [];

  constructor(
    readonly field: CombatFieldBase,
    readonly record: CombatRecord,
    readonly row: InsInfo,
    /** Nothing is to be settled. */
    readonly isReplay: boolean,
    /** An `OperType`, which names the way back from a recorded battle; 0 for others. */
    readonly video: number,
  ) {}

  /** It is on its battlefield, whether the player looks at that or not. */
  get isShown(): boolean {
    return this.phase === 'loading' || this.phase === 'playing';
  }

  /** It was fought before, and is only watched. An own one may come like that, together with its end. */
  get isWatched(): boolean {
    return (this.isReplay || this.video !== 0) && !this.isDecided;
  }

  /** Its end is known, and only waits until the player could have seen it. */
  get isDecided(): boolean {
    return this.ends.length > 0;
  }

  /** Shows how it has ended, now or as soon as it is over. */
  tellEnd(show: () => void): void {
    if (this.phase === 'over') show();
    else this.ends.push(show);
  }

  end(): void {
    this.phase = 'over';
    for (const show of this.ends) show();
  }
}
