import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { roomOf } from './bags';
import { coinsOf, type Goods, give, goodsOf, sumOf, timesOf } from './rewards';
import { currencies, exp, level, wealthOf } from './wealth';

type Item = netData.stBaseItemInfo;

/** What a battle or a hunt has brought, as its results list it. */
export interface Spoils {
  items: Item[];
  /** Currencies, by the items that stand for them. */
  res: Item[];
  expdetail: netData.pbExpChangeDetail;
}

const isExperience = ({ itemid }: Item) => currencies.get(itemid) === exp;
const isCurrency = ({ itemid }: Item) => currencies.has(itemid);

const templates = rowsOf('mydb_item_base_tbl_utf8');
const equipment = '1';

/** What was hunted, with the price in the place of equipment for which the bag has no room. Prizes always have room. */
export function packed(player: Player, goods: Goods): Goods {
  let room = roomOf(player);
  const parts = goodsOf(goods).flatMap(({ itemid, itemcount }) => {
    const { 类型: kind, 卖出价格: price = '0' } = templates.get(itemid) ?? {};
    const sold = kind === equipment && price !== '0' ? Math.max(0, itemcount - room) : 0;
    const kept = itemcount - sold;
    if (kind === equipment) room -= kept;
    return [kept > 0 ? `${itemid}_${kept}` : '', timesOf(coinsOf(price), sold)];
  });
  return sumOf(...parts.filter((part) => !part.endsWith('_0')));
}

/** Hands out the goods; experience is told apart from them, with what the player had before. */
export function giveSpoils(player: Player, goods: Goods): Spoils {
  const before = { oldexp: wealthOf(player, exp), oldlevel: wealthOf(player, level) };
  give(player, goods);
  const all = goodsOf(goods);
  const others = all.filter((item) => !isExperience(item));
  return {
    items: others.filter((item) => !isCurrency(item)),
    res: others.filter(isCurrency),
    expdetail: { ...before, addexp: all.find(isExperience)?.itemcount ?? 0 },
  };
}
