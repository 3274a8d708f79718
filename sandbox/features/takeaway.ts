/*
 * Runs a board of six orders that a player sends heroes out with and collects rewards from. An
 * order waits while arrives is 0, is on its way until that moment, and can then be collected,
 * which removes it. The first look at a new day refills energy and draws fresh orders; refreshing
 * draws too, and in both cases orders already sent keep their places. Requests are checked in full
 * before anything is paid or changed, and the board is sent again after each change they make.
 */
import { FunID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FunID';
import { SPType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/recharge/SPMall/SPType';
import { eventBonus } from '../events/taskEvents';
import { calendarListeners } from '../events/tellEvents';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { did } from '../players/deeds';
import { drawLot } from '../players/draws';
import { giveTitles } from '../players/giveTitles';
import { type Hero, heroOf, templates } from '../players/heroes';
import { mallPrivilegeOf } from '../players/mallPrivileges';
import { hasOpened } from '../players/openings';
import { leaveListeners } from '../players/removeHeroes';
import { giveAndShow, inIngots, pay, sumOf } from '../players/rewards';
import { changeValue, energy, mostEnergy, wealthOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { PeriodState } from '../time/PeriodState';
import { daily } from '../time/periods';

/** Results of all requests. */
const results = '9.15';
const locked = 1;
const noIngots = 2;
const noTickets = 3;
const noneFree = 4;
const tooTired = 5;
const unfit = 6;
const unknown = 7;
const alreadySent = 8;
const sent = 10;
const tooEarly = 11;
const notSent = 12;
const arrivedAlready = 13;
const nothingToRefresh = 14;

/** Places on the board. */
const ordersAtOnce = 6;

const freeRefreshes = constantOf(267);
/**
 * Indexed by the way of refreshing that the client asks for: 0 is free, 1 costs ingots, 2 a
 * ticket.
 */
const refreshPrices = [
  null,
  { price: inIngots(constantOf(268)), refusal: noIngots },
  { price: `${constantOf(269)}_1`, refusal: noTickets },
];

/** Whoever has delivered so many is known for it. */
const famous = { orders: 100, title: 6 };

const rows = rowsOf('mydb_waimaidingdan_tbl');
const members = [...rowsOf('mydb_waimaidingdanzu_tbl').values()];
const groups = [...rowsOf('mydb_waimaipinzhizu_tbl').values()];

/** Privileges bring more orders of their groups. */
const favoured: Record<number, number> = { 4: SPType.ORDER_ORANGE, 5: SPType.ORDER_RED };

interface Order {
  id: number;
  /**
   * The id in the table of orders, in contrast to id, which counts the orders this player has been
   * shown.
   */
  row: number;
  /** The heroes who are out with it. */
  crew: number[];
  /**
   * 0 until it is sent, then the second of its arrival; it stays set after arriving, until the
   * rewards are collected.
   */
  arrives: number;
}

const boards = new PlayerState(() => ({ orders: [] as Order[], lastId: 0, delivered: 0 }));

/** Today's free refreshes. A day begins with full energy and other orders. */
const days = new PeriodState(daily, (player) => {
  const lacking = mostEnergy - wealthOf(player, energy);
  // Energy above the daily amount is left alone, not cut down.
  if (lacking > 0) changeValue(player, energy, lacking);
  // Runs while the state of the day is still being made, so draw must not ask for that state
  // itself.
  draw(player);
  return { refreshes: 0 };
});

const takenOrders = (player: Player) =>
  boards.of(player).orders.filter(({ arrives }) => arrives > 0);

/** What nobody has taken makes room for other orders. */
function draw(player: Player): void {
  const board = boards.of(player);
  board.orders = takenOrders(player);
  while (board.orders.length < ordersAtOnce) {
    // Includes the orders that are out, so no row stands on the board twice.
    const shown = board.orders.map(({ row }) => row);
    const others = members.filter(({ 订单id: row }) => !shown.includes(Number(row)));
    // A group whose members are all on the board is left out; drawn, it would offer nothing to
    // choose from below.
    const open = groups.filter(({ 分组: id }) => others.some((one) => one.分组 === id));
    // A privilege raises the weight of its group: with 0.5, a weight of 200 counts as 300.
    const group = drawLot(open, ({ 分组: id, 权重: weight }) => {
      const privilege = favoured[Number(id)];
      return Number(weight) * (privilege ? 1 + mallPrivilegeOf(player, privilege) : 1);
    });
    const own = others.filter(({ 分组: id }) => id === group.分组);
    const { 订单id: row } = drawLot(own, ({ 权重: weight }) => Number(weight));
    // Ids start at 1, which leaves 0 free to mean all orders when collecting.
    board.orders.push({ id: ++board.lastId, row: Number(row), crew: [], arrives: 0 });
  }
}

function sendBoard(player: Player): void {
  // Asked for before the orders, because a new day replaces the list of orders on the board.
  const { refreshes } = days.of(player);
  const { orders } = boards.of(player);
  // Here nID is the table row and nIndex the id of the order, whereas the requests send that id as
  // nID. In ings each hero on the way is an itemid, with the id of the order as itemcount.
  player.send('9.14', 'stSyncTakeawayLog', {
    dailyVal: refreshes,
    infos: orders.map(({ id, row, arrives }) => ({
      nID: row,
      nSec: arrives,
      nState: Number(arrives > 0),
      nIndex: id,
    })),
    ings: orders.flatMap(({ id, crew, arrives }) =>
      arrives > seconds() ? crew.map((itemid) => ({ itemid, itemcount: id })) : [],
    ),
  });
}

function orderOf(player: Player, id: number): Order {
  if (!hasOpened(player, FunID.ORDER)) refuse(locked);
  return boards.of(player).orders.find((order) => order.id === id) ?? refuse(unknown);
}

function refresh(player: Player, way: number): void {
  if (!hasOpened(player, FunID.ORDER)) refuse(locked);
  const today = days.of(player);
  // With six orders out a draw could change nothing, so this is refused before any payment.
  if (takenOrders(player).length >= ordersAtOnce) refuse(nothingToRefresh);
  // A way without a price, an unknown one included, counts as a free refresh.
  const paid = refreshPrices[way];
  if (paid) pay(player, paid.price, paid.refusal);
  else if (today.refreshes >= freeRefreshes) refuse(noneFree);
  else today.refreshes++;
  draw(player);
  sendBoard(player);
}

/** Every camp needs somebody with enough stars. */
function isFit(row: gameTables.mydb_waimaidingdan_tbl, crew: readonly Hero[]): boolean {
  // Heroes with too few stars may come along but do not count for camps. If five stars and camps 1
  // and 2 are wanted, a four-star hero of camp 2 does not help.
  const able = crew
    .map(({ cardid }) => templates.get(cardid)!)
    .filter((template) => Number(template.星级) >= Number(row.英雄星级要求));
  // An empty cell leaves no camps, and then one able hero is enough.
  const camps = row.伙伴类型要求.split('|').filter(Boolean);
  return able.length > 0 && camps.every((camp) => able.some((one) => one.阵营 === camp));
}

function send(player: Player, { nID, cardOnlyId }: netData.stTakeawayDelivery): void {
  const order = orderOf(player, nID);
  const row = rows.get(order.row)!;
  const { orders } = boards.of(player);
  // Heroes whose order has arrived are free for another, even before its rewards are collected.
  const out = orders.filter(({ arrives }) => arrives > seconds()).flatMap(({ crew }) => crew);
  // Repeated ids are merged, so one hero takes one place in the crew.
  const crew = [...new Set(cardOnlyId)].map((id) => heroOf(player, id, unfit));
  if (order.arrives > 0) refuse(alreadySent);
  if (crew.length > Number(row.最大派遣数量) || !isFit(row, crew)) refuse(unfit);
  if (crew.some(({ cardonlyid }) => out.includes(cardonlyid))) refuse(unfit);
  const percent = eventBonus(player, 'deliveries');
  // Rounded up after the bonus: 15 energy with 10 percent off is 13.5, so 14 is paid.
  const cost = Math.ceil((Number(row.所需精力值) * (100 - percent)) / 100);
  if (wealthOf(player, energy) < cost) refuse(tooTired);
  changeValue(player, energy, -cost);
  order.crew = crew.map(({ cardonlyid }) => cardonlyid);
  order.arrives = seconds() + Number(row.所需时间);
  did(player, 'deliveries');
  sendBoard(player);
  player.result(results, sent);
}

/** Hands out the rewards of one order, or of all that have arrived. */
function collect(player: Player, id: number): void {
  const board = boards.of(player);
  const wanted = id ? [orderOf(player, id)] : board.orders;
  const done = wanted.filter(({ arrives }) => arrives > 0 && arrives <= seconds());
  // For a single order this tells whether it is under way or was never sent; when all are asked
  // for, the first on the board decides.
  if (done.length === 0) refuse(wanted[0]?.arrives ? tooEarly : notSent);
  // The places stay empty until the next draw.
  board.orders = board.orders.filter((order) => !done.includes(order));
  const before = board.delivered;
  board.delivered += done.length;
  // Compares before and after, since several orders may arrive together: from 98 to 101 passes the
  // mark, and the title is given this once.
  if (before < famous.orders && board.delivered >= famous.orders) {
    giveTitles(player, [famous.title]);
  }
  sendBoard(player);
  giveAndShow(player, sumOf(...done.map(({ row }) => rows.get(row)!.奖励)));
}

function hurry(player: Player, id: number): void {
  const order = orderOf(player, id);
  const rest = order.arrives - seconds();
  // Must precede the next check: an unsent order arrives at 0, so its rest is negative and would
  // pass for arrived.
  if (!order.arrives) refuse(notSent);
  if (rest <= 0) refuse(arrivedAlready);
  // Started hours are not charged: 9000 seconds left make two full hours, so 200 ingots.
  pay(player, inIngots(100 + 50 * Math.floor(rest / 3600)), noIngots);
  // One second in the past, so that the order can be collected at once.
  order.arrives = seconds() - 1;
  sendBoard(player);
}

// The client works out the energy anew when it draws the board.
calendarListeners.push(sendBoard);

// Heroes who leave the player drop out of their crews, but the order goes on and pays its rewards
// even with nobody left in it.
leaveListeners.push((player, heroes) => {
  const leaving = heroes.map(({ cardonlyid }) => cardonlyid);
  for (const order of boards.of(player).orders) {
    order.crew = order.crew.filter((id) => !leaving.includes(id));
  }
});

/** Orders for meals: heroes deliver them, and bring back rewards. */
export default new Feature()
  .onReady(sendBoard)
  .onNext(daily, ({ online }) => online.forEach(sendBoard))
  .on('9.15', 'stRefreshTakeawayOrders', (player, { rType }) => refresh(player, rType), results)
  .on('9.16', 'stTakeawayDelivery', send, results)
  .on('9.17', 'stTakeawayPrize', (player, { nID }) => collect(player, nID), results)
  .on('9.18', 'stTakeawayDeliverQuickly', (player, { nID }) => hurry(player, nID), results);
