import type { Look, Weapon } from '../../../art/figure/Look';
import type { Motion } from '../Motion';
import { bored, dash, idle, run, start } from './calm';
import { beaten, die } from './harm';
import { call, leap, rise, volley } from './skills';
import { chop, flick, shoot, slash, thrust } from './strokes';

/** How each weapon strikes, and what its bearer does for a great deed. */
const arts: Record<Weapon, { attack: Motion; skill: Motion }> = {
  none: { attack: slash, skill: leap },
  sword: { attack: slash, skill: leap },
  axe: { attack: chop, skill: leap },
  ladle: { attack: slash, skill: leap },
  spear: { attack: thrust, skill: leap },
  bow: { attack: shoot, skill: volley },
  staff: { attack: flick, skill: rise },
  fan: { attack: flick, skill: rise },
  lute: { attack: flick, skill: rise },
  gourd: { attack: flick, skill: rise },
  brush: { attack: flick, skill: rise },
  lantern: { attack: flick, skill: rise },
  umbrella: { attack: flick, skill: rise },
  flute: { attack: flick, skill: rise },
  whisk: { attack: flick, skill: rise },
};

/** The animations of a figure by the names that the tables use. */
export function motionsOf(look: Look): Record<string, Motion> {
  return {
    idle,
    run,
    ...arts[look.weapon],
    cast1: call,
    cast2: dash,
    beaten,
    die,
    start,
    bored: bored[look.mood],
  };
}

/**
 * Milliseconds from the start of a figure's motion to the moment at which it takes effect; none for
 * a motion that strikes nobody. The delays of the skills that play the motion follow from it.
 */
export function impactOf(look: Look, motion: string): number | null {
  const { impact } = motionsOf(look)[motion] ?? {};
  return impact === undefined ? null : Math.round(impact * 1000);
}
