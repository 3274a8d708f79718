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

/** How long a hunter runs to its prey. */
const runTime = 300;

/** After the last part of the damage. */
const pause = 500;

/** `cast` is the length of the cast, `flight` the longest flight so far. */
export function huntTimes(skill: HuntSkill, cast: number, start: number, flight = 0): HuntTimes {
  const delays = StrTools.splitAsInt(skill.dmgDelay, '|');
  const damage = (delays[0] ? delays.reduce((sum, delay) => sum + delay) : 0) + pause;
  return skill.isRange
    ? fromAfar(skill, start, start + cast, flight, damage)
    : atClose(skill, start, start + runTime + cast, flight, damage);
}

function atClose(
  { retDelay, finishOffT }: HuntSkill,
  moveTo: number,
  moveBack: number,
  flight: number,
  damage: number,
): HuntTimes {
  const hit = moveBack + retDelay;
  const next = Math.max(hit + damage, moveBack + runTime) + finishOffT;
  return { moveTo, cast: moveTo + runTime, moveBack, hit, next, flight };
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
  const hit = leave + (flies ? flyT : 0) + retDelay;
  const flown = (flies ? flyT : 0) + damage;
  const flight = Math.max(before, flown);
  const next = leave + (infectionHit ? flown : 0) + flight + finishOffT;
  return { cast, ...(flies && { fire: leave }), hit, next, flight };
}
