/*
 * Packs a hunt's goods for a bag with limited room, then hands them out and checks what was kept
 * and what became gold.
 */
import { expect, test } from 'vitest';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { bags, placesOf } from './bags';
import { giveSpoils, packed } from './spoils';

test('equipment from hunts fills the bag, and what has no room is sold; prizes come all the same', () => {
  const { player } = new Guest(new Sandbox(), 't1');
  const room = placesOf(player) - bags.of(player).size;
  // The three swords beyond the room turn into 300 of 701001, 100 for each.
  const { items, res } = giveSpoils(player, packed(player, `101001_${room + 3}|203002_2`));
  expect(items).toEqual([
    { itemid: 101001, itemcount: room },
    { itemid: 203002, itemcount: 2 },
  ]);
  expect(res).toEqual([{ itemid: 701001, itemcount: 300 }]);
  expect(bags.of(player).size).toBe(placesOf(player));
  // Without packed, nothing is sold even when the bag is full.
  expect(giveSpoils(player, '101001_2').items).toEqual([{ itemid: 101001, itemcount: 2 }]);
});
