/*
 * Answers three requests about jewels: making one from a recipe, raising the level of one, and
 * breaking several up for goods. Each handler looks up what it needs in the tables and in the
 * player's items, and refuses with a code of its own when something does not fit. A refusal ends
 * the handler on the spot, so the order of the steps decides what a failed request has already
 * cost.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { addItems, bags, roomOf, takeItem } from '../players/bags';
import { sendScores } from '../players/lineUps';
import { giveAndShow, pay, sumOf } from '../players/rewards';
import { jewelLevels, jewels, sendWorn, wardrobes } from '../players/worn';
import { refuse, telling } from '../Refusal';
import { rowsOf } from '../tables';

const recipes = rowsOf('mydb_hecheng_tbl');

const making = { success: 0, unknown: 2, tooFew: 3, bagFull: 4 };
const intensifying = { noJewel: 1, tooFew: 2, best: 3 };
const noneResolved = 1;

function make(player: Player, { synthesiseid }: netData.stItemSynthesiseQuery): void {
  const { 获得物品ID: product, 消耗材料: cost } =
    recipes.get(synthesiseid) ?? refuse(making.unknown);
  // Room is checked before paying, so a full bag does not cost the player his material.
  if (roomOf(player) === 0) refuse(making.bagFull);
  pay(player, cost, making.tooFew);
  addItems(player, Number(product), 1);
  player.result('3.35', making.success, { parm1: Number(product), parm2: 1 });
}

/** The level of a jewel stands where other equipment has its gem. */
function intensify(player: Player, request: netData.pbQueryIntensifyYiBao): void {
  const { itemonlyid, cardonlyid } = request;
  const worn = wardrobes.of(player).get(Number(itemonlyid));
  const item =
    worn?.item ?? bags.of(player).get(Number(itemonlyid)) ?? refuse(intensifying.noJewel);
  // Without a gemstoneID the jewel counts as level 0, so its first step looks for the row of level
  // 1.
  const newilev = (item.gemstoneID ?? 0) + 1;
  const next = jewelLevels(item.dwBaseID).find((row) => Number(row.强化等级) === newilev);
  // No row for the next level means the jewel is at its best. That refusal comes while the
  // arguments are worked out, before pay is called.
  pay(player, (next ?? refuse(intensifying.best)).强化消耗, intensifying.tooFew);
  item.gemstoneID = newilev;
  player.send('3.107', 'pbQueryIntensifyYiBaoRet', { itemonlyid, cardonlyid, newilev });
  if (!worn) return;
  sendWorn(player);
  sendScores(player);
}

function resolve(player: Player, { itemids }: netData.pbResolveYiBao): void {
  // Ids that are not in the bag drop out here, and items that are no jewels on the next line; the
  // request is refused when nothing remains.
  const items = itemids.flatMap((id) => bags.of(player).get(Number(id)) ?? []);
  const known = items.filter(({ dwBaseID }) => jewels.has(dwBaseID));
  if (known.length === 0) refuse(noneResolved);
  for (const item of known) takeItem(player, item, item.dwCount);
  player.send('3.109', 'pbResolveYiBaoRet', { itemids: known.map((item) => item.i64ItemID) });
  giveAndShow(player, sumOf(...known.map(({ dwBaseID }) => jewels.get(dwBaseID)!.分解获得)));
}

/** Jewels, which are made, become stronger, or are taken apart. */
export default new Feature()
  .on('3.34', 'stItemSynthesiseQuery', make, '3.35')
  .on(
    '3.106',
    'pbQueryIntensifyYiBao',
    telling(intensify, (player, thecode) =>
      player.send('3.107', 'pbQueryIntensifyYiBaoRet', { thecode }),
    ),
  )
  .on(
    '3.108',
    'pbResolveYiBao',
    telling(resolve, (player, thecode) => player.send('3.109', 'pbResolveYiBaoRet', { thecode })),
  );
