/*
 * Hands out packs whose contents the player partly picks, either after a sale or, for the free
 * ones, on request. Both ways meet in `hand`, which makes its checks before it counts the pack and
 * gives the contents. The counts are kept in the event's run, so a limit holds for that run, and a
 * pack without an open event shows 0.
 */
import { runOf } from '../events/calendar';
import type { EventRun } from '../events/EventRun';
import { eventFeature } from '../events/eventKinds';
import { calendarListeners, tellChange } from '../events/tellEvents';
import type { Player } from '../Player';
import { giveAndShow, sumOf } from '../players/rewards';
import { sales } from '../players/sales';
import { vipOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';

/** The client's page. */
const packsToPick = 19;

/** Results. */
const success = 0;
const notOpen = 1;
const lowVip = 2;
const unknown = 3;
const noneLeft = 4;
const notPicked = 5;
const notFree = 6;

/** Packs from here on cost nothing; the others are sold under the same id. */
const firstFree = 10_000_000;

const packs = rowsOf('mydb_rmblibao_tbl');
const pools = ['选择道具奖池1', '选择道具奖池2', '选择道具奖池3'] as const;

/** The open event that offers a pack. */
function eventOf(player: Player, pack: number): EventRun | null {
  // A pack may name several events, separated by '|'; the first in that order with a run for this
  // player is used. The pack must be in the table.
  const events = packs.get(pack)!.活动主id.split('|').map(Number);
  return events.flatMap((id) => runOf(player, id) ?? [])[0] ?? null;
}

const boughtOf = (run: EventRun | null, pack: number) => run?.taken.get(pack) ?? 0;

const isLeft = (run: EventRun, pack: number) =>
  boughtOf(run, pack) < Number(packs.get(pack)!.可购买次数);

/** The choice has two digits for each pool, the last ones for the first. */
function contentsOf(row: gameTables.mydb_rmblibao_tbl, choice: number): string {
  // Pools marked '0' are dropped before the digits are read, so an unused pool takes up no digits.
  const open = pools.map((pool) => row[pool]!).filter((pool) => pool !== '0');
  const picked = open.map((pool, place) => {
    // With two open pools, 302 picks the second item of the first pool (302 % 100 = 2) and the
    // third of the second (302 / 100, rounded down). Picks start at 1, so 00 is refused just like
    // a number beyond the end of the pool.
    const pick = Math.floor(choice / 100 ** place) % 100;
    return pool.split('|')[pick - 1] ?? refuse(notPicked);
  });
  return sumOf(row.奖励道具, ...picked);
}

function hand(player: Player, pack: number, choice: number): void {
  const row = packs.get(pack) ?? refuse(unknown);
  const run = eventOf(player, pack) ?? refuse(notOpen);
  if (vipOf(player) < Number(row.VIP限制)) refuse(lowVip);
  if (!isLeft(run, pack)) refuse(noneLeft);
  // Has to come before the count is raised: a wrong choice is refused here and must not use up one
  // of the player's packs.
  const contents = contentsOf(row, choice);
  const boughttimes = boughtOf(run, pack) + 1;
  run.taken.set(pack, boughttimes);
  const packinfo = { rechargeindex: pack, boughttimes };
  player.send('28.15', 'pbSyncSingleLuaOARechargPackInfo', { packinfo });
  giveAndShow(player, contents);
  tellChange(player, run);
}

function sendPacks(player: Player): void {
  const infos = [...packs.keys()].map((pack) => {
    return { rechargeindex: pack, boughttimes: boughtOf(eventOf(player, pack), pack) };
  });
  player.send('28.14', 'pbSyncAllLuaOARechargPackInfo', { infos });
}

for (const id of packs.keys()) {
  if (id < firstFree) sales.give({ id }, (player, _goods, exts) => hand(player, id, Number(exts)));
}

// A change of the calendar can open or close events, which changes the run that the counts are
// read from.
calendarListeners.push(sendPacks);

/** Packs with contents that the player picks, some of them free. */
export default eventFeature(packsToPick, {
  waits: (player, run) =>
    [...packs.keys()].some(
      (pack) => pack >= firstFree && eventOf(player, pack) === run && isLeft(run, pack),
    ),
})
  .onReady(sendPacks)
  .on('28.16', 'pbQueryLuaOAFreePack', (player, { recharindex, chooseval }) => {
    // Packs below this id are handed out by their sale; without this check a request could get
    // them unpaid.
    if (recharindex < firstFree) refuse(notFree);
    hand(player, recharindex, chooseval);
    player.result('28.16', success);
  });
