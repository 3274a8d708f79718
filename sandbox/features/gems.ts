/*
 * Improves gems, breaks them up, and sets them into the equipment that heroes wear. Requests that
 * consume gems check the bag with need before they change it, and those with a further price pay
 * it before the gems go. Gems that are set into equipment leave the bag and stand in the item's
 * gemstoneID, where 0 means an empty socket. After such a change the equipment, the scores and the
 * result are sent in this order.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { changeGems, gemRows, gems, sendGems } from '../players/gems';
import { sendScores } from '../players/lineUps';
import { coinsOf, type Goods, giveAndShow, goodsOf, pay, sumOf } from '../players/rewards';
import { equipment, sendWorn, slotOf, wardrobes } from '../players/worn';
import { refuse } from '../Refusal';

const results = {
  noGem: 1,
  tooFew: 2,
  notRecast: 3,
  notRefined: 4,
  materials: 7,
  best: 8,
  fewItems: 9,
  fewCoins: 10,
  noEquipment: 11,
  noSocket: 12,
  wrongSlot: 13,
  repeated: 14,
  empty: 15,
};

const rowOf = (id: number) => gemRows.get(id) ?? refuse(results.noGem);

/** Refuses when the bag lacks one of the gems; each stands in the list as often as it is wanted. */
function need(player: Player, ids: readonly number[]): void {
  for (const id of ids) {
    // Counting each id in the whole list matters when it repeats: for 5, 5 and 7, the bag must
    // hold two of gem 5 and one of gem 7.
    const wanted = ids.filter((one) => one === id).length;
    if ((gems.of(player).get(id) ?? 0) < wanted) refuse(results.tooFew);
  }
}

function upgrade(player: Player, { stoneId, parm1, parm2 }: netData.stGemstoneGrade): void {
  const row = rowOf(stoneId);
  // A next gem of '0' means that there is nothing better to make.
  if (row.升级后宝石ID === '0') refuse(results.best);
  const allowed = row.升级消耗宝石.split('|').map(Number);
  // Both materials must be among those the row allows, but they may be the same gem, in which case
  // need asks for two.
  if (![parm1, parm2].every((id) => allowed.includes(id))) refuse(results.materials);
  need(player, [stoneId, parm1, parm2]);
  // Comes after all other checks, so no coins are spent on an upgrade that would still be refused.
  pay(player, coinsOf(row.升级消耗资源), results.fewCoins);
  player.result('3.89', 0);
  for (const id of [stoneId, parm1, parm2]) changeGems(player, id, -1);
  giveAndShow(player, `${row.升级后宝石ID}_1`);
}

function refine(player: Player, { stoneId }: netData.stGemstoneForge): void {
  const row = rowOf(stoneId);
  if (row.神炼后宝石ID === '0') refuse(results.notRefined);
  // Checked before the payment, so a player without the gem keeps his items.
  need(player, [stoneId]);
  pay(player, row.神炼消耗道具, results.fewItems);
  player.result('3.89', 0);
  changeGems(player, stoneId, -1);
  giveAndShow(player, `${row.神炼后宝石ID}_1`);
}

/** Gives what the gems are worth: items, and gems too if they are recast. */
function breakUp(player: Player, ids: readonly number[], worth: (id: number) => Goods[]): void {
  if (ids.length === 0) refuse(results.noGem);
  need(player, ids);
  // The worth of all the gems is added up first, so the player is shown one sum and not a reward
  // for each gem.
  const goods = sumOf(...ids.flatMap(worth));
  // The client takes the result as that of the window that the new gems close.
  player.result('3.89', 0);
  for (const id of ids) changeGems(player, id, -1);
  giveAndShow(player, goods);
}

function recast(player: Player, { stoneIds }: netData.stGemstoneRecasting): void {
  // One gem without a return refuses the whole request, before any of the others is broken up.
  if (stoneIds.some((id) => goodsOf(rowOf(id).重铸返还宝石).length === 0)) {
    refuse(results.notRecast);
  }
  breakUp(player, stoneIds, (id) => [rowOf(id).重铸返还宝石, rowOf(id).重铸返还道具]);
}

function wornBy(player: Player, itemOnlyId: netData.Id, hero: number) {
  const worn = wardrobes.of(player).get(Number(itemOnlyId));
  // The item must be worn, and by the very hero that the request names.
  return worn?.hero === hero ? worn.item : refuse(results.noEquipment);
}

function inlay(player: Player, request: netData.stGemstoneInlay): void {
  const { stoneId, itemOnlyId, cardonlyid } = request;
  const item = wornBy(player, itemOnlyId, cardonlyid);
  if (equipment.get(item.dwBaseID)?.是否可镶嵌宝石 !== '1') refuse(results.noSocket);
  if (Number(rowOf(stoneId).装备部位) !== slotOf(item)) refuse(results.wrongSlot);
  // Setting the same gem again would change nothing, so it is refused.
  if (item.gemstoneID === stoneId) refuse(results.repeated);
  need(player, [stoneId]);
  changeGems(player, stoneId, -1);
  // The gem that was in the socket goes back to the bag. This must happen before gemstoneID is
  // overwritten, or it would be lost.
  if (item.gemstoneID) changeGems(player, item.gemstoneID, 1);
  item.gemstoneID = stoneId;
  equipmentChanged(player);
}

function takeOut(player: Player, { itemOnlyId, cardonlyid }: netData.stGemstoneExcise): void {
  const item = wornBy(player, itemOnlyId, cardonlyid);
  // The argument is evaluated first, so an empty socket refuses before the bag is touched.
  changeGems(player, item.gemstoneID || refuse(results.empty), 1);
  item.gemstoneID = 0;
  equipmentChanged(player);
}

function equipmentChanged(player: Player): void {
  sendWorn(player);
  // A gem counts towards the strength of its wearer, so the scores follow each change.
  sendScores(player);
  player.result('3.89', 0);
}

/** Gems: made better, taken apart, and set into what heroes wear. */
export default new Feature()
  .onReady(sendGems)
  .on('3.91', 'stGemstoneGrade', upgrade, '3.89')
  .on('3.92', 'stGemstoneForge', refine, '3.89')
  .on(
    '3.93',
    'stGemstoneResolve',
    (player, { stoneIds }) => breakUp(player, stoneIds, (id) => [rowOf(id).分解返还道具]),
    '3.89',
  )
  .on('3.94', 'stGemstoneRecasting', recast, '3.89')
  .on('3.95', 'stGemstoneInlay', inlay, '3.89')
  .on('3.96', 'stGemstoneExcise', takeOut, '3.89');
