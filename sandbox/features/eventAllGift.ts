import { openRuns } from '../events/calendar';
import type { EventRun } from '../events/EventRun';
import { eventFeature } from '../events/eventKinds';
import { type Entry, eventRows } from '../events/rows';
import { isTaken, tellChange } from '../events/tellEvents';
import type { Player } from '../Player';
import { giveAndShow } from '../players/rewards';
import { sales } from '../players/sales';
import { refuse } from '../Refusal';
import { ServerState } from '../ServerState';
import { clock } from '../time/Clock';

/** The client's page. */
const forEverybody = 20;

/** The entries that are sold; the others are given when enough of them are. */
const sold = 19;

const noneLeft = 1;

const isPack = ({ row }: Entry) => Number(row['类型|conditionType']) === sold;

/** What players have bought, and when. */
const purchases = new ServerState((): { goods: number; second: number }[] => []);

/** Copies sold in this run of the event. The residents buy most of their part at the beginning. */
function soldOf(player: Player, { keys: [goods = 0, copies = 0] }: Entry, run: EventRun): number {
  const rest = (run.ends - clock.now) / (run.ends - run.begins);
  const residents = Math.floor(copies * 0.8 * (1 - rest ** 2));
  const bought = purchases
    .of(player.server)
    .filter((one) => one.goods === goods && one.second >= run.begins);
  return Math.min(copies, residents + bought.length);
}

function sell(player: Player, goods: number): void {
  const run = openRuns(player, { kind: forEverybody })[0] ?? refuse(noneLeft);
  const pack = run.row.entries.find((one) => isPack(one) && one.keys[0] === goods)!;
  const count = soldOf(player, pack, run);
  if (isTaken(run, pack) || count >= pack.keys[1]!) refuse(noneLeft);
  purchases.of(player.server).push({ goods, second: clock.now });
  run.taken.set(pack.number, (run.taken.get(pack.number) ?? 0) + 1);
  giveAndShow(player, pack.rewards);
  for (const one of player.server.online) {
    for (const theirs of openRuns(one, { kind: forEverybody })) tellChange(one, theirs);
  }
}

for (const { kind, entries } of eventRows.values()) {
  if (kind !== forEverybody) continue;
  for (const { keys } of entries.filter(isPack)) {
    const [id = 0] = keys;
    sales.give({ id }, (player) => sell(player, id));
  }
}

/** Packs for the whole server: the more are sold, the more those who have one get besides. */
export default eventFeature(forEverybody, {
  isReady: (player, entry, run) => {
    const [needed = 0, , group] = entry.keys;
    const pack = run.row.entries.find((one) => isPack(one) && one.keys[2] === group)!;
    return entry !== pack && isTaken(run, pack) && soldOf(player, pack, run) >= needed;
  },
  left: (player, entry, run) => (isPack(entry) ? entry.keys[1]! - soldOf(player, entry, run) : 0),
});
