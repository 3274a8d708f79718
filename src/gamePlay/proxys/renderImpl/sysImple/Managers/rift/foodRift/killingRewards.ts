import type { KillingRwdInfo } from './FRiftKillingRwdTpl';

/** A reward for a number of kills. */
export interface KillingReward {
  tpl: KillingRwdInfo;
  reached: boolean;
  got: boolean;
}

/** What can be taken comes first, then what is still to do, then what was taken, the latest first. */
export function killingRewards(
  rows: readonly KillingRwdInfo[],
  killed: number,
  taken: number,
): KillingReward[] {
  const all = [...rows]
    .sort((a, b) => a.id - b.id)
    .map((tpl, index) => ({
      tpl,
      reached: killed >= tpl.reqNum,
      // The lowest bit stands for none of them.
      got: (taken & (1 << (index + 1))) !== 0,
    }));
  const open = all.filter(({ got }) => !got);
  return [
    ...open.filter(({ reached }) => reached),
    ...open.filter(({ reached }) => !reached),
    ...all.filter(({ got }) => got).reverse(),
  ];
}
