import { closeRuns, lastMinutes, moments, runOf, setEnd } from '../events/calendar';
import type { EventRun } from '../events/EventRun';
import { eventKinds } from '../events/eventKinds';
import { eventRows } from '../events/rows';
import {
  calendarListeners,
  isReady,
  isTaken,
  limitOf,
  sendState,
  sendWindow,
  sendWindows,
  tellChange,
  waits,
} from '../events/tellEvents';
import { Feature, type WebRequest } from '../Feature';
import type { Player } from '../Player';
import { type Goods, giveAndShow, sumOf, timesOf } from '../players/rewards';
import { sendLeft } from '../players/untaken';
import { refuse, telling } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { clock } from '../time/Clock';
import { daily } from '../time/periods';

/** Results of a claim. */
const alreadyTaken = 2;
const wrong = 4;
const noneLeft = 5;
const notOpen = 9;
const tooEarly = 12;

/** Results of a question for a state. */
const noEvent = 2;
const eventOver = 4;

const lengths = { minutes: 60, hours: 3600, days: 86_400 };

function tellState(player: Player, { mainid, subid }: netData.stQueryDetailOAInfo): void {
  const run = runOf(player, subid);
  const thecode = eventRows.has(subid) ? eventOver : noEvent;
  if (run) sendState(player, run);
  else player.send('28.22', 'stQueryDetailOAInfo_RET', { thecode, mainid, subid });
}

function take(player: Player, { mainid, subid, num }: netData.stClickOAItem): void {
  const run = runOf(player, mainid) ?? refuse(notOpen);
  const entry = run.row.entries.find(({ number }) => number === subid) ?? refuse(wrong);
  const kind = eventKinds.get(run.row.kind)!;
  const copies = num || 1;
  const taken = run.taken.get(subid) ?? 0;
  if (isTaken(run, entry)) refuse(alreadyTaken);
  if (copies < 0 || taken + copies > limitOf(run, entry)) refuse(noneLeft);
  if (!isReady(player, run, entry)) refuse(tooEarly);
  kind.charge?.(player, entry, copies, run);
  run.taken.set(subid, taken + copies);
  player.send('28.12', 'stClickOAItem', { mainid, subid, num });
  giveAndShow(player, timesOf(entry.rewards, copies));
  tellChange(player, run);
}

/** Ended events have their consequences, and leave nothing behind that was earned. */
function endEvents(player: Player): void {
  for (const run of closeRuns(player)) {
    clock.at(run.ends - 1, () => sendLeft(player, '限时活动', untakenOf(player, run)));
    eventKinds.get(run.row.kind)!.end?.(player, run);
  }
}

function untakenOf(player: Player, run: EventRun): Goods {
  const kind = eventKinds.get(run.row.kind)!;
  if (kind.isShop) return '';
  const waiting = run.row.entries.filter((entry) => waits(player, run, entry));
  const goods = waiting.map((entry) => {
    const copies = limitOf(run, entry) - (run.taken.get(entry.number) ?? 0);
    kind.charge?.(player, entry, copies, run);
    return timesOf(entry.rewards, copies);
  });
  return sumOf(...goods);
}

/** The open windows, too, are told of what has begun or ended. */
function tellAll({ players, online }: Sandbox): void {
  players.forEach(endEvents);
  for (const player of online) tellCalendar(player);
}

function tellCalendar(player: Player): void {
  for (const listener of calendarListeners) listener(player);
  sendWindows(player);
  const windows = new Set([...eventRows.values()].map(({ window }) => window));
  for (const window of windows) sendWindow(player, window);
}

/**
 * Opens an event of a player or sets its end: `/event?username=t1&id=204&hours=2`, also with `days` and
 * `minutes`; without a time it ends at once.
 */
function set({ query }: WebRequest, sandbox: Sandbox): string {
  const player = sandbox.player(query.get('username') ?? '');
  const row = eventRows.get(Number(query.get('id')));
  if (!row || !eventKinds.has(row.kind)) {
    const known = [...eventRows.values()].filter(({ kind }) => eventKinds.has(kind));
    return `There are the events ${known.map(({ id }) => id).join(', ')}.`;
  }
  const parts = Object.entries(lengths).map(([unit, length]) => Number(query.get(unit)) * length);
  const length = parts.reduce((sum, part) => sum + part, 0);
  setEnd(player, row, length);
  endEvents(player);
  tellCalendar(player);
  return length > 0 ? `It is open for ${length} seconds.` : 'It is closed.';
}

/** Events that come and go; each kind says in a file of its own how its entries are earned. */
export default new Feature()
  .onReady(sendWindows)
  .onNext(daily, tellAll)
  .onNext(lastMinutes, tellAll)
  .onNext(moments, tellAll)
  .on('28.11', 'stQueryNewOAUI', (player, { mainid }) => sendWindow(player, mainid))
  .on('28.21', 'stQueryDetailOAInfo', tellState)
  .on('28.12', 'stClickOAItem', (player, body) => {
    const { mainid, subid } = body;
    const tell = (_: Player, code: number) =>
      player.send('28.12', 'stClickOAItem', { mainid, subid, code });
    telling(take, tell)(player, body);
  })
  .onWeb('/event', set);
