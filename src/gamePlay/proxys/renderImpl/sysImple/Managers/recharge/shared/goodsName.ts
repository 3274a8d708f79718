import { moneyText } from '../../price/moneyText';
import type { ReChargeInfo } from '../ReChargeTpl';

/** What the goods are: the name of many is only the price that stands on their buttons. */
export function goodsName({ name, needMoney, desc }: ReChargeInfo): string {
  return desc && name === moneyText(needMoney) ? desc : name;
}
