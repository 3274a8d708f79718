import type { Player } from '../Player';
import { PlayerState } from '../PlayerState';
import type { Draft } from '../protocol/Draft';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';
import { firstItems, type Stack } from './firstItems';
import { highestVip, vipOf } from './wealth';

/** The place of the bag among a role's containers. */
export const bag = 3;
/** Ids of items are large, so that a client keeps the items in the order in which they came. */
let lastId = 2 ** 40;

export type Item = Draft<netData.stItem> & {
  i64ItemID: number;
  dwBaseID: number;
  dwCount: number;
};

/** An id that no item has had, whether it is in a bag, worn or gone. */
export function newItemId(): number {
  return ++lastId;
}

const templates = rowsOf('mydb_item_base_tbl_utf8');
/** Kinds of items that "rich" accounts have many of: all that can be used, spent or built with. */
const supplies = ['2', '3', '6', '8', '14', '15', '22'];

/** They have one of each good piece of equipment too, and some to combine. */
const equipment = '1';
const good = 3;
const spare = [...Array(7).fill(101001), ...Array(3).fill(101051)] as number[];

function itemsAtFirst({ kind }: Player): readonly Stack[] {
  if (kind === 'new') return [[202001, 1]];
  if (kind !== 'rich') return firstItems;
  const rows = [...templates];
  const many = rows.filter(([, row]) => supplies.includes(row.类型));
  const best = rows.filter(([, row]) => row.类型 === equipment && Number(row.道具品质) >= good);
  const pieces = [...best.map(([id]) => id), ...spare];
  return [...many.map(([id]) => [id, 999] as const), ...pieces.map((id) => [id, 1] as const)];
}

export const bags = new PlayerState<Map<number, Item>>((player) => {
  const items = itemsAtFirst(player).map(([dwBaseID, dwCount, endtime = 0], index): Item => {
    const place = { btLocation: bag, btIndex: index };
    return { i64ItemID: newItemId(), dwBaseID, dwCount, endtime, ...place };
  });
  return new Map(items.map((item) => [item.i64ItemID, item]));
});

const fewestPlaces = 60;
const vips = rowsOf('mydb_vipconfig_tbl');

const placesAt = (vip: number) => fewestPlaces + Number(vips.get(vip)!.增加背包格上限);

/** Places of the bag: VIP levels bring more. */
export const placesOf = (player: Player) => placesAt(vipOf(player));
export const mostPlaces = placesAt(highestVip);

/** How many more it takes; none too when it holds more already. */
export function roomOf(player: Player): number {
  return Math.max(0, placesOf(player) - bags.of(player).size);
}

/** How many of a kind the player has. */
export function countOf(player: Player, dwBaseID: number): number {
  const stacks = [...bags.of(player).values()].filter((item) => item.dwBaseID === dwBaseID);
  return stacks.reduce((sum, { dwCount }) => sum + dwCount, 0);
}

/** Adds items to their stack, or begins one, and tells the client; equipment is never stacked. */
export function addItems(player: Player, dwBaseID: number, count: number): void {
  if (templates.get(dwBaseID)?.最大叠加数量 !== '1') {
    const items = [...bags.of(player).values()];
    const held = items.find((item) => item.dwBaseID === dwBaseID && !item.endtime);
    put(player, held ?? newItem(dwBaseID), count);
    return;
  }
  for (let left = count; left > 0; left--) put(player, newItem(dwBaseID), 1);
}

/** Takes an item out without a word: what the client is told instead makes it do the same. */
export function liftItem(player: Player, id: netData.Id): Item | undefined {
  const item = bags.of(player).get(Number(id));
  bags.of(player).delete(Number(id));
  return item;
}

/** Puts back an item that somebody wore. */
export function returnItem(player: Player, item: Item): void {
  put(player, item, 0);
}

/** Takes some of a stack, or all, and tells the client. */
export function takeItem(player: Player, item: Item, count: number): void {
  item.dwCount -= count;
  if (item.dwCount > 0) {
    player.send('3.2', 'stCretUpdateItem', { btPosition: bag, item });
    return;
  }
  bags.of(player).delete(item.i64ItemID);
  player.send('3.1', 'stCretDeleteItem', { btPosition: bag, i64Id: item.i64ItemID });
}

/** Takes as many of a kind, from as many stacks as it needs. */
export function takeItems(player: Player, dwBaseID: number, count: number): void {
  let left = count;
  for (const item of bags.of(player).values()) {
    if (item.dwBaseID !== dwBaseID || left === 0) continue;
    const taken = Math.min(left, item.dwCount);
    left -= taken;
    takeItem(player, item, taken);
  }
}

/** Some are good for a time only, which begins now. */
function newItem(dwBaseID: number): Item {
  const lasts = Number(templates.get(dwBaseID)?.限时时间 ?? 0);
  const endtime = lasts && seconds() + lasts;
  return { i64ItemID: newItemId(), dwBaseID, dwCount: 0, btLocation: bag, endtime };
}

function put(player: Player, item: Item, count: number): void {
  item.dwCount += count;
  bags.of(player).set(item.i64ItemID, item);
  player.send('3.2', 'stCretUpdateItem', { btPosition: bag, item });
}
