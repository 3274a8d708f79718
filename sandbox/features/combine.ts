/*
 * Merges pieces of equipment into other pieces for gold. A request either names one source and a
 * number of products, or an equipment place whose steps are worked through one after another. Both
 * ways read the recipe with stepOf and carry it out in make, which pays, takes and gives. Success
 * is told by showNews, and a refusal is answered with its code through telling.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { addItems, bags, countOf, type Item, takeItem } from '../players/bags';
import { did } from '../players/deeds';
import { coinsOf, pay } from '../players/rewards';
import { gold as goldWealth, wealthOf } from '../players/wealth';
import { equipment } from '../players/worn';
import { refuse, telling } from '../Refusal';

const results = { tooPoor: 1, tooFew: 3, wrongPiece: 6, wrongCount: 7, nothing: 8 };
const gold = 1;

interface Step {
  source: number;
  product: number;
  pieces: number;
  price: number;
}

/**
 * The column packs product, pieces and price into one string: 205_3_400 means that three pieces
 * and 400 gold give one of product 205. An item without a recipe falls back to 0, which leaves
 * pieces at 0 and so gives null.
 */
function stepOf(source: number): Step | null {
  const [product = 0, pieces = 0, price = 0] = (equipment.get(source)?.装备合成 ?? '0')
    .split('_')
    .map(Number);
  return pieces > 0 ? { source, product, pieces, price } : null;
}

/** Pieces that hold a gem are kept. */
function usable(player: Player, id: number): Item[] {
  const items = [...bags.of(player).values()];
  return items.filter(({ dwBaseID, gemstoneID }) => dwBaseID === id && !gemstoneID);
}

/**
 * Gold goes first, so that a refusal for want of it leaves the pieces in the bag. Callers check
 * the number of pieces before, as slice would silently take fewer.
 */
function make(player: Player, { source, product, pieces, price }: Step, count: number): void {
  pay(player, coinsOf(`${gold}_${price * count}`), results.tooPoor);
  for (const item of usable(player, source).slice(0, pieces * count)) takeItem(player, item, 1);
  addItems(player, product, count);
  did(player, 'combinedPieces', count);
}

function combineSome(player: Player, { srcequipid, targetnum }: netData.pbMerageEquip): void {
  const step = stepOf(srcequipid) ?? refuse(results.wrongPiece);
  if (targetnum < 1) refuse(results.wrongCount);
  if (usable(player, srcequipid).length < step.pieces * targetnum) refuse(results.tooFew);
  make(player, step, targetnum);
  showNews(player, [{ itemid: step.product, itemcount: targetnum }]);
}

/** Goes on from step to step, as far as the pieces and the gold go. */
function combineAll(player: Player, place: number): void {
  const steps = [...equipment.keys()].flatMap((id) => stepOf(id) ?? []);
  const chain = steps.filter(({ product }) => equipment.get(product)?.装备部位 === String(place));
  // Counted beforehand, since a later step can use up what an earlier one made. At three to one,
  // nine low pieces become three and then one: the middle piece ends with a difference of 0 and
  // stays out of the news.
  const before = chain.map(({ product }) => countOf(player, product));
  for (const step of chain) {
    // Worked out inside the loop, because the step before has spent gold and may have added pieces
    // for this one.
    const possible = Math.floor(usable(player, step.source).length / step.pieces);
    const paid = Math.floor(wealthOf(player, goldWealth) / step.price);
    const count = Math.min(possible, paid);
    if (count > 0) make(player, step, count);
  }
  const news = chain.map(({ product }, index) => {
    return { itemid: product, itemcount: countOf(player, product) - before[index]! };
  });
  if (news.every(({ itemcount }) => itemcount <= 0)) refuse(results.nothing);
  showNews(
    player,
    news.filter(({ itemcount }) => itemcount > 0),
  );
}

function showNews(player: Player, infos: netData.stBaseItemInfo[]): void {
  player.send('3.101', 'pbMerageEquipRet');
  player.send('28.43', 'stGetNewItemsRet', { infos });
}

/** The workshop's equipment. */
export default new Feature().on(
  '3.100',
  'pbMerageEquip',
  telling(
    (player, request) =>
      request.isbatch ? combineAll(player, request.equippos) : combineSome(player, request),
    (player, thecode) => player.send('3.101', 'pbMerageEquipRet', { thecode }),
  ),
);
