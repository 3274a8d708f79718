/*
 * Follows heroes and their equipment through requests of a rich guest and compares bag, wardrobe
 * and wealth before and after. A new sandbox with four features is built for each test, so heroes
 * given away in one are there again in the next. The looks module is imported for its effects
 * alone and is not added as a feature.
 */
import { beforeEach, expect, test } from 'vitest';
import { bags } from '../players/bags';
import { borders } from '../players/borders';
import { addHeroes, heroesOf } from '../players/heroes';
import { give } from '../players/rewards';
import { currencies, wealthOf } from '../players/wealth';
import { wardrobes } from '../players/worn';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import encyclopedia from './encyclopedia';
import equipment from './equipment';
import './looks';
import sacrifice from './sacrifice';
import stars from './stars';

let guest: Guest;

beforeEach(() => {
  const sandbox = new Sandbox();
  for (const feature of [encyclopedia, equipment, sacrifice, stars]) sandbox.add(feature);
  guest = new Guest(sandbox, 'rich');
});

const bag = () => bags.of(guest.player);
const worn = () => wardrobes.of(guest.player);

// Bag and wardrobe are both keyed by the id of a piece, so an id found in both would stand for two
// things.
test('new items never get the id of a piece that somebody wears', () => {
  const [first] = worn().values();
  const { item, hero: cardonlyid } = first!;
  guest.ask('3.7', 'stCretTakeoffItem', { itemid: item.i64ItemID, cardonlyid });
  give(guest.player, '101001_3');
  expect([...bag().keys()].filter((id) => worn().has(id))).toEqual([]);
});

test('heroes given for a star leave their equipment, and their reward in the encyclopedia', () => {
  const soldier = 110104;
  const soldiers = heroesOf(guest.player).filter(({ cardid }) => cardid === soldier);
  // Three soldiers are needed: one to gain the star and two to be given for it.
  const [HeroOnlyId, named, other] = soldiers.map(({ cardonlyid }) => cardonlyid);
  const [piece] = [...bag().values()].filter(({ dwBaseID }) => dwBaseID === 101001);
  const i64WearId = piece!.i64ItemID;
  // The wearer is one of the two that are given away, so the piece would be lost if it went with
  // him.
  guest.ask('3.6', 'stCretWearItem', { i64WearId, cardonlyid: named });
  expect(bag().has(i64WearId)).toBe(false);
  const given = { Parm1OnlyId: [named!], Parm2OnlyId: [other!] };
  guest.ask('3.56', 'stHeroConvert', { HeroOnlyId, ...given });
  expect(heroesOf(guest.player).some(({ cardid }) => cardid === soldier)).toBe(false);
  expect([bag().has(i64WearId), worn().has(i64WearId)]).toEqual([true, false]);
  // No soldier is left by now, yet the reward must still be paid, as retcode 0 shows.
  guest.ask('3.128', 'stQueryGetHeroTujianPrize', { heroId: soldier });
  expect(guest.heard.at(-1)).toEqual(['3.128', { retcode: 0, heroId: soldier }]);
});

test('a sacrificed hero leaves souls, which are a currency', () => {
  const souls = () => wealthOf(guest.player, currencies.get(701018)!);
  const before = souls();
  // The newest hero stands last in the list, so the one added here is the one sacrificed.
  addHeroes(guest.player, 110104, 1);
  const { cardonlyid } = heroesOf(guest.player).at(-1)!;
  guest.ask('3.79', 'pbSacrificeHero', { cardonlyid });
  expect([souls() - before, bag().has(16)]).toEqual([30, false]);
});

test('the tenth hero brings a border, whoever was there from the beginning', () => {
  const { player } = new Guest(guest.player.server, 'new');
  // Fills up to exactly nine, whatever number a new player starts with; the border must be missing
  // at nine and there at ten.
  addHeroes(player, 110104, 9 - heroesOf(player).length);
  expect(borders.of(player).has(3)).toBe(false);
  addHeroes(player, 110104, 1);
  expect(borders.of(player).has(3)).toBe(true);
});
