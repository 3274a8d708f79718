import { MyLogicData } from '#src/game/bry/render/sysTools/utils/MyLogicData';
import { constantOf } from '#src/game/resource/pattern/resource/templates/constantOf';
import type { StageInfo } from './AutoHuntingTpl';

const minute = 60;

export type Rate = 'expEff' | 'goldEff' | 'cardExpEff' | 'energyEff' | 'prestEff';

/** How fast the party earns, and for how long; both grow with the VIP level. */
export class HuntEarnings {
  /** Seconds from one settlement to the next. */
  private addExpT = 1;
  private baseHuntT = 0;
  private vipHuntT = 0;
  private vipExpRate = 0;
  private vipGoldRate = 0;

  /** Milliseconds after which nothing more is earned. */
  get maxHuntT(): number {
    return this.baseHuntT + this.vipHuntT;
  }

  readSettings(): void {
    this.addExpT = constantOf(3);
    this.baseHuntT = constantOf(7) * 1000;
  }

  takeVip(): void {
    const { vipTpl } = MyLogicData.data;
    this.vipHuntT = (vipTpl?.bonusHuntT ?? 0) * 1000;
    this.vipExpRate = (vipTpl?.huntExpRate ?? 0) / 10_000;
    this.vipGoldRate = (vipTpl?.huntGoldRate ?? 0) / 10_000;
  }

  /** What a stage yields in a minute. */
  perMinute(stage: StageInfo | null, rate: Rate): number {
    if (!stage) return 0;
    const extra = { expEff: this.vipExpRate, goldEff: this.vipGoldRate }[rate as string] ?? 0;
    return Math.floor((minute / this.addExpT) * stage[rate] * (1 + extra));
  }
}
