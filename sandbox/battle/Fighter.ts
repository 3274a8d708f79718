import type { Values } from './values';

/** A skill that somebody has. */
export interface KnownSkill {
  id: number;
  level: number;
  /** What refining adds to its power, as a share of the caster's attack. */
  refined?: number;
}

/** Somebody who is sent into a battle: a hero, a monster or a relic. */
export interface Fighter {
  /** Hero or monster id; the number of a relic. */
  id: number;
  level: number;
  /** 0 to 2 in front, 3 to 5 behind them; -1 for a relic. */
  place: number;
  life: number;
  /** The share of the life that is left when the battle begins; all of it, if nothing is said. */
  health?: number;
  attack: number;
  defence: number;
  speed: number;
  /** The ordinary attack, the great skill, and what the fighter simply has. */
  skills: KnownSkill[];
  /** Everything else that it is able to, such as to dodge. */
  values: Values;
  canFall: boolean;
  /** Of heroes and monsters, as their tables number it. */
  job?: number;
  /** Body model and skin, 0 for none. */
  model: number;
  skin: number;
  /** Whose hero it is, and which of his heroes. */
  owner?: number;
  hero?: number;
}
