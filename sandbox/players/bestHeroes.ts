import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { type Hero, heroesOf, templates } from './heroes';
import { Resident } from './Resident';
import { powerOf } from './strength';

export interface BestHero {
  hero: Hero;
  power: number;
}

/** The rankings of the best heroes of the camps, from this one on. */
export const firstCamp = 7;
export const camps = 6;

/** Those of the residents, who never grow, by the rankings. */
const known = new PlayerState(() => new Map<number, BestHero | undefined>());

/** The strongest hero of the camp that a ranking is about. */
export function bestOf(player: Player, kind: number): BestHero | undefined {
  if (!(player instanceof Resident)) return find(player, kind - firstCamp);
  const all = known.of(player);
  if (!all.has(kind)) all.set(kind, find(player, kind - firstCamp));
  return all.get(kind);
}

function find(player: Player, camp: number): BestHero | undefined {
  const own = heroesOf(player).filter(({ cardid }) => Number(templates.get(cardid)!.阵营) === camp);
  const all = own.map((hero) => ({ hero, power: powerOf(player, hero) }));
  return all.sort((a, b) => b.power - a.power)[0];
}
