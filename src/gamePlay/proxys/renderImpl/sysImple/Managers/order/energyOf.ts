import { SysRef } from '../../SysRef';
import type { OrderInfo } from './OrderTpl';

/** The energy that an order costs; an event can make it cheaper. */
export function energyOf({ energy }: OrderInfo): number {
  const percent = SysRef.limitLoopTakeAway?.getExtraNeedCountByTakeAway() ?? 0;
  return energy - (energy * percent) / 100;
}
