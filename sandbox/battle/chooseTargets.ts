import type { Dice } from './Dice';
import type { Skill } from './skills';
import type { Unit } from './Unit';

/** Front and back of one lane are this many places apart. */
const lanes = 3;

/** The units that a skill meets, out of those alive on the side that it is for. */
export function chooseTargets(
  { choice, count }: Skill,
  caster: Unit,
  side: readonly Unit[],
  dice: Dice,
): Unit[] {
  const front = side.filter(({ place }) => place < lanes);
  const back = side.filter(({ place }) => place >= lanes);
  switch (choice) {
    case 'self':
      return [caster];
    case 'all':
      return [...side];
    case 'front':
      return front.length > 0 ? front : back;
    case 'back':
      return back.length > 0 ? back : front;
    case 'near':
      return [...side].sort((a, b) => distance(caster, a) - distance(caster, b)).slice(0, count);
    case 'lane': {
      const [first] = dice.pick(side, 1);
      return side.filter(({ place }) => place % lanes === first!.place % lanes);
    }
    case 'weakest':
      return [...side].sort((a, b) => health(a) - health(b)).slice(0, count);
    case 'strongest':
      return [...side].sort((a, b) => b.attack - a.attack).slice(0, count);
    default:
      return dice.pick(side, count);
  }
}

function health({ life, fighter }: Unit): number {
  return life / fighter.life;
}

/** Those in front come before those behind, then those of the own lane. */
function distance(from: Unit, to: Unit): number {
  const way = Math.abs((from.place % lanes) - (to.place % lanes));
  return (to.place >= lanes ? lanes : 0) + way;
}
