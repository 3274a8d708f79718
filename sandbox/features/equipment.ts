/*
 * Moves equipment between a player's bag and the heroes who wear it, on requests from the client.
 * Each handler answers a refusal before it changes anything. Otherwise the wardrobe, keyed by item
 * id, records which hero wears the piece, and the player's scores are sent once it has changed.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { bag, bags, type Item, liftItem, roomOf } from '../players/bags';
import { barracks, type Hero, templates } from '../players/heroes';
import { sendScores } from '../players/lineUps';
import { jewelSlot, sendWorn, slotOf, takeOff, wardrobes, wornBy } from '../players/worn';

/** Results of wearing and taking off. */
const noItem = 1;
const noHero = 2;
const doesNotFit = 3;

/** Result of taking off alone. */
const bagFull = 3;

/**
 * The jewel slot depends on the hero's template, whose column must be '1'. Elsewhere a slot of 0
 * or more is enough, so a negative slot means that the item cannot be worn.
 */
function canWear({ cardid }: Hero, item: Item): boolean {
  const slot = slotOf(item);
  return slot === jewelSlot ? templates.get(cardid)!.可佩带异宝 === '1' : slot >= 0;
}

/** Puts a piece on in the place of another one, which goes back into the bag; answers that. */
function wear(player: Player, hero: Hero, item: Item): Item | undefined {
  // Searched before the new piece is recorded, because afterwards the search could find the new
  // piece itself: both have the same slot.
  const before = wornBy(player, hero.cardonlyid).find((worn) => slotOf(worn) === slotOf(item));
  if (before) takeOff(player, before);
  wardrobes.of(player).set(item.i64ItemID, { item, hero: hero.cardonlyid });
  return before;
}

function wearOne(player: Player, { i64WearId, cardonlyid }: netData.stCretWearItem): void {
  const hero = barracks.of(player).heroes.get(cardonlyid);
  const item = bags.of(player).get(Number(i64WearId));
  // The hero is checked before the item, so a request with both wrong is answered with 2, not 1.
  const refusal = !hero ? noHero : !item ? noItem : canWear(hero, item) ? 0 : doesNotFit;
  if (refusal || !hero || !item) {
    player.send('3.19', 'stCretWearItemRet', { nErrorCode: refusal });
    return;
  }
  // The item has to leave the bag before `wear` puts a displaced piece back into it.
  liftItem(player, i64WearId);
  const before = wear(player, hero, item);
  player.send('3.19', 'stCretWearItemRet', {
    btPos: slotOf(item),
    i64WearId,
    i64TakeOffId: before?.i64ItemID,
    roleIndex: cardonlyid,
  });
  sendWorn(player);
  sendScores(player);
}

function wearAll(player: Player, { i64EquipId, cardonlyid }: netData.stWearAllEquip): void {
  const hero = barracks.of(player).heroes.get(cardonlyid);
  // Ids that are not in the bag are dropped without an error; the request is refused when none
  // remains.
  const items = i64EquipId.flatMap((id) => bags.of(player).get(Number(id)) ?? []);
  if (!hero || items.length === 0) {
    player.send('3.18', 'stCretWearAllEquipRet', { nErrorCode: hero ? noItem : noHero });
    return;
  }
  // Of two items for the same slot, the later one stays on: wearing it sends the earlier one back
  // into the bag. Items that do not fit are skipped and stay where they are.
  for (const item of items.filter((one) => canWear(hero, one))) {
    liftItem(player, item.i64ItemID);
    player.send('3.1', 'stCretDeleteItem', { btPosition: bag, i64Id: item.i64ItemID });
    wear(player, hero, item);
  }
  player.send('3.18', 'stCretWearAllEquipRet');
  sendWorn(player);
  sendScores(player);
}

function undress(player: Player, { itemid, cardonlyid }: netData.stCretTakeoffItem): void {
  const worn = wardrobes.of(player).get(Number(itemid));
  // A piece that another hero wears is treated like one that nobody wears. A full bag is reported
  // only for a piece this hero really has on.
  if (worn?.hero !== cardonlyid || roomOf(player) === 0) {
    const thecode = worn?.hero === cardonlyid ? bagFull : noItem;
    player.send('3.16', 'stTakeOffItemRet', { thecode, itemid, cardonlyid });
    return;
  }
  player.send('3.16', 'stTakeOffItemRet', { itemid, cardonlyid });
  takeOff(player, worn.item);
  sendScores(player);
}

/** What heroes wear. */
export default new Feature()
  .onReady(sendWorn)
  .on('3.6', 'stCretWearItem', wearOne)
  .on('3.7', 'stCretTakeoffItem', undress)
  .on('3.17', 'stWearAllEquip', wearAll);
