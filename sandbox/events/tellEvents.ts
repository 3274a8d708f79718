import type { Player } from '../Player';
import { openRuns } from './calendar';
import type { EventRun } from './EventRun';
import { eventKinds } from './eventKinds';
import type { Entry } from './rows';

const takenOf = (run: EventRun, { number }: Entry) => run.taken.get(number) ?? 0;

/** How often a player can have an entry. */
export function limitOf({ row }: EventRun, { limit }: Entry): number {
  return limit || (eventKinds.get(row.kind)!.isShop ? Number.POSITIVE_INFINITY : 1);
}

export const isTaken = (run: EventRun, entry: Entry) => takenOf(run, entry) >= limitOf(run, entry);

export function isReady(player: Player, run: EventRun, entry: Entry): boolean {
  const rule = eventKinds.get(run.row.kind)!.isReady;
  return rule ? rule(player, entry, run) : run.counted >= entry.keys[0]!;
}

/** Whether an entry calls for the player: he has earned it. */
export function waits(player: Player, run: EventRun, entry: Entry): boolean {
  const isOffer = eventKinds.get(run.row.kind)!.isOffer?.(entry);
  return !isOffer && !isTaken(run, entry) && isReady(player, run, entry);
}

const hasDot = (player: Player, run: EventRun) =>
  eventKinds.get(run.row.kind)!.waits?.(player, run) ??
  run.row.entries.some((entry) => waits(player, run, entry));

/** One bit for each entry of which it is true. */
function bitsOf({ row }: EventRun, test: (entry: Entry) => boolean): number {
  const bits = row.entries.map((entry) => (test(entry) ? 1 << (entry.number - 1) : 0));
  return bits.reduce((all, bit) => all | bit, 0);
}

/** Tells the state of an event. */
export function sendState(player: Player, run: EventRun): void {
  const { row, counted, period } = run;
  const { left, more } = eventKinds.get(row.kind)!;
  player.send('28.22', 'stQueryDetailOAInfo_RET', {
    ...period,
    mainid: row.window,
    subid: row.id,
    dbindexvalue: counted,
    awardedBit: bitsOf(run, (entry) => isTaken(run, entry)),
    canAwardBit: bitsOf(run, (entry) => waits(player, run, entry)),
    infos: row.entries.map((entry) => ({
      subid: entry.number,
      nAwardedTime: takenOf(run, entry),
      value: entry.keys[0]!,
      oavalue: left?.(player, entry, run) ?? 0,
    })),
    ...more?.(player, run),
  });
}

/** Run when events of a player may have begun or ended. */
export const calendarListeners: ((player: Player) => void)[] = [];

/** Tells which windows have an event, and where something waits. */
export function sendWindows(player: Player): void {
  const runs = openRuns(player);
  const windows = new Set(runs.map(({ row }) => row.window));
  const infos = [...windows].map((mainid) => {
    const own = runs.filter(({ row }) => row.window === mainid);
    return { mainid, reddot: Number(own.some((run) => hasDot(player, run))) };
  });
  player.send('28.4', 'stNoticeOAInitInfo', { infos });
}

/** Tells which events of a window are open. The climbing plan opens every day that it hears of. */
export function sendWindow(player: Player, mainid: number): void {
  const infos = openRuns(player, { window: mainid }).map((run) => {
    return { subid: run.row.id, isopen: 1, hasdot: Number(hasDot(player, run)) };
  });
  player.send('28.20', 'stLeftRedDot', { mainid, infos });
}

/** Tells all about an event after something in it has changed. */
export function tellChange(player: Player, run: EventRun): void {
  sendState(player, run);
  const runs = openRuns(player).filter((one) => hasDot(player, one));
  const values = [...new Set(runs.map(({ row }) => row.window))];
  player.send('28.10', 'stSendOAState', { dottype: 1, values });
}

/** Counts it for the open events of a kind: so often, or so much, once more. */
export function countForEvents(player: Player, kind: number, by = 1): void {
  for (const run of openRuns(player, { kind })) {
    run.counted += by;
    tellChange(player, run);
  }
}
