import type { OrderInfo } from './OrderTpl';

/** How far an order is; what comes last in the list has the lowest number. */
export const stages = { onTheWay: 0, notTaken: 1, finished: 2 } as const;

/** An order on the board. */
export interface OrderEntry {
  tpl: OrderInfo;
  data: netData.stTakeawayOrder;
  /** One of the `stages`. */
  order: number;
}

type Delivery = Pick<netData.stTakeawayOrder, 'nSec' | 'nState'>;

export function stageOf({ nSec, nState }: Delivery, now: number): number {
  if (nSec > now) return stages.onTheWay;
  return nState === 0 ? stages.notTaken : stages.finished;
}

/** Whether its reward can be taken. */
export const isCollectable = ({ nSec, nState }: Delivery, now: number) =>
  nSec < now && nState !== 0;

/** What can be taken stands first, and what is on its way last; then the best. */
export function byStage(a: OrderEntry, b: OrderEntry): number {
  return b.order - a.order || b.tpl.quality - a.tpl.quality || a.tpl.id - b.tpl.id;
}

/** Ingots that have a meal arrive at once, by the seconds that it still needs. */
export const speedUpPrice = (rest: number) => 100 + 50 * Math.floor(rest / 3600);
