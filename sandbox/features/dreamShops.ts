/*
 * Sells what the merchants of a dream have offered. A call of the merchant is counted against a
 * limit and puts out new goods; buy then looks up one offer by its id among those kept in the
 * dream. The entry in offerShops makes opening and buying available to the code that serves shops
 * of this kind.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import {
  changed,
  dreamShop,
  goods,
  merchant,
  offerGoods,
  sendOffers,
  shop,
} from '../players/dreamOffers';
import { dreams, sendDream } from '../players/dreams';
import { offerShops, soldOffer, tooPoorForOffer, unknownOffer } from '../players/offerShops';
import { coinsOf, giveAndShow, pay } from '../players/rewards';
import { refuse } from '../Refusal';
import { constantOf } from '../tables';

/** The result for whoever has called too often. */
const noCalls = 25;

const callsAtFirst = 164;

function buy(player: Player, wanted: number): void {
  const { offers } = dreams.of(player);
  const offer = offers.find(({ id }) => id === wanted) ?? refuse(unknownOffer);
  if (offer.sold) refuse(soldOffer);
  const row = goods.get(offer.goods)!;
  // Paid before the offer is marked, so a refused payment leaves it for sale. A sold offer stays
  // in the list that is sent afterwards.
  pay(player, coinsOf(`${row.货币类型}_${row.货币数量}`), tooPoorForOffer);
  offer.sold = true;
  giveAndShow(player, row.物品和数量);
  sendOffers(player, changed, offers);
}

function callMerchant(player: Player): void {
  const { calls } = dreams.of(player);
  // With 2 calls at first and 1 extra, the third call passes and the fourth is refused.
  if (calls.used >= constantOf(callsAtFirst) + calls.extra) refuse(noCalls);
  calls.used++;
  offerGoods(player, merchant);
  sendDream(player);
}

offerShops.set(dreamShop, {
  open: (player) => sendOffers(player, shop, dreams.of(player).offers),
  buy,
});

/** The merchants of the dreamland, and the shop that keeps what they had to offer. */
export default new Feature().on('9.30', null, callMerchant, '9.34');
