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
import { coinsOf, giveAndShow, pay } from '../players/rewards';
import { refuse } from '../Refusal';
import { constantOf } from '../tables';

/** Results. */
const unknown = 1;
const sold = 2;
const tooPoor = 3;
const noCalls = 25;

const callsAtFirst = 164;

function buy(player: Player, { nType, i64Id }: netData.stBuyRsGoods): void {
  const { offers } = dreams.of(player);
  const offer = offers.find(({ id }) => nType === dreamShop && id === Number(i64Id));
  if (!offer) refuse(unknown);
  if (offer.sold) refuse(sold);
  const row = goods.get(offer.goods)!;
  pay(player, coinsOf(`${row.货币类型}_${row.货币数量}`), tooPoor);
  offer.sold = true;
  giveAndShow(player, row.物品和数量!);
  sendOffers(player, changed, offers);
}

function callMerchant(player: Player): void {
  const { calls } = dreams.of(player);
  if (calls.used >= constantOf(callsAtFirst) + calls.extra) refuse(noCalls);
  calls.used++;
  offerGoods(player, merchant);
  sendDream(player);
}

/** The merchants of the dreamland, and the shop that keeps what they had to offer. */
export default new Feature()
  .on('9.30', null, callMerchant, '9.34')
  .on('4.39', 'stBuyRsGoods', buy, '4.38')
  .on('4.38', 'stSyncRsGoods', (player, { nType }) => {
    if (nType === dreamShop) sendOffers(player, shop, dreams.of(player).offers);
  });
