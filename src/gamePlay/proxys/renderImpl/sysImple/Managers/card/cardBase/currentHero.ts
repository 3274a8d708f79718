import type { Card } from './Card';

/** The hero of the hero screen: what the windows and items around it do is meant for this one. */
export const currentHero = {
  card: null as Card | null,

  /** -1 without a hero. */
  get id(): number {
    return this.card?.OnlyID ?? -1;
  },
};
