import { BitTools } from '#src/game/bry/render/sysTools/utils/BitTools';
import { Price } from '../../../price/Price';
import type { Goods } from '../../../shop/shared/Goods';
import type { ActivitySubInfo } from '../../tpl/ActivitySubTpl';

/** Something that is sold for the coins of an event. */
export interface AfkGoods extends Goods {
  tpl: ActivitySubInfo;
}

type Bought = Pick<netData.stQueryDetailOAInfo_RET, 'awardedBit'> & {
  infos: readonly Pick<
    netData.stQueryDetailOAInfo_RET['infos'][number],
    'subid' | 'nAwardedTime'
  >[];
};

/** The goods of an entry: price, discount in tenths and currency stand in its first columns. */
export function goodsOf(tpl: ActivitySubInfo, { infos, awardedBit }: Bought): AfkGoods {
  const { subID, rwd0, limitCnt, param1: price, param2: discount, param3: coin } = tpl;
  const [dwBaseId = 0, dwCount = 0] = rwd0.split(':').map(Number);
  const times = infos.find(({ subid }) => subid === subID)?.nAwardedTime;
  return {
    tpl,
    dwBaseId,
    dwCount,
    price: Price.coin(coin, price),
    limit: limitCnt,
    bought: times || BitTools.getBit(awardedBit, subID - 1),
    singleBuyMax: 0,
    period: '限购',
    badge: discount > 0 ? `${discount}折` : '',
  };
}
