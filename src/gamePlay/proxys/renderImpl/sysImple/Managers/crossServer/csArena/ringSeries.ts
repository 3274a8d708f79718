import type { CSArenaBotInfo } from './CSArenaBotTpl';

export type Battle = netData.pbLeiTaiSingleFightResult;
type Fight = netData.pbFightResult;

const nobodyDefended = 0;

/** Whether the challenger has won a battle; one without a fight counts for whoever was there. */
export function isWon({ resulttype, fightresult }: Battle): boolean {
  return fightresult?.win ?? resulttype === nobodyDefended;
}

/** Battles won by the challenger and by the defender, joined by ":". */
export function scoreOf(battles: readonly Battle[]): string {
  const won = battles.filter(isWon).length;
  return `${won}:${battles.length - won}`;
}

/** A battle against a robot may lack the name of the enemy. */
export function withEnemy(fight: Fight, robot: CSArenaBotInfo | null): Fight {
  if (fight.targetname || !robot) return fight;
  return { ...fight, targetname: robot.name, rHeadId: robot.head };
}

/**
 * The score of a kept series. Battles that were no fights are not among the `fights`, but whoever has
 * won the series has won at least half of all.
 */
export function keptScore(
  { fightids, win }: Pick<netData.pbLeiTaiFightRec, 'fightids' | 'win'>,
  fights: readonly Pick<Fight, 'win'>[],
): string {
  const won = fights.filter((fight) => fight.win).length;
  const lost = fights.length - won;
  const needed = Math.ceil(fightids.length / 2);
  return win ? `${Math.max(won, needed)}:${lost}` : `${won}:${Math.max(lost, needed)}`;
}
