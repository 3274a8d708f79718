import { Feature } from '../Feature';
import type { Player } from '../Player';
import { giveAndShow } from '../players/rewards';
import { sales } from '../players/sales';
import { hasSkin } from '../players/skins';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { Cycle } from '../time/Cycle';
import { Limit } from '../time/Limit';
import { forever } from '../time/periods';
import { day } from '../time/zone';

const notOnSale = 2;

/** Between two sales of the same pack. */
const pause = 2 * day;

/** A kind of the table. */
const skin = '1';

interface Sale {
  id: number;
  goods: string;
  /** The id of the skin, or of the hero. */
  offers: number;
  most: number;
  /** None for what is always on sale; else its phases are the sale and the pause. */
  cycle: Cycle | null;
  /** Seconds for which the price is lower at first. */
  reduced: number;
  bought: Limit;
}

const all = [...rowsOf('mydb_shizhuangShop_tbl')].map(([id, row]): Sale => {
  const length = Number(row.礼包持续时间);
  const cycle = length > 0 ? new Cycle([length, pause]) : null;
  return {
    id,
    cycle,
    goods: row.奖励道具,
    most: Number(row.限购次数),
    offers: Number(row.时装id),
    reduced: Number(row.折扣持续时间),
    // A skin can be had once, a hero in every sale.
    bought: new Limit(row.类型 === skin ? forever : (cycle ?? forever)),
  };
});

/** Seconds of the lower price that are left. */
function reductionOf({ cycle, reduced }: Sale): number {
  return cycle?.phase === 0 ? Math.max(0, cycle.begins + reduced - seconds()) : 0;
}

function stateOf(player: Player, sale: Sale): netData.stShizhuangshop {
  const { id: index, cycle, bought, most } = sale;
  const left = cycle ? Math.ceil(cycle.ends - seconds()) : 0;
  const [begintime, endtime] = cycle?.phase === 1 ? [left, 0] : [0, left];
  const rebateEndtime = Math.ceil(reductionOf(sale));
  const buys = hasSkin(player, sale.offers) ? most : bought.used(player);
  return { index, begintime, endtime, rebateEndtime, buys };
}

function sendSales(player: Player, changed: readonly Sale[] = all): void {
  const goodsInfos = changed.map((sale) => stateOf(player, sale));
  player.send('4.1', 'stSyncShizhuangShopData', { goodsInfos });
}

function buy(player: Player, sale: Sale): void {
  if (sale.cycle?.phase === 1 || hasSkin(player, sale.offers)) refuse(notOnSale);
  sale.bought.use(player, sale.most, notOnSale);
  giveAndShow(player, sale.goods);
  sendSales(player, [sale]);
}

const shop = new Feature().onReady((player) => sendSales(player));

for (const sale of all) {
  const row = rowsOf('mydb_shizhuangShop_tbl').get(sale.id)!;
  sales.give({ id: Number(row.充值档位) }, (player) => buy(player, sale));
  if (sale.reduced > 0) {
    sales.give({ id: Number(row.折扣档位id) }, (player) => {
      if (reductionOf(sale) <= 0) refuse(notOnSale);
      buy(player, sale);
    });
  }
  if (sale.cycle) {
    shop.onNext(sale.cycle, ({ online }) => {
      for (const player of online) sendSales(player, [sale]);
    });
  }
}

/** Skins and heroes that are sold for money. */
export default shop;
