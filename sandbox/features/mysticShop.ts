/*
 * Sells up to eight random offers at a time, which the player can replace by refreshing, first
 * with free refreshes and then for ingots. Refreshing and buying change the player's Shop and end
 * with sendShop, which brings the count of free refreshes up to date through shopOf. Requests to
 * open or buy go by the shop's type through offerShops, where this shop registers itself, so they
 * serve other registered shops as well.
 */
import { FunID } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/funcOpen/FunID';
import { PrivilegeType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/Others/PrivilegeType';
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import { offerShops, soldOffer, tooPoorForOffer, unknownOffer } from '../players/offerShops';
import { hasOpened } from '../players/openings';
import { privilegeOf } from '../players/privileges';
import { coinsOf, giveAndShow, inIngots, pay } from '../players/rewards';
import { refuse } from '../Refusal';
import { seconds } from '../seconds';
import { constantOf, rowsOf } from '../tables';
import { Cycle } from '../time/Cycle';
import { Limit } from '../time/Limit';
import { daily } from '../time/periods';

/** Results. */
const noRefreshes = 4;
const locked = 5;

const kind = 2;
const offersAtOnce = 8;

const mostFree = constantOf(11);
const refreshPrice = constantOf(12);

const goods = rowsOf('mydb_shenmishangdian_tbl');
const own = [...goods].filter(([, row]) => Number(row.类型) === kind).map(([id]) => id);

/** One free refresh is added at each of its turns. */
const regain = new Cycle([2 * 3600]);

const paidRefreshes = new Limit(daily);

interface Shop {
  offers: { id: number; goods: number; sold: boolean }[];
  lastId: number;
  free: number;
  /** The turn in which the free refreshes were counted. */
  turn: number;
}

const shops = new PlayerState<Shop>(() => {
  const shop = { offers: [], lastId: 0, free: mostFree, turn: regain.number };
  draw(shop);
  return shop;
});

function shopOf(player: Player): Shop {
  const shop = shops.of(player);
  // Turns that passed since the last look are made up here: 1 free refresh in turn 10 becomes 4 in
  // turn 13, unless mostFree is lower. Turns that pass while the count is full are lost, since the
  // turn moves on anyway.
  shop.free = Math.min(mostFree, shop.free + regain.number - shop.turn);
  shop.turn = regain.number;
  return shop;
}

function draw(shop: Shop): void {
  const drawn = [...own].sort(() => Math.random() - 0.5).slice(0, offersAtOnce);
  // Ids go on counting over refreshes, so a request for an offer from before a refresh finds
  // nothing and is refused, instead of buying what took its place.
  shop.offers = drawn.map((row) => ({ id: ++shop.lastId, goods: row, sold: false }));
}

function sendShop(player: Player): void {
  const { offers, free } = shopOf(player);
  player.send('4.38', 'stSyncRsGoods', {
    nType: kind,
    goods: offers.map(({ id, goods: nIndex, sold }) => ({ nIndex, i64Id: id, bBuy: sold })),
    parm1: free,
    parm2: Math.ceil(regain.ends - seconds()),
    parm3: paidRefreshes.used(player),
  });
}

function refresh(player: Player): void {
  const shop = shopOf(player);
  if (!hasOpened(player, FunID.MYTH_SHOP)) refuse(locked);
  // Free refreshes are used up first and don't count towards the paid ones of the day.
  if (shop.free > 0) {
    shop.free--;
  } else {
    const allowed = privilegeOf(player, PrivilegeType.MYTH_SHOP_PAY_T);
    // The limit is checked before the payment because the use is counted after it; a player at the
    // limit would otherwise pay and then be refused.
    if (paidRefreshes.used(player) >= allowed) refuse(noRefreshes);
    pay(player, inIngots(refreshPrice), tooPoorForOffer);
    paidRefreshes.use(player, allowed, noRefreshes);
  }
  draw(shop);
  sendShop(player);
}

function buy(player: Player, id: number): void {
  const offer = shops.of(player).offers.find((one) => one.id === id) ?? refuse(unknownOffer);
  if (offer.sold) refuse(soldOffer);
  const row = goods.get(offer.goods)!;
  pay(player, coinsOf(`${row.货币类型}_${row.货币数量}`), tooPoorForOffer);
  offer.sold = true;
  giveAndShow(player, row.物品和数量);
  sendShop(player);
}

offerShops.set(kind, { open: sendShop, buy });

const shopWith = (type: number) => offerShops.get(type) ?? refuse(unknownOffer);

const sendAll = ({ online }: { online: readonly Player[] }) => online.forEach(sendShop);

/** The mystic shop; its requests are those of all shops with such offers. */
export default new Feature()
  .onReady(sendShop)
  .onNext(regain, sendAll)
  .onNext(daily, sendAll)
  .on('4.38', 'stSyncRsGoods', (player, { nType }) => shopWith(nType).open(player))
  .on(
    '4.39',
    'stBuyRsGoods',
    (player, { nType, i64Id }) => shopWith(nType).buy(player, Number(i64Id)),
    '4.38',
  )
  .on('4.40', null, refresh, '4.38');
