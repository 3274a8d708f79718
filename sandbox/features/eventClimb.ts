/*
 * Runs a plan in which goals of seven days give points, and the points open boxes on a page of
 * their own. Goals are entries of the day events; `doneIn` measures them against the counts kept
 * in `before` for the plan's run, and `pointsOf` adds up the finished ones. `sendPlan` reports
 * both to the client, when asked and again after a relevant deed or a change of the calendar.
 */
import { openRuns } from '../events/calendar';
import type { EventRun } from '../events/EventRun';
import { eventFeature, eventKinds } from '../events/eventKinds';
import type { Entry } from '../events/rows';
import { calendarListeners, tellChange } from '../events/tellEvents';
import type { Player } from '../Player';
import { deeds } from '../players/deedKinds';
import { deedListeners, doneOf } from '../players/deeds';
import { inIngots, pay } from '../players/rewards';
import { vipOf } from '../players/wealth';
import { refuse } from '../Refusal';

/** The client's pages: the boxes that points open, and the days. */
const track = 5;
const days = [31, 32, 33, 34, 35, 36, 37];

/** The group of the entries that are bought. */
const offers = '4';

const vipTooLow = 6;
const tooPoor = 18;

/** As far as somebody has come counts also from before the plan. */
const heights: number[] = [deeds.stages, deeds.level, deeds.heroLevel, deeds.towerFloor];

/** What a player had done when the plan began. */
const before = new WeakMap<EventRun, Map<number, number>>();

const planOf = (player: Player) => openRuns(player, { kind: track })[0];

const isOffer = ({ row }: Entry) => row['类型数字|Digital'] === offers;

/**
 * The first call for a run that asks for a deed outside `heights` stores the counts of all deeds,
 * and later calls subtract them: 3 then and 5 now give 2. Whatever was done before that call does
 * not count. The run object is the key, so another run gets a starting point of its own.
 */
function doneIn(player: Player, plan: EventRun, deed: number): number {
  if (heights.includes(deed)) return doneOf(player, deed);
  const known = Object.values(deeds).map((one) => [one, doneOf(player, one)] as const);
  const counts = before.get(plan) ?? new Map(known);
  before.set(plan, counts);
  return doneOf(player, deed) - (counts.get(deed) ?? 0);
}

/**
 * Without an open plan no goal is done, not even a height that was reached long ago.
 */
function isDone(player: Player, { keys: [needed = 0, deed = 0] }: Entry): boolean {
  const plan = planOf(player);
  return !!plan && doneIn(player, plan, deed) >= needed;
}

/** The goals of the days that have begun. */
const goalsOf = (player: Player) =>
  days
    .flatMap((kind) => openRuns(player, { kind }))
    .flatMap(({ row }) => row.entries)
    .filter((entry) => !isOffer(entry));

/**
 * Worked out anew from the finished goals on each call, so it makes no difference whether their
 * rewards have been taken.
 */
function pointsOf(player: Player): number {
  const done = goalsOf(player).filter((goal) => isDone(player, goal));
  return done.reduce((sum, { keys: [, , points = 0] }) => sum + points, 0);
}

function sendPlan(player: Player): void {
  const plan = planOf(player);
  // Several goals may count the same deed, and the set sends it once. Type 0 is used for the
  // points.
  const kinds = new Set(goalsOf(player).map(({ keys: [, deed = 0] }) => deed));
  const counts = [...kinds].map((conditiontype) => ({
    conditiontype,
    data: plan ? doneIn(player, plan, conditiontype) : 0,
  }));
  player.send('13.41', 'stClimbingPlanInfomation', {
    climbingisopen: !!plan,
    climbingver: plan?.row.window ?? 0,
    infos: [{ conditiontype: 0, data: pointsOf(player) }, ...counts],
  });
}

deedListeners.push((player, deed) => {
  if (!planOf(player)) return;
  // Offers must be left out before this test, because their second key is a VIP level and could
  // equal the number of a deed.
  const counts = ({ keys }: Entry) => keys[1] === deeds[deed];
  const runs = days.flatMap((kind) => openRuns(player, { kind }));
  const changed = runs.filter(({ row }) => row.entries.some((one) => !isOffer(one) && counts(one)));
  if (changed.length === 0) return;
  sendPlan(player);
  for (const run of changed) tellChange(player, run);
});

calendarListeners.push(sendPlan);

// An offer's keys are a price and a VIP level, where a goal has a needed count and a deed. The
// level is checked before paying, so a refusal costs nothing; 2 copies at 40 take 80 ingots.
for (const kind of days) {
  eventKinds.set(kind, {
    isReady: (player, entry) => isOffer(entry) || isDone(player, entry),
    isOffer: (entry) => isOffer(entry) && entry.keys[0] !== 0,
    charge(player, { row, keys: [price = 0, vip = 0] }, copies) {
      if (row['类型数字|Digital'] !== offers) return;
      if (vipOf(player) < vip) refuse(vipTooLow);
      if (price > 0) pay(player, inIngots(price * copies), tooPoor);
    },
  });
}

/** Goals for seven days in a row; their points open boxes. */
export default eventFeature(track, {
  isReady: (player, { keys: [needed = 0] }) => pointsOf(player) >= needed,
}).on('13.41', 'stClimbingPlanInfomation', sendPlan);
