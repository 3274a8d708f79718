import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import type { FundInfo } from './FundTpl';

/** A reward, and where the player stands with it. */
export interface FundReward {
  row: FundInfo;
  /** How far the player has come. */
  val: number;
  /** Whether the grade was bought. */
  act: boolean;
  canGet: boolean;
  hasGet: boolean;
}

interface Grade {
  rewards: FundReward[];
  act: boolean;
  /** All rewards were taken, the last of them today or before. */
  complete: boolean;
  takenToday: boolean;
}

/** One kind of fund with its grades, for a player who has come as far as `val`. */
export class Fund {
  readonly grades: readonly Grade[];

  /** Takes the rows of the kind, and the states of the grades that were bought. */
  constructor(
    rows: readonly FundInfo[],
    states: readonly netData.pbFundsInfo[],
    private readonly val: number,
  ) {
    const numbers = [...new Set(rows.map(({ grade }) => grade))].sort((a, b) => a - b);
    this.grades = numbers.map((number) => {
      const state = states.find(({ type, step }) => type === rows[0]!.type && step === number);
      return this.gradeOf(
        rows.filter(({ grade }) => grade === number),
        state,
      );
    });
  }

  /** The grade that the player has still to do with; one that was finished today stays until tomorrow. */
  get shown(): Grade {
    const open = this.grades.find(({ complete, takenToday }) => !complete || takenToday);
    return open ?? this.grades.at(-1)!;
  }

  /** Whether a reward waits. The next grade counts from the day after the last one was finished. */
  get tip(): boolean {
    return this.shown.rewards.some(({ canGet, hasGet }) => canGet && !hasGet);
  }

  private gradeOf(rows: readonly FundInfo[], state?: netData.pbFundsInfo): Grade {
    const { val } = this;
    const act = !!state;
    const rewards = rows.map((row) => ({
      row,
      val,
      act,
      canGet: act && val >= row.req,
      hasGet: BitTools.getBit(state?.nawardlog ?? 0, row.order) === 1,
    }));
    return {
      rewards,
      act,
      complete: rewards.every(({ hasGet }) => hasGet),
      takenToday: !!state?.todayget,
    };
  }
}

/** Rewards to be taken come first, taken ones last, each part by the keys of its rows. */
export function inOrder(rewards: readonly FundReward[]): FundReward[] {
  const rank = ({ canGet, hasGet }: FundReward) => (hasGet ? 2 : canGet ? 0 : 1);
  return rewards.toSorted((a, b) => rank(a) - rank(b) || a.row.index - b.row.index);
}
