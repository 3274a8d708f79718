import { Feature, type WebRequest } from '../Feature';
import { clock } from '../time/Clock';

const units = { seconds: 1, minutes: 60, hours: 3600, days: 86_400 };

/**
 * Moves the server's clock, and all clients follow: `/clock?days=1`, also with `hours`, `minutes` and
 * `seconds`.
 */
function move({ query }: WebRequest): string {
  const parts = Object.entries(units).map(([unit, length]) => Number(query.get(unit)) * length);
  const by = parts.reduce((sum, part) => sum + part, 0);
  if (!(by > 0)) return 'The clock only goes on.';
  clock.move(by);
  return `It is ${clock}.`;
}

export default new Feature().onWeb('/clock', move);
