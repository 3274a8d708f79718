import type { Player } from '../Player';
import { type Goods, give, goodsOf } from './rewards';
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
