import { StrTools } from '#src/game/bry/render/sysTools/utils/StrTools';
import type { SkillInfo } from '../tpl/SkillTpl';

/** When the parts of a hunter's blow begin, in milliseconds of the cycle; none for those it lacks. */
export interface HuntTimes {
  moveTo?: number;
  cast: number;
  moveBack?: number;
  fire?: number;
  hit: number;
  /** When the next hunter begins. */
  next: number;
  /** The longest flight of the cycle so far. */
  flight: number;
}

/** What the times of a blow follow from. */
export type HuntSkill = Pick<
  SkillInfo,
  | 'isRange'
  | 'dmgDelay'
  | 'retDelay'
  | 'flyEff'
  | 'flyEffDelay'
  | 'flyT'
  | 'infectionHit'
  | 'finishOffT'
>;

/** How long a hunter runs to its prey, or longer when the skill has a leap of its own, and back. */
const runTime = 300;

/** After the last part of the damage. */
const pause = 500;

/** Takes the lengths of the move to the prey and of the cast; `flight` is the longest one so far. */
export function huntTimes(
  skill: HuntSkill,
  { move, cast }: { move: number; cast: number },
  start: number,
  flight = 0,
): HuntTimes {
  const delays = StrTools.splitAsInt(skill.dmgDelay, '|');
  const damage = (delays[0] ? delays.reduce((sum, delay) => sum + delay) : 0) + pause;
  if (skill.isRange) return fromAfar(skill, start, start + cast, flight, damage);
  const arrival = start + Math.max(runTime, move);
  return { moveTo: start, ...atClose(skill, arrival, arrival + cast, damage), flight };
}

function atClose({ retDelay, finishOffT }: HuntSkill, cast: number, end: number, damage: number) {
  const hit = end + retDelay;
  const next = Math.max(hit + damage, end + runTime) + finishOffT;
  return { cast, moveBack: end, hit, next };
}

function fromAfar(
  { retDelay, finishOffT, flyEff, flyEffDelay, flyT, infectionHit }: HuntSkill,
  cast: number,
  castEnd: number,
  before: number,
  damage: number,
): HuntTimes {
  const flies = flyEff !== '0';
  const leave = castEnd + (flies ? flyEffDelay : 0);
  // As in a battle, delays count from the end of the cast when the missile arrives before it.
  const hit = Math.max(castEnd, leave + (flies ? flyT : 0)) + retDelay;
  const flown = (flies ? flyT : 0) + damage;
  const flight = Math.max(before, flown);
  const next = leave + (infectionHit ? flown : 0) + flight + finishOffT;
  return { cast, ...(flies && { fire: leave }), hit, next, flight };
}
