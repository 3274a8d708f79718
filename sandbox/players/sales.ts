import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { rowsOf } from '../tables';
import { countRecharge, ybPerYuan } from './recharges';
import { changeValue, ingots } from './wealth';

export type PaidGoods = gameTables.mydb_recharge_tbl;

type Give = (player: Player, goods: PaidGoods, exts: string) => void;

const noGoods = 1;

const all = rowsOf('mydb_recharge_tbl');

const gifts = new Map<string, Give>();

/** What is sold for money, and what it gives. */
export const sales = {
  /**
   * Says what some goods give: those of an id, or all of a kind that have no gift of their own. The
   * function can `refuse` before it gives anything; the player then pays nothing. `exts` is what the
   * client has told of the purchase.
   */
  give(goods: { id: number } | { kind: number }, give: Give): void {
    const key = JSON.stringify(goods);
    if (gifts.has(key)) throw new Error(`Two features sell ${key}`);
    gifts.set(key, give);
  },

  /** Hands out the goods and counts their price as a recharge, or refuses the purchase. */
  sell(player: Player, id: number, exts = ''): void {
    const goods = all.get(id) ?? refuse(noGoods);
    const kind = Number(goods.付费类型);
    const give = gifts.get(JSON.stringify({ id })) ?? gifts.get(JSON.stringify({ kind }));
    if (!give) refuse(noGoods);
    give(player, goods, exts);
    if (Number(goods.获得元宝)) changeValue(player, ingots, Number(goods.获得元宝));
    countRecharge(player, priceOf(goods) * ybPerYuan);
  },

  /** In yuan, 0 for what does not exist. */
  priceOf: (id: number) => priceOf(all.get(id)),
};

const priceOf = (goods?: PaidGoods) => Number(goods?.['需要金额|needMoney'] ?? 0);
