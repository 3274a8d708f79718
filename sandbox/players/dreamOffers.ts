import type { Player } from '../Player';
import { rowsOf } from '../tables';
import { dreams, type Offer } from './dreams';

/** The kind of its shops among all that sell by offers. */
export const dreamShop = 1;

/** What the client does with the offers: shows changes, opens the shop, a stall, or the merchant. */
export const changed = 0;
export const shop = 1;
export const stall = 2;
export const merchant = 3;

const offersAtOnce = 3;

export const goods = rowsOf('mydb_shenmishangdian_tbl');
const dreamGoods = [...goods].filter(([, row]) => Number(row.类型) === dreamShop).map(([id]) => id);

export function sendOffers(player: Player, kind: number, offers: readonly Offer[]): void {
  player.send('4.38', 'stSyncRsGoods', {
    nType: dreamShop,
    nStype: kind,
    goods: offers.map(({ id, goods: nIndex, sold }) => ({ nIndex, i64Id: id, bBuy: sold })),
  });
}

/** Somebody sells a few things, first those that the shop lacks; it keeps them for the rest of the journey. */
export function offerGoods(player: Player, kind: number): void {
  const { offers } = dreams.of(player);
  const known = new Set(offers.filter(({ sold }) => !sold).map((offer) => offer.goods));
  const shuffled = [...dreamGoods].sort(() => Math.random() - 0.5);
  const drawn = shuffled
    .sort((a, b) => Number(known.has(a)) - Number(known.has(b)))
    .slice(0, offersAtOnce);
  const added = drawn.map((id, index) => ({
    id: offers.length + index + 1,
    goods: id,
    sold: false,
  }));
  offers.push(...added);
  sendOffers(player, kind, added);
}
