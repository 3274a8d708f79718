import { seconds } from '../seconds';
import { Cycle } from '../time/Cycle';
import { day, monday } from '../time/zone';

/** The periods of a championship. */
export const [trials, top32, top4] = [0, 1, 2];

/** The steps of a round. */
export const [prepare, bet, fight] = [0, 1, 2];

/** The period of each round. */
const rounds = [trials, trials, top32, top32, top32, top4, top4];

/** The round of the last fight. */
export const final = rounds.length - 1;

/** Seconds of each step, and those between two championships. */
const steps = [45, 110, 75];
const rest = 190;

/** How long a championship and the rest after it take. */
export const whole = rounds.length * steps.reduce((sum, one) => sum + one, 0) + rest;

/** The first championship begins with the server. */
export const cycle = new Cycle([...rounds.flatMap(() => steps), rest], seconds());

/** All steps of a championship, and the rest. */
const phases = rounds.length * steps.length + 1;

/** Where a championship stands; all is over in the round after the last. */
export interface Moment {
  round: number;
  step: number;
}

export const now = (): Moment => momentOf(cycle.phase);
export const isOpen = (moment = now()): boolean => moment.round < rounds.length;

/** The period of a round, and the place of the round in it. */
export function roundOf(round: number): { period: number; index: number } {
  const period = rounds[round]!;
  return { period, index: round - rounds.indexOf(period) };
}

/** The second in which the next championship begins. */
export const nextOpening = (): number => cycle.beginOf((cycle.round + 1) * phases);

/** Championships follow each other quickly here: that of Sunday evening at eight, or the next one, is rewarded. */
const payday = new Cycle([7 * day], monday + 6 * day + 20 * 3600);
export const isRewarded = (): boolean => payday.after(endOf(cycle.round - 1)) <= endOf(cycle.round);

/** The second after the last fight of a championship. */
const endOf = (round: number) => cycle.beginOf((round + 1) * phases - 1);

/** The second in which the next such moment begins; that of the next one at all, if none is such. */
export function next(isWanted: (moment: Moment) => boolean): number {
  const coming = Array.from({ length: phases }, (_, index) => cycle.number + 1 + index);
  const number = coming.find((one) => isWanted(momentOf(one % phases))) ?? coming[0]!;
  return cycle.beginOf(number);
}

function momentOf(phase: number): Moment {
  return { round: Math.floor(phase / steps.length), step: phase % steps.length };
}
