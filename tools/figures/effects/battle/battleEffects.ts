import { readRows } from '../../../tables/readRows';
import type { Effect } from '../Effect';
import { hit } from './blows';
import { cast, eruption, fall, field, flight, help } from './deeds';
import { type Ink, inkOf } from './inks';
import { statuses } from './statuses';

interface Row {
  id: string;
  part: string;
  camp: string;
  /** A weapon, or the name of a status. */
  art: string;
  strength: string;
  /** A glyph that tells the skill from others. */
  sign: string;
}

type Recipe = (ink: Ink, art: string, strength: number, sign: string) => Effect;

const recipes: Record<string, Recipe> = { hit, flight, cast, help, field, eruption, fall };

/** What the list of battle effects asks for, by number; those made of frames are drawn elsewhere. */
export function battleEffects(): [id: string, effect: Effect][] {
  return readRows<Row>('battleEffects')
    .filter(({ part }) => part !== 'status frames')
    .map(({ id, part, camp, art, strength, sign }) => {
      const recipe = part === 'status' ? statuses[art] : undefined;
      if (recipe) return [id, recipe(Number(strength))];
      return [id, recipes[part]!(inkOf(camp), art, Number(strength), sign)];
    });
}
