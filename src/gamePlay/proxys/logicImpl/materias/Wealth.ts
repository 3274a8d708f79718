import { WealthType } from '../types/WealthType';
import { Record } from './Record';

/** The player's currencies, points and counters by `WealthType`. */
export class Wealth extends Record<{ [type: string]: number }> {
  constructor() {
    super();
    this.sv(WealthType.GOLD, 0);
    this.sv(WealthType.YB, 0);
    this.sv(WealthType.CUR_EXP, 0);
    this.sv(WealthType.MAX_EXP, 1);
    this.sv(WealthType.LEVEL, 0);
  }

  /** 0 for what has never been told. */
  getNumByType(type: number | string): number {
    return this.v(type) || 0;
  }

  /** The experience with which the player reaches the next level. */
  get curExp(): number {
    return this.v(WealthType.CUR_EXP)!;
  }

  get maxExp(): number {
    return this.v(WealthType.MAX_EXP)!;
  }

  get gold(): number {
    return this.v(WealthType.GOLD)!;
  }

  get vaultGold(): number | undefined {
    return this.v(WealthType.VAULT_GOLD);
  }

  get yb(): number {
    return this.v(WealthType.YB)!;
  }

  get level(): number {
    return this.v(WealthType.LEVEL)!;
  }

  get fmtActiveState(): number | undefined {
    return this.v(WealthType.FMT_ACTIVE_STATE);
  }

  get friendPoint(): number | undefined {
    return this.v(WealthType.FRIEND_POINT);
  }

  get FriendPoint(): number | undefined {
    return this.v(WealthType.FRIEND_POINT);
  }

  get ladderScore(): number {
    return this.getNumByType(WealthType.LADDER_SCORE);
  }

  /** 阅历, which heroes take for a tier; the player's experience is `curExp`. */
  get experience(): number | undefined {
    return this.v(WealthType.EXPERIENCE);
  }

  get OrderEnergy(): number | undefined {
    return this.v(WealthType.ORDER_ENERGY);
  }

  get thCredit(): number | undefined {
    return this.v(WealthType.TH_CREDIT);
  }
}
