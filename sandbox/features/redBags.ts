/*
 * Lets members of a clan share red bags: a paid purchase puts one into the clan, members grab
 * parts of it, and residents join in so that bags also come and go without other players. Whatever
 * changes a bag ends in tellClan, which sends the new state to the clan's members who are online.
 * Sending is limited by kind and day; bags and their senders are kept with the clan.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { clanHappenings } from '../players/clanHappenings';
import { type Clan, clanListeners, clans, onlineOf } from '../players/clans';
import { idOf, nameOf, personOf } from '../players/people';
import { Resident } from '../players/Resident';
import {
  grab,
  kindOf,
  paidKind,
  presentBags,
  type RedBag,
  redBagKinds,
  redBagsOf,
  sendRedBag,
} from '../players/redBags';
import { coinsOf, give } from '../players/rewards';
import { sales } from '../players/sales';
import type { Draft } from '../protocol/Draft';
import { Refusal, refuse } from '../Refusal';
import { Limit } from '../time/Limit';
import { daily } from '../time/periods';

/** Results of sending. */
const [noMember, noKind, noneLeft, listFull] = [1, 2, 3, 5];

/** Results of grabbing. */
const [unknown, withoutClan] = [1, 4];

/**
 * Holds for bags that are paid for; residents stop sending much earlier, above twelve.
 */
const mostBags = 200;

/** Milliseconds until somebody of the clan has seen a new one. */
const notice = 2500;

const sent = new Limit(daily);

// ---- what clients see ----

function recordOf({ id, kind, sender, left, ends, grabs }: RedBag, clan: Clan) {
  // One grab becomes time,amount,sex,name and a semicolon, which also follows the last one. The
  // client gets all grabs of a bag as this one text.
  const lines = [...grabs].map(([one, { time, amount }]) => {
    const { sex } = personOf(one);
    return [time, amount, sex, nameOf(one)].join(',');
  });
  const record: Draft<netData.pbClanRedPackSingle> = {
    i64onlyid: id,
    delivername: nameOf(sender),
    deliversex: personOf(sender).sex,
    redpackindex: kind,
    leftresnum: left,
    clanid: clan.id,
    endtime: ends,
    grabinfo: lines.map((line) => `${line};`).join(''),
  };
  return record;
}

function sendAll(player: Player): void {
  const clan = clans.of(player);
  if (!clan) return;
  const bags = presentBags(clan);
  const infos = bags.map((bag) => recordOf(bag, clan));
  player.send('6.120', 'pbClanRedPackInfo', { infos, clanredpackcursize: bags.length });
}

function sendOwn(player: Player): void {
  // Holds the kinds that the player has sent in the present day, each with its number of times.
  const infos = [...sent.usedBy(player)].map(([redpackindex, delivertimes]) => {
    return { redpackindex, delivertimes };
  });
  player.send('6.121', 'pbClanRedPackPLayerInfo', { infos });
}

function tellClan(player: Player, clan: Clan, bag: RedBag): void {
  const change = {
    updatetype: 1,
    infos: [recordOf(bag, clan)],
    clanredpackcursize: presentBags(clan).length,
  };
  for (const one of onlineOf(player.server, clan)) one.send('6.120', 'pbClanRedPackInfo', change);
}

// ---- sending ----

/** Puts a bag that was paid for into the clan; whoever may send none keeps the money. */
function deliver(player: Player, kind: number): void {
  const tell = (errcode: number) =>
    player.send('6.117', 'pbDeliverClanRedPack', {
      redpackindex: kind,
      delivertimes: sent.used(player, kind),
      errcode,
    });
  try {
    const clan = clans.of(player) ?? refuse(noMember);
    const row = redBagKinds.get(kind) ?? refuse(noKind);
    if (presentBags(clan).length >= mostBags) refuse(listFull);
    // Comes after the other checks because it uses up one of the day's turns, which a refusal for
    // another reason must not cost.
    sent.use(player, Number(row.发放次数), noneLeft, { what: kind });
    const bag = sendRedBag(clan, player, kind);
    give(player, coinsOf(row.获得奖励));
    tell(0);
    tellClan(player, clan, bag);
    // By then clients have had time to show the bag. The turn 0 picks the first resident who has
    // no part yet, and unref lets the process end without waiting for the timer.
    setTimeout(() => join(player, clan, 0), notice).unref();
  } catch (error) {
    // The client learns the code here, and the error goes on to the sale, which must fail too so
    // that no money is taken.
    if (error instanceof Refusal) tell(error.code);
    throw error;
  }
}

// ---- grabbing ----

function take(player: Player, { i64onlyid }: netData.pbGrabClanRedPack): void {
  const clan = clans.of(player);
  const bag = clan && redBagsOf(clan).all.find(({ id }) => id === Number(i64onlyid));
  // With a bag the answer is that of grab; without one it depends on whether the player has a clan
  // at all.
  const errcode = bag ? grab(bag, player) : clan ? unknown : withoutClan;
  player.send('6.119', 'pbGrabClanRedPackRet', {
    i64onlyid: Number(i64onlyid),
    grabnum: bag?.grabs.get(player)?.amount ?? 0,
    restype: Number(redBagKinds.get(bag?.kind ?? 0)?.资源类型 ?? 0),
    errcode,
  });
  // Code 0 can only come from grab, so clan and bag exist here. After a failure the player alone
  // gets the whole list, since his view may be out of date.
  if (errcode === 0) tellClan(player, clan!, bag!);
  else sendAll(player);
}

function sendChart(player: Player): void {
  const clan = clans.of(player);
  const senders = clan ? [...redBagsOf(clan).senders] : [];
  const infos = senders.map(([one, { value, count }]) => {
    const about = { playername: nameOf(one), btsex: personOf(one).sex, dwonlyid: idOf(one) };
    return { ...about, totalvalue: value, totalnum: count };
  });
  player.send('6.122', 'pbClanRedPackChartInfo', { infos });
}

// ---- residents ----

/** Of every bag that is still open somebody takes a part. */
function join(player: Player, clan: Clan, turn: number): void {
  const own = [...clan.members.keys()].filter((one) => one instanceof Resident);
  for (const bag of presentBags(clan)) {
    // Picks among the first three residents without a part: turn 5 takes the third. If there are
    // fewer, some turns find nobody and the bag waits.
    const next = own.filter((one) => !bag.grabs.has(one))[turn % 3];
    // Bags with two parts or fewer are left alone, and the clan hears only of a grab that
    // succeeded.
    if (next && bag.parts > 2 && grab(bag, next) === 0) tellClan(player, clan, bag);
  }
}

clanHappenings.push((player, clan, turn) => {
  join(player, clan, turn);
  const own = [...clan.members.keys()].filter((one) => one instanceof Resident);
  // In a clan without residents the remainder is NaN, so there is no sender and the next line
  // returns.
  const sender = own[turn % own.length];
  if (!sender || turn % 4 > 0 || presentBags(clan).length > 12) return;
  // Sends on every fourth turn and goes through the kinds from 1: with five kinds, turn 8 gives 8
  // % 5 + 1 = 4. This relies on kinds being numbered without gaps.
  tellClan(player, clan, sendRedBag(clan, sender, (turn % redBagKinds.size) + 1));
});

clanListeners.push(sendAll);

sales.give({ kind: paidKind }, (player, goods) => deliver(player, kindOf(goods)));

/** Gifts for money that members of a clan share. */
export default new Feature()
  .onReady((player) => {
    sendAll(player);
    sendOwn(player);
  })
  .onNext(daily, ({ online }) => online.forEach(sendOwn))
  .on('6.118', 'pbGrabClanRedPack', take)
  .on('6.122', 'pbClanRedPackChartInfo', sendChart);
