import type { Button } from '#engine';
import { TplTable } from '#src/game/resource/pattern/resource/templates/TplTable';
import { TplType } from '#src/game/resource/pattern/resource/templates/TplType';
import type { ReChargeInfo } from '../ReChargeTpl';
import { EconomySrv } from './EconomySrv';

/** What each button sells. */
const offers = new WeakMap<Button, ReChargeInfo | null>();

interface Look {
  /** Stands on the button in the place of the goods' own price label. */
  price?: string;
  /** Says that nothing is left to buy, such as "已售罄", and closes the button. */
  soldOut?: string | false;
}

/**
 * Lets a button sell a row of `mydb_recharge_tbl`: it names the price, and a tap begins the purchase.
 * What was bought arrives later, in the messages of the feature.
 */
export function sellForMoney(button: Button, goodsId: number, { price, soldOut }: Look = {}): void {
  const goods = TplTable.getTbl(TplType.RECHARGE).getTplInfo(goodsId);
  if (!offers.has(button)) button.on('click', button, buy);
  offers.set(button, goods);
  button.label = soldOut || price || goods?.name;
  button.disabled = !!soldOut || !goods;
}

function buy(this: Button): void {
  const goods = offers.get(this);
  if (goods) EconomySrv.gotoPrepay(goods);
}
