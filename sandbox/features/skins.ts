/*
 * Lets a player wake skins with items, put them on heroes and take them off. Each request yields a
 * code that is answered first; on 0 the skins and scores are then sent anew. Ownership is kept as
 * an end time per skin, where 0 means no end, and what is worn is kept per hero sign.
 */
import { Feature } from '../Feature';
import type { Player } from '../Player';
import { bags, takeItem } from '../players/bags';
import { heroesOf } from '../players/heroes';
import { sendScores } from '../players/lineUps';
import { sendSkins, signOf, skinRows, skins } from '../players/skins';
import { seconds } from '../seconds';
import { rowsOf } from '../tables';

/** Results of waking a skin, of wearing it and of taking it off. */
const noItem = 1;
const ownedAlready = 2;
const nobodyToWear = 4;
const notOwned = 1;
const noHero = 2;
const over = 3;
const wornAlready = 5;
const notWorn = 2;

/** How long skins last that players have for a time. */
const week = 7 * 86_400;

const items = rowsOf('mydb_item_base_tbl_utf8');

function hasWearer(player: Player, { 英雄标识: sign }: Record<string, string>): boolean {
  return heroesOf(player).some((hero) => signOf(hero) === Number(sign));
}

function wake(player: Player, { itemid }: netData.pbACFashion): number {
  const { owned, ever } = skins.of(player);
  const item = bags.of(player).get(Number(itemid));
  // A missing item gives NaN, which finds no skin row, so one check covers both cases.
  const skin = Number(item && items.get(item.dwBaseID)?.激活时装);
  const row = skinRows.get(skin);
  if (!item || !row) return noItem;
  const lasting = row.时间 === '0';
  // A skin for a time may be woken again while owned, which prolongs it.
  if (lasting && owned.has(skin)) return ownedAlready;
  if (!hasWearer(player, row)) return nobodyToWear;
  takeItem(player, item, 1);
  // Time left is kept: with two days to go the new end is nine days from now, while a skin that
  // has run out starts again from now.
  owned.set(skin, lasting ? 0 : Math.max(owned.get(skin) ?? 0, seconds()) + week);
  ever.add(skin);
  return 0;
}

function wear(player: Player, { fashionindex: skin }: netData.pbWearFashion): number {
  const { owned, worn } = skins.of(player);
  const end = owned.get(skin);
  const row = skinRows.get(skin);
  // Compared with undefined because an end of 0 is a lasting skin and must pass.
  if (!row || end === undefined) return notOwned;
  if (!hasWearer(player, row)) return noHero;
  if (end && end <= seconds()) return over;
  const sign = Number(row.英雄标识);
  if (worn.get(sign) === skin) return wornAlready;
  // One skin per hero sign, so the new one replaces whatever was worn.
  worn.set(sign, skin);
  return 0;
}

function takeOff(player: Player, { heromark, fashionid }: netData.pbTakeOffFashion): number {
  const { worn } = skins.of(player);
  // The named skin must be the one worn under this sign; otherwise nothing changes.
  if (worn.get(heromark) !== fashionid) return notWorn;
  worn.delete(heromark);
  return 0;
}

function changed(player: Player, thecode: number): void {
  if (thecode !== 0) return;
  sendSkins(player);
  sendScores(player);
}

/** The skins of heroes. */
export default new Feature()
  .onReady(sendSkins)
  .on('2.63', 'pbACFashion', (player, request) => {
    const thecode = wake(player, request);
    player.send('2.64', 'pbACFashionRet', { thecode });
    changed(player, thecode);
  })
  .on('2.65', 'pbWearFashion', (player, request) => {
    const thecode = wear(player, request);
    player.send('2.66', 'pbWearFashionRet', { thecode });
    changed(player, thecode);
  })
  .on('2.67', 'pbTakeOffFashion', (player, request) => {
    const thecode = takeOff(player, request);
    player.send('2.68', 'pbTakeoffFashionRet', { thecode });
    changed(player, thecode);
  });
