import type { ItemRecord } from './ItemRecord';
import { ModelRoot } from './ModelRoot';

export function canExpire(item: ItemRecord): boolean {
  return item.baseInfo!.expireTime > 0;
}

/** By the server clock; an end time of 0 never comes. */
export function expired(item: ItemRecord): boolean {
  return canExpire(item) && !!item.endtime && ModelRoot.data.serverNow >= item.endtime;
}

/** Whether the player may use the item now. */
export function available(item: ItemRecord): boolean {
  return !(ModelRoot.data.wealth.level < item.baseInfo!.reqLev) && !expired(item);
}
