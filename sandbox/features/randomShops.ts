/*
 * Runs shops whose goods are drawn by weight for each player and stay until the shop's period ends
 * or the player refreshes them. Request 2.52 leads through operate to either buy or refresh; both
 * work on the places kept in the shop's state, and 2.53 answers. Free refreshes are counted apart
 * from that state, because they grow with a cycle of their own and outlast the period. What is on
 * offer goes out as 2.51, for all shops or for the one that changed.
 */
import { RefreshRule } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/shop/randShop/RefreshRule';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { drawLot } from '../players/draws';
import { coinsOf, type Goods, give, pay, timesOf } from '../players/rewards';
import { level, vipOf, wealthOf } from '../players/wealth';
import { refuse, telling } from '../Refusal';
import { rowsOf } from '../tables';
import { Cycle } from '../time/Cycle';
import { PeriodState } from '../time/PeriodState';
import { daily, forever, thirtyDays, weekly } from '../time/periods';
import { day } from '../time/zone';

/** Results of requests. */
const results = {
  noShop: 1,
  resetTooDear: 3,
  tooPoor: 4,
  noGoods: 5,
  soldOut: 6,
  tooMany: 11,
  lowVip: 12,
  noResets: 13,
  tryAgain: 15,
};

const buying = 1;
/**
 * Stands in the message for a list of all shops; a message about one shop carries its type
 * instead.
 */
const allShops = -1;

type Row = gameTables.mydb_suijishangdian_tbl;

interface Place {
  item: number;
  pack: number;
  count: number;
  price: Goods;
  bought: number;
}

interface Shop {
  type: number;
  /** The rows for rising levels. */
  rows: readonly Row[];
  /** What is drawn, until the next time. */
  states: PeriodState<{ places: Place[]; paid: number }>;
  /** One free refresh is added at each of its turns. */
  regain: Cycle;
}

const packs = rowsOf('mydb_shangdianpack_tbl');
const rows = [...rowsOf('mydb_suijishangdian_tbl').values()];
const types = new Set(rows.map((row) => Number(row.商城类型)));
/**
 * Built while the module loads, so the tables and rows above must already be there; newShop can
 * stand below because function declarations are hoisted.
 */
const shops = new Map([...types].map((type) => [type, newShop(type)]));

/** Free refreshes by shops, and the turn in which they were counted. */
const freebies = new PlayerState<Map<number, { held: number; turn: number }>>(() => new Map());

function newShop(type: number): Shop {
  const own = rows.filter((row) => Number(row.商城类型) === type);
  // The first row speaks for the whole shop here: reset type and waiting time are the same for
  // players of all levels.
  const { 重置类型: rules, 获得免费刷新次数: wait } = own[0]!;
  const states = new PeriodState(periodOf(Number(rules)), (player) => ({
    places: drawPlaces(rowFor(player, own)),
    paid: 0,
  }));
  // A waiting time of 0, or one that is no number, becomes a day.
  return { type, rows: own, states, regain: new Cycle([Number(wait) || day]) };
}

/**
 * The rules are bits, and the shortest period wins when several are set. With none of the three
 * the goods stay until they are refreshed.
 */
function periodOf(rules: number) {
  if (rules & RefreshRule.REF_DAY) return daily;
  if (rules & RefreshRule.REF_WEEK) return weekly;
  return rules & RefreshRule.REF_MONTH ? thirtyDays : forever;
}

/**
 * The last row whose level the player has reached, which relies on the rows standing in rising
 * order. With rows for 1, 30 and 60, level 45 gets the one for 30; a player below them all gets
 * the first.
 */
function rowFor(player: Player, rows: readonly Row[]): Row {
  return rows.findLast((row) => Number(row.等级) <= wealthOf(player, level)) ?? rows[0]!;
}

// ---- goods

/** What a place offers stands nowhere else, as long as its pack has more. */
function drawPlaces(row: Row): Place[] {
  const places: Place[] = [];
  for (const [pack = 0] of cellsOf(row.物品)) {
    const { 物品: items = '', 消耗道具ID: costItem, 消耗资源ID: coin } = packs.get(pack)!;
    const offers = cellsOf(items);
    // Looks only at places of the same pack, so two packs may still offer the same item. Once a
    // pack has no fresh item left, the draw falls back to all its offers and repeats one.
    const taken = new Set(places.filter((place) => place.pack === pack).map(({ item }) => item));
    const fresh = offers.filter(([item]) => !taken.has(item!));
    // A cell of a pack holds item, count, weight and price: 7_5_100_30 offers five of item 7 with
    // weight 100 for 30 of whatever the pack costs.
    const [item = 0, count = 0, , amount] = drawLot(fresh.length ? fresh : offers, weightOf);
    // The pack decides what is paid with: an item if it names one, otherwise a currency.
    const price = costItem === '0' ? coinsOf(`${coin}_${amount}`) : `${costItem}_${amount}`;
    places.push({ item, pack, count, price, bought: 0 });
  }
  return places;
}

const cellsOf = (text: string) => text.split('|').map((cell) => cell.split('_').map(Number));
const weightOf = ([, , weight = 0]: readonly number[]) => weight;

function buy(player: Player, shop: Shop, index: number, times: number): Place {
  // He may have seen other goods in that place.
  if (player.awaitsNews) refuse(results.tryAgain);
  const place = shop.states.of(player).places[index] ?? refuse(results.noGoods);
  // The cell at the same index as the place holds pack, limit, a number unused here, VIP level and
  // the most for one purchase. A limit or most of 0 means that there is none.
  const [, limit = 0, , vip = 0, most = 0] = cellsOf(rowFor(player, shop.rows).物品)[index] ?? [];
  if (vipOf(player) < vip) refuse(results.lowVip);
  if (times < 1 || (most > 0 && times > most)) refuse(results.tooMany);
  if (limit > 0 && place.bought + times > limit) refuse(results.soldOut);
  // Comes after the other refusals and before any change, so that a refused purchase leaves count
  // and goods as they were. Price and goods are both multiplied: three times a pack of five gives
  // fifteen for three prices.
  pay(player, timesOf(place.price, times), results.tooPoor);
  place.bought += times;
  give(player, timesOf(`${place.item}_${place.count}`, times));
  return place;
}

// ---- refreshes

function freebiesOf(player: Player, { type, rows, regain }: Shop) {
  const most = Number(rows[0]!.免费刷新上限);
  const known = freebies.of(player).get(type) ?? { held: most, turn: regain.number };
  // Adds the turns that have passed since the last count, up to the limit. One held in turn 7 is 1
  // + 9 - 7 = 3 in turn 9, if the limit is not lower. A player without an entry starts with the
  // full number.
  const held = Math.min(most, known.held + regain.number - known.turn);
  const state = { held, turn: regain.number };
  freebies.of(player).set(type, state);
  return state;
}

function refresh(player: Player, shop: Shop): void {
  const row = rowFor(player, shop.rows);
  const rules = Number(row.重置类型);
  const state = shop.states.of(player);
  const free = freebiesOf(player, shop);
  if (free.held > 0) {
    // This is the object that freebiesOf has just stored, so the lower number stays.
    free.held--;
  } else {
    // Free refreshes are used up first and do not count towards this limit, which starts again
    // with the shop's period.
    if (state.paid >= Number(row.消耗刷新上限)) refuse(results.noResets);
    const cost = row.手动重置消耗;
    pay(player, rules & RefreshRule.REF_ITEM ? cost : coinsOf(cost), results.resetTooDear);
    state.paid++;
  }
  // New places begin with nothing bought, so a refresh also lifts the limits that were reached.
  state.places = drawPlaces(row);
  sendShops(player, [shop], shop.type);
}

// ---- messages

function sendShops(player: Player, sent: Iterable<Shop> = shops.values(), shoptype = allShops) {
  const shopinfos = [...sent].map((shop) => {
    const { places, paid } = shop.states.of(player);
    return {
      shoptype: shop.type,
      items: places.map(asItem),
      lastrefreshfreecounttime: shop.regain.begins,
      freerefreshcount: freebiesOf(player, shop).held,
      costrefreshcount: paid,
    };
  });
  player.send('2.51', 'pbSyncSpecialShop', { shopinfos, shoptype });
}

const asItem = ({ item, pack, count, bought }: Place) => ({
  itemid: item,
  itempack: pack,
  itemcount: count,
  buyedcount: bought,
});

function operate(player: Player, request: netData.pbSpecialShopOperate): void {
  const { querytype, shoptype, itemindex: index, buynum } = request;
  const shop = shops.get(shoptype) ?? refuse(results.noShop);
  if (wealthOf(player, level) < Number(shop.rows[0]!.开启等级)) refuse(results.noShop);
  // Every query type other than buying is a refresh.
  const bought = querytype === buying ? buy(player, shop, index, buynum) : null;
  if (!bought) refresh(player, shop);
  const itemupdate = bought ? asItem(bought) : undefined;
  player.send('2.53', 'pbSpecialShopOperateRet', { querytype, shoptype, index, itemupdate });
}

/** The shops whose goods are drawn. */
const randomShops = new Feature()
  .onReady((player) => sendShops(player))
  .onNext(daily, ({ online }) => {
    for (const player of online) {
      sendShops(player);
      player.markNews();
    }
  })
  .on('2.52', 'pbSpecialShopOperate', (player, request) => {
    const { querytype, shoptype, itemindex: index } = request;
    const tell = (to: Player, thecode: number) => {
      to.send('2.53', 'pbSpecialShopOperateRet', { thecode, querytype, shoptype, index });
    };
    telling(operate, tell)(player, request);
  });

for (const shop of shops.values()) {
  // A new turn only adds to the free refreshes; the goods stay, so just this shop is sent again.
  randomShops.onNext(shop.regain, ({ online }) => {
    for (const player of online) sendShops(player, [shop], shop.type);
  });
}

export default randomShops;
