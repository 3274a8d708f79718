import type { FashionShopInfo } from './FashionShopTpl';

/** A skin or a hero that is sold for money for a while. */
export interface SalePack {
  tpl: FashionShopInfo;
  /** The figure that shows it. */
  model: number | string;
  /** What the server has told last, and the time of `clock` when it did. */
  ins: netData.stShizhuangshop | null;
  gotT: number;
}

/** Milliseconds until the sale ends. */
export function getRestT({ ins, gotT }: SalePack, now: number): number {
  return Math.max(0, (ins?.endtime ?? 0) * 1000 - (now - gotT));
}

/** Milliseconds until the lower price ends; 0 for a pack that has none. */
export function getDiscRestT({ ins, tpl, gotT }: SalePack, now: number): number {
  if (!tpl.discDuraT) return 0;
  return Math.max(0, (ins?.rebateEndtime ?? 0) * 1000 - (now - gotT));
}

/** Begins the sale when its time has come; the server tells the exact times later. */
export function openWhenDue(pack: SalePack, now: number): void {
  const { ins, tpl, gotT } = pack;
  if (!ins?.begintime || ins.begintime * 1000 > now - gotT) return;
  const times = { begintime: 0, endtime: tpl.duraT, rebateEndtime: tpl.discDuraT };
  pack.ins = { ...ins, ...times };
  pack.gotT = now;
}

export function isOnSale(pack: SalePack, now: number): boolean {
  const { ins, tpl } = pack;
  if (!ins || ins.begintime || ins.buys >= tpl.limitT) return false;
  return !tpl.duraT || getRestT(pack, now) > 0;
}
