type Bet = netData.pbClBetTotalSingle;

/** The rate is that of the table, in ten-thousandths. */
export const payout = (count: number, rate: number): number => Math.floor((count * rate) / 10_000);

/** The slider goes by tenths of the coins. */
export const steps = 10;
export const amountAt = (step: number, coins: number): number => Math.floor((step / steps) * coins);

/** What has become of a bet; `count` is what it has brought or cost. */
export function outcomeOf(
  { betinfo, fightinfo }: Bet,
  rate: number,
): { state: string; count: number; good: boolean } {
  const { betnum, betonside } = betinfo!;
  const { winside } = fightinfo!;
  if (winside === 2) return { state: '投注', count: betnum, good: false };
  if (winside !== betonside) return { state: '失去', count: betnum, good: false };
  return { state: '得到', count: payout(betnum, rate), good: true };
}
