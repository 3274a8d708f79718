import { Dice } from '../battle/Dice';
import type { Player } from '../Player';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import type { Clan } from './clans';
import { Resident } from './Resident';
import { coinsOf, give } from './rewards';
import type { PaidGoods } from './sales';

/** Some of a resource, in parts that members of a clan grab. */
export interface RedBag {
  id: number;
  kind: number;
  sender: Player;
  left: number;
  parts: number;
  ends: number;
  grabs: Map<Player, { time: number; amount: number }>;
}

interface RedBags {
  all: RedBag[];
  /** What each sender has given in yuan, and how many bags. */
  senders: Map<Player, { value: number; count: number }>;
}

export const redBagKinds = rowsOf('mydb_guildhongbao_tbl');

/** The goods row of a kind is one of this kind, by its place. */
export const paidKind = 5;
const goods = [...rowsOf('mydb_recharge_tbl').values()].filter(
  (row) => Number(row.付费类型) === paidKind,
);

/** Results of grabbing. */
const [gone, expired, hasGrabbed] = [2, 3, 6];

const states = new WeakMap<Clan, RedBags>();
let lastId = 60_000;

/** Residents have sent some before the first player looks. */
export function redBagsOf(clan: Clan): RedBags {
  const known = states.get(clan);
  if (known) return known;
  const state: RedBags = { all: [], senders: new Map() };
  states.set(clan, state);
  const own = [...clan.members.keys()].filter((one) => one instanceof Resident);
  for (const [index, sender] of own.slice(0, 4).entries()) {
    const bag = sendRedBag(clan, sender, (index % redBagKinds.size) + 1);
    for (const one of own.slice(index, index + 2 + index)) grab(bag, one);
  }
  return state;
}

/** Those that can still be seen. */
export function presentBags(clan: Clan): RedBag[] {
  return redBagsOf(clan).all.filter(({ ends }) => ends > seconds());
}

/** The kind that a row of the goods stands for. */
export function kindOf(paid: PaidGoods): number {
  const place = goods.findIndex((row) => row['编号|id'] === paid['编号|id']) + 1;
  const found = [...redBagKinds].find(([, row]) => Number(row.充值档位) === place);
  return found?.[0] ?? 0;
}

export function sendRedBag(clan: Clan, sender: Player, kind: number): RedBag {
  const row = redBagKinds.get(kind)!;
  const bag: RedBag = {
    id: ++lastId,
    kind,
    sender,
    left: Number(row.资源数量),
    parts: Number(row.发放个数),
    ends: seconds() + Number(row.时间),
    grabs: new Map(),
  };
  const { all, senders } = redBagsOf(clan);
  all.push(bag);
  const { value, count } = senders.get(sender) ?? { value: 0, count: 0 };
  const price = Number(goods[Number(row.充值档位) - 1]?.['需要金额|needMoney'] ?? 0);
  senders.set(sender, { value: value + price, count: count + 1 });
  return bag;
}

/** Hands out a part, or answers why there is none. */
export function grab(bag: RedBag, player: Player): number {
  if (bag.grabs.has(player)) return hasGrabbed;
  if (bag.ends <= seconds()) return expired;
  if (bag.parts === 0) return gone;
  const amount = partOf(bag);
  bag.left -= amount;
  bag.parts--;
  bag.grabs.set(player, { time: seconds(), amount });
  give(player, coinsOf(`${redBagKinds.get(bag.kind)!.资源类型}_${amount}`));
  return 0;
}

/** More or less than an equal share; the last one takes what is left. */
function partOf({ id, left, parts }: RedBag): number {
  if (parts === 1) return left;
  const share = new Dice(id * 100 + parts).between(0.4, 1.6);
  return Math.max(1, Math.round((left / parts) * share));
}
