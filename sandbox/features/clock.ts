import { Feature, type WebRequest } from '../Feature';
import { clock } from '../time/Clock';

const units = { seconds: 1, minutes: 60, hours: 3600, days: 86_400 };

/** More takes minutes: everything on the way happens. */
const farthest = 100 * units.days;
const tooFar = 'Only 100 days at a time.';

/**
 * Moves the server's clock, and all clients follow: `/clock?days=1`, also with `hours`, `minutes` and
 * `seconds`, up to a hundred days at a time.
 */
function move({ query }: WebRequest): string {
  const parts = Object.entries(units).map(([unit, length]) => Number(query.get(unit)) * length);
  const by = parts.reduce((sum, part) => sum + part, 0);
  if (!(by > 0)) return 'The clock only goes on.';
  if (by > farthest) return tooFar;
  clock.move(by);
  return `It is ${clock}.`;
}

/** Follows the time of a page, which tools step on and hold: `/clock/along?ms=-150`. */
function goAlong({ query }: WebRequest): string {
  const by = (Number(query.get('ms')) || 0) / 1000;
  if (Math.abs(by) > farthest) return tooFar;
  clock.goAlong(by);
  return '';
}

/** The time of the page stands still until the server goes along with it again. */
function stop(): string {
  clock.stop();
  return '';
}

export default new Feature()
  .onWeb('/clock', move)
  .onWeb('/clock/along', goAlong)
  .onWeb('/clock/stop', stop);
