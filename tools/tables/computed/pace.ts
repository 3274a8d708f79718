import { expFor } from './roleLevels';

export const lastStage = 100;
export const stagesOfChapter = 10;

/** An hour of hunting brings the party a level, wherever it hunts. */
const minutesPerLevel = 60;

/** A full party. */
const heroes = 6;

/** Goods that make the role and the party stronger, with how much of each. */
export interface Growth {
  exp: number;
  heroExp: number;
  gold: number;
  insight: number;
}

/** The levels of a role and of its heroes when they beat a stage. */
export const roleLevelAt = (stage: number) => Math.min(lastStage, 2 + stage);
export const heroLevelAt = (stage: number) => 5 + stage;

/** What the party earns in a minute. */
export function earningsAt(stage: number): Growth {
  return shareOf(stage, 1 / minutesPerLevel);
}

/**
 * What the boss of a stage leaves. The first ones raise the party by a whole level, that of stage 35
 * by half of one: more and more comes from hunting.
 */
export function spoilsAt(stage: number): Growth {
  return shareOf(stage, 1 / (1 + (stage / 35) ** 3));
}

/** A part of what takes the role and the party from one stage to the next. */
function shareOf(stage: number, share: number): Growth {
  const level = heroLevelAt(stage);
  const heroExp = 30 * level * (0.5 + level / 20) * heroes;
  return {
    exp: tidy(expFor(roleLevelAt(stage)) * share),
    heroExp: tidy(heroExp * share),
    gold: tidy(2.5 * heroExp * share),
    insight: tidy(6 * level * heroes * share),
  };
}

/** Two digits are enough to read. */
function tidy(value: number): number {
  const unit = 10 ** Math.max(0, Math.floor(Math.log10(value)) - 1);
  return Math.max(1, Math.round(value / unit) * unit);
}
