import { Feature, type WebRequest } from '../Feature';
import { fieldsOf } from '../httpRequests';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { rechargedBy, rechargedToday, rechargeListeners } from '../players/recharges';
import { giveAndShow } from '../players/rewards';
import { type PaidGoods, sales } from '../players/sales';
import { changeValue, ingots, vipOf } from '../players/wealth';
import { Refusal, refuse } from '../Refusal';
import type { Sandbox } from '../Sandbox';
import { rowsOf } from '../tables';
import { daily } from '../time/periods';

/** What the client sends with a purchase. */
interface Order {
  openid: string;
  goodsid: number;
  /** The same when the client asks again because no answer has come. */
  orderid?: string;
  /** What the feature that sells the goods needs to know. */
  exts?: string;
}

/** Goods that are nothing but ingots. */
const ingotGoods = 1;

const notReached = 1;
const takenBefore = 2;

const vips = rowsOf('mydb_vipconfig_tbl');

/** The test money, in yuan, and the orders that it has paid. */
const purses = new PlayerState(() => ({ yuan: 100_000, orders: new Set<string>() }));

/** What was bought and taken, as bits. */
const logs = new PlayerState(() => ({ bought: 0, gifts: 0 }));

function sendState(player: Player): void {
  const { bought, gifts } = logs.of(player);
  const [nMoney, nDayMoney] = [rechargedBy(player), rechargedToday(player)];
  player.send('9.10', 'stSendVipYB', { nMoney, nDayMoney });
  player.send('2.14', 'stYBRechargeInfo', { logs: bought });
  const vip = { viplevel: vipOf(player), vipexp: nMoney, nVipYBPrize: gifts };
  player.send('2.22', 'stVipInfo', vip);
}

/** Takes test money for an order, once. */
function pay({ body }: WebRequest, server: Sandbox) {
  const { openid, goodsid, orderid, exts } = fieldsOf<Order>(body, 'openid');
  const player = server.player(openid);
  const purse = purses.of(player);
  const price = sales.priceOf(goodsid);
  if (orderid && purse.orders.has(orderid)) return { cmd: 1, body: '该订单已支付，没有重复扣款' };
  if (price > purse.yuan) return { cmd: 0, body: '测试储备金不足' };
  try {
    sales.sell(player, goodsid, exts);
  } catch (error) {
    if (!(error instanceof Refusal)) throw error;
    return { cmd: 0, body: '商品暂时无法购买，没有扣款' };
  }
  purse.yuan -= price;
  if (orderid) purse.orders.add(orderid);
  return { cmd: 1, body: '购买成功' };
}

/** The place of the goods in the client's list, from 1. */
function placeOf(goods: PaidGoods): number {
  const list = [...rowsOf('mydb_recharge_tbl').values()].filter(
    (row) => row.付费类型 === goods.付费类型 && row.渠道类型 === goods.渠道类型,
  );
  return list.findIndex((row) => row['编号|id'] === goods['编号|id']) + 1;
}

function takeGift(player: Player, level: number): void {
  const log = logs.of(player);
  const bit = 1 << level;
  if (level > vipOf(player)) refuse(notReached);
  if (log.gifts & bit) refuse(takenBefore);
  log.gifts |= bit;
  giveAndShow(player, vips.get(level)!.奖励礼包);
  sendState(player);
}

sales.give({ kind: ingotGoods }, (player, goods) => {
  const log = logs.of(player);
  const bit = 1 << placeOf(goods);
  if (!(log.bought & bit)) changeValue(player, ingots, Number(goods.首充赠送元宝));
  log.bought |= bit;
});

rechargeListeners.push(sendState);

/** Stands in for a publisher: everybody has test money. Recharges lead to VIP levels and their gifts. */
export default new Feature()
  .onReady(sendState)
  .onNext(daily, ({ online }) => online.forEach(sendState))
  .on('2.23', 'stVipLevelAward', (player, { index }) => takeGift(player, index))
  .onWeb('/zvrAPI/tapPay/getBalance.php', ({ body }, server) => {
    const { openid } = fieldsOf<Order>(body, 'openid');
    return { cmd: 1, balance: purses.of(server.player(openid)).yuan };
  })
  .onWeb('/zvrAPI/tapPay/PayCallback.php', pay);
