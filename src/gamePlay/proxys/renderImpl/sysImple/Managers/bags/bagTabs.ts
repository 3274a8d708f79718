import type { ItemRecord } from '#src/gamePlay/proxys/logicImpl/materias/ItemRecord';
import { ItemType } from '../item/ItemType';
import { itemOfEntry } from '../item/itemOfEntry';
import type { BagEntry, HeldEntry } from './BagEntry';

type Order = (a: BagEntry, b: BagEntry) => number;

export interface BagTab {
  holds(entry: BagEntry): boolean;
  /** Equal entries stay in the order in which they came. */
  order: Order;
}

const rising =
  (key: (item: ItemRecord) => number): Order =>
  (a, b) =>
    key(itemOfEntry(a)) - key(itemOfEntry(b));

const falling =
  (key: (item: ItemRecord) => number): Order =>
  (a, b) =>
    rising(key)(b, a);

/** Where one order finds no difference the next one decides. */
const byTurns =
  (...orders: Order[]): Order =>
  (a, b) =>
    orders.reduce((found, order) => found || order(a, b), 0);

const quality = (item: ItemRecord) => item.baseInfo!.quality;
const templateId = (item: ItemRecord) => item.dwBaseId;

/** The rest of the equipment keeps its order. */
const star = (item: ItemRecord) => (item.baseInfo!.subType ? (item.equipInfo?.star ?? 0) : 0);
const pieceId = (item: ItemRecord) => (item.baseInfo!.subType ? item.dwBaseId : 0);

const isHeld = (entry: BagEntry): entry is HeldEntry => 'data' in entry;
const rowOf = (entry: BagEntry) => (entry as HeldEntry).tpl;

/** Souls before runes. */
const runes: Order = (a, b) => {
  if (isHeld(a) !== isHeld(b)) return isHeld(a) ? 1 : -1;
  if (!isHeld(a) || !isHeld(b)) return falling(quality)(a, b);
  return (b.tpl.quality ?? 0) - (a.tpl.quality ?? 0) || (b.data.cp ?? 0) - (a.data.cp ?? 0);
};

/** The tabs of the bag window by their numbers; the sixth has no button. */
export const bagTabs: { readonly [index: number]: BagTab | undefined } = {
  0: {
    holds: (entry) => ItemType.isProp(itemOfEntry(entry)),
    order: byTurns(
      rising((item) => item.baseInfo!.order),
      falling(quality),
      falling(templateId),
    ),
  },
  1: {
    holds: (entry) => ItemType.isEquip(itemOfEntry(entry)),
    order: byTurns(
      falling((item) => item.baseInfo!.subType),
      falling(star),
      rising(pieceId),
    ),
  },
  2: {
    holds: (entry) => ItemType.isCardFragment(itemOfEntry(entry)),
    order: falling(quality),
  },
  3: {
    holds: (entry) => !!entry.isRune || ItemType.inSPTab(itemOfEntry(entry)),
    order: runes,
  },
  4: {
    holds: (entry) => !!entry.isGem,
    order: (a, b) => (rowOf(b).lev ?? 0) - (rowOf(a).lev ?? 0) || rowOf(b).id - rowOf(a).id,
  },
  6: {
    holds: (entry) => ItemType.isCard(itemOfEntry(entry)),
    order: byTurns(rising(quality), rising(templateId)),
  },
};
