import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Sandbox } from '../Sandbox';
import { clock } from '../time/Clock';
import { Cycle } from '../time/Cycle';
import { Moments } from '../time/Moments';
import { openedAt } from '../time/opening';
import { day } from '../time/zone';
import { EventRun } from './EventRun';
import { eventKinds } from './eventKinds';
import { type EventRow, eventRows } from './rows';

/** After four weeks the events begin anew. */
const month = 28 * day;
const eventCycle = new Cycle([month]);

/** Those that are always open close for the last minute, so that their end has its consequences. */
const pause = 60;
export const lastMinutes = new Cycle([month - pause, pause]);

/** When a tester has an event begin or end. */
export const moments = new Moments();

/** The last run of each event. */
const runs = new PlayerState(() => new Map<number, EventRun>());

/** Windows with two editions of the same, the plan of seven days; one is open at a time. */
const firstEdition = 5;
const secondEdition = 6;

/** When the calendar has the event open; for "rich" accounts that is nearly always. */
function plan(player: Player, { window, from, days }: EventRow): [begins: number, ends: number] {
  const { begins, ends } = eventCycle;
  const middle = (begins + ends) / 2;
  if (player.kind === 'rich') {
    return [
      window === secondEdition ? middle : begins,
      window === firstEdition ? middle : ends - pause,
    ];
  }
  const first = [firstEdition, secondEdition].includes(window) ? monthOf(player.server) : begins;
  return [first + from * day, first + (from + days) * day];
}

/** The beginning of the present month of a server, which counts from its opening. */
function monthOf(server: Sandbox): number {
  const opened = openedAt(server);
  return opened + Math.floor((clock.now - opened) / month) * month;
}

/** The run of an event that is open now. */
export function runOf(player: Player, id: number): EventRun | null {
  const row = eventRows.get(id);
  if (!row || !eventKinds.has(row.kind)) return null;
  const known = runs.of(player).get(id);
  if (known?.isOpen) return known;
  const run = new EventRun(row, ...plan(player, row));
  // One that was ended before its time stays closed until the calendar opens it again.
  if (!run.isOpen || (known && known.begins >= run.begins)) return null;
  runs.of(player).set(id, run);
  return run;
}

/** All runs that are open for the player now, of one window or of one kind. */
export function openRuns(player: Player, wanted: { window?: number; kind?: number } = {}) {
  const rows = [...eventRows.values()].filter(
    ({ window, kind }) => window === (wanted.window ?? window) && kind === (wanted.kind ?? kind),
  );
  return rows.flatMap(({ id }) => runOf(player, id) ?? []);
}

/** The present run of an event, or the last one until it begins anew. */
export function lastRun(player: Player, row: EventRow): EventRun | null {
  const run = runOf(player, row.id) ?? runs.of(player).get(row.id);
  const [begins] = plan(player, row);
  return run && (run.begins >= begins || begins > clock.now) ? run : null;
}

/** How many days the event has gone on by the calendar; all of them until it begins anew. */
export function daysGone({ from, days }: EventRow): number {
  const gone = (clock.now - eventCycle.begins) / day - from;
  return gone < 0 ? days : Math.min(gone, days);
}

/** The ended events of a player, each once. */
export function closeRuns(player: Player): EventRun[] {
  const ended = [...runs.of(player).values()].filter((run) => !run.isOpen && !run.isClosed);
  for (const run of ended) run.isClosed = true;
  return ended;
}

/** Opens the event for so many seconds from now on, or has it end then; with 0 it ends at once. */
export function setEnd(player: Player, row: EventRow, length: number): void {
  const { now } = clock;
  const run = runOf(player, row.id) ?? new EventRun(row, now, now);
  run.ends = now + length;
  run.isClosed = false;
  runs.of(player).set(row.id, run);
  if (length > 0) moments.add(run.ends);
}
