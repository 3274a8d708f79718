import type { Sprite } from '#engine';
import { keepPlaces } from '#src/game/bry/render/sysTools/comp/keepPlaces';
import type { Claim } from './runtime/ClaimCell';

/** The rewards for a list: when it is opened, those that were taken come last. */
export function takenLast(list: Sprite, claims: readonly Claim[]): Claim[] {
  const taken = ({ state }: Claim) => Number(state === 'taken');
  const inOrder = claims.toSorted((a, b) => taken(a) - taken(b));
  return keepPlaces(list, inOrder, ({ text }) => text);
}
