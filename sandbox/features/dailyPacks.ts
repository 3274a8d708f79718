/*
 * Sells the packs of the day and privileges that last for a time. Purchases with money arrive
 * through the handlers that the loop registers in sales, and those with ingots through message
 * 13.48. Both kinds record the purchase, send the state with sendPacks and then show the goods.
 * Counts are kept by the pack's number in a daily limit.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { activate, activePacks } from '../players/mallPrivileges';
import { giveAndShow, inIngots, pay } from '../players/rewards';
import { sales } from '../players/sales';
import { vipOf } from '../players/wealth';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { Limit } from '../time/Limit';
import { serverDay } from '../time/opening';
import { daily } from '../time/periods';

/** Results of purchases. */
const success = 1;
const noneLeft = 2;
const noPack = 3;
const active = 4;
const tooPoor = 5;

/** Types of packs. */
const firstDays = 1;
const weekdays = 2;
const mall = 3;

type Pack = gameTables.mydb_meirijingxuan_tbl;

const packs = rowsOf('mydb_meirijingxuan_tbl');

const numberIn = (pack: Pack, column: keyof Pack) => Number(pack[column]);

/** Packs of the day are counted until midnight; the client keeps old counts until it gets new ones. */
const purchases = new Limit(daily);
/**
 * Outlasts the day, so that sendPacks can name the packs bought earlier with a count of 0 and the
 * client drops its old counts.
 */
const everBought = new PlayerState(() => new Set<number>());

function sendPacks(player: Player): void {
  const ends = activePacks(player);
  const bought = [...everBought.of(player)].map((itemid) => {
    return { itemid, itemcount: purchases.used(player, itemid), endtime: 0 };
  });
  const privileges = ends.map(([itemid, endtime]) => ({ itemid, itemcount: 1, endtime }));
  player.send('13.35', 'pbDailyCollectionInfo', { infos: [...bought, ...privileges] });
  // This message gets 0 for a negative end, while 13.35 above carries the end as it is.
  const infos = ends.map(([tequanmallid, end]) => ({ tequanmallid, endtime: Math.max(0, end) }));
  player.send('28.56', 'pbTeQuanMallInfo', { infos });
}

/** The pack that money buys: the first week and the days after it sell the same ones. */
function buyDaily(player: Player, goods: number): void {
  // Days 1 to 7 use the first type, day 8 and later the second.
  const type = serverDay(player.server) > 7 ? weekdays : firstDays;
  const ofType = [...packs.values()].filter((pack) => numberIn(pack, '类型') === type);
  // The same price tier exists in both types, so the purchase is matched to the pack that is on
  // sale at this moment.
  const pack = ofType.find((one) => numberIn(one, '充值档位') === goods)!;
  if (vipOf(player) < numberIn(pack, '需求vip')) refuse(noPack);
  // The bundle has all single packs of its day in it, and each counts as bought.
  const isBundle = numberIn(pack, '原价') > 0;
  // A pack with an original price is the bundle; those of its day without one are its singles.
  const singles = ofType.filter((one) => one.天数 === pack.天数 && !numberIn(one, '原价'));
  const got = isBundle ? singles : [pack];
  const isSoldOut = (one: Pack) =>
    purchases.used(player, numberIn(one, '序号')) >= numberIn(one, '限购次数');
  // Checked for all of them before the first is counted. A single that is used up blocks the
  // bundle, and nothing is half booked.
  if (got.some(isSoldOut)) refuse(noneLeft);
  for (const one of got) {
    const what = numberIn(one, '序号');
    purchases.use(player, numberIn(one, '限购次数'), noneLeft, { what });
    everBought.of(player).add(what);
  }
  sendPacks(player);
  // A bundle gives its own reward and not the sum of its singles, which are merely counted.
  giveAndShow(player, pack.礼包奖励);
}

function buyPrivilege(player: Player, pack: Pack): void {
  const id = numberIn(pack, '序号');
  if (activePacks(player).some(([one]) => one === id)) refuse(active);
  // A pack with a price tier has been paid with money by the time this runs; the others cost
  // ingots here.
  if (!numberIn(pack, '充值档位')) pay(player, inIngots(numberIn(pack, '现价')), tooPoor);
  activate(player, id);
  sendPacks(player);
  giveAndShow(player, pack.礼包奖励);
}

for (const pack of packs.values()) {
  const [type, id] = [numberIn(pack, '类型'), numberIn(pack, '充值档位')];
  // One registration per tier serves both types, as buyDaily chooses by the day. The packs of the
  // later days are therefore not registered themselves.
  if (type === firstDays) sales.give({ id }, (player) => buyDaily(player, id));
  if (type === mall && id) sales.give({ id }, (player) => buyPrivilege(player, pack));
}

/** Packs that change by the day, and privileges for a time. */
export default new Feature()
  .onReady(sendPacks)
  .onNext(daily, ({ online }) => online.forEach(sendPacks))
  .on('13.48', 'stBuyDailyCollection', (player, { index }) => {
    const pack = packs.get(index);
    const forIngots = pack && numberIn(pack, '类型') === mall && !numberIn(pack, '充值档位');
    // Packs for real money are refused too, so this message cannot get them without a payment.
    if (!forIngots) refuse(noPack);
    buyPrivilege(player, pack);
    player.result('13.48', success);
  });
