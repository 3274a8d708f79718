/*
 * Plays one new player through all stages, then weakens the grown party to see whether each way to
 * grow matters. Both tests share the sandbox and the traveller, and the second needs the heroes
 * and equipment that the first has gathered, so it cannot run alone.
 */
import { afterAll, expect, test } from 'vitest';
import { enemiesOf } from './battle/instances';
import { makeRecord } from './battle/makeRecord';
import type { Item } from './players/bags';
import { did } from './players/deeds';
import { barracks, type Hero, templates } from './players/heroes';
import { partyOf } from './players/parties';
import { roles } from './players/roles';
import { jewelSlot, slotOf, wardrobes, wornBy } from './players/worn';
import { startSandbox } from './startSandbox';
import { rowsOf } from './tables';
import { type Power, powers, Traveller } from './testing/Traveller';
import { clock } from './time/Clock';

const lastStage = 100;
const hour = 3600;
/** Here the last feature opens. */
const lastLevel = Math.max(
  ...[...rowsOf('mydb_FunctionOpen_tbl').values()].map((row) =>
    Number(row['开启等级|dwOpenLevel']),
  ),
);

const sandbox = await startSandbox({ client: false });
afterAll(() => sandbox.close());

const traveller = new Traveller(sandbox, 'new');
const { player } = traveller;
roles.of(player).push({ szName: 'new', nLevel: 1 });

/** Beats the next boss; answers the hours that this has taken. */
function travel(): number {
  const begin = clock.now;
  traveller.prepare();
  // A defeat is followed by hunting and new preparations, so the time on the clock measures how
  // long a player is stuck.
  while (!traveller.fight()) {
    traveller.hunt(20);
    traveller.prepare();
  }
  return (clock.now - begin) / hour;
}

test('a new player goes from the first stage to the last with what the game gives', () => {
  did(player, 'friends');
  let hours = 0;
  let hoursToOpen = 0;
  for (let stage = 1; stage <= lastStage; stage++) {
    const taken = travel();
    // The stage is compared along with the answer so that a failure shows where it happened.
    expect([stage, taken < 12]).toEqual([stage, true]);
    hours += taken;
    // Ends as the total after the last stage that left the player below the level at which
    // everything is open.
    if (traveller.level < lastLevel) hoursToOpen = hours;
  }
  expect(hoursToOpen).toBeLessThan(5);
  expect(hours).toBeGreaterThan(20);
  traveller.prepare();
  traveller.ask('2.5');
  expect(traveller.heard).toContainEqual(['9.1', { infos: [] }]);
}, 400_000);

/** Heroes without something that makes them strong. */
const withoutIt: Record<Power, (hero: Hero) => void> = {
  levels: (hero) => (hero.lev -= 10),
  tiers: (hero) => hero.insqua--,
  // A hero without a predecessor has 0 there and stays as he is.
  stars: (hero) => (hero.cardid = Number(templates.get(hero.cardid)!.升星前置英雄) || hero.cardid),
  skills: (hero) => (hero.juexue = []),
  runes: (hero) => (hero.amulets = []),
  equipment: ({ cardonlyid }) => strip(cardonlyid, (item) => slotOf(item) !== jewelSlot),
  jewels: ({ cardonlyid }) => strip(cardonlyid, (item) => slotOf(item) === jewelSlot),
  gems: ({ cardonlyid }) => {
    for (const item of wornBy(player, cardonlyid))
      if (slotOf(item) !== jewelSlot) item.gemstoneID = 0;
  },
};

function strip(hero: number, isMeant: (item: Item) => boolean): void {
  for (const item of wornBy(player, hero).filter(isMeant)) {
    wardrobes.of(player).delete(item.i64ItemID);
  }
}

/** Of a hundred battles against the last boss, or one who is so many times as strong. */
function victories(strength: number): number {
  const [left, right] = [partyOf(player), enemiesOf(1000 + lastStage)];
  for (const enemy of right.fighters) {
    enemy.life *= strength;
    enemy.attack *= strength;
  }
  const seeds = Array.from({ length: 100 }, (_, seed) => seed);
  // The seeds are always 0 to 99, so two counts differ by the strength of the sides and not by
  // luck.
  return seeds.filter((seed) => makeRecord({ instance: 1001, left, right, seed }).win).length;
}

test('whoever leaves out one of the ways to grow loses battles that he would have won', () => {
  // Only in an even battle everything counts.
  let strength = 1;
  // Enemies grow by 2% a step until at most 70 of 100 battles are won.
  while (victories(strength) > 70) strength *= 1.02;
  const all = victories(strength);
  const [heroes, worn] = [barracks.of(player), wardrobes.of(player)];
  for (const power of powers) {
    // Every round starts from fresh copies, so that only one power is missing at a time. The
    // copies must be in place before the party is read and weakened.
    barracks.set(player, structuredClone(heroes));
    wardrobes.set(player, structuredClone(worn));
    for (const hero of traveller.party) withoutIt[power](hero);
    // Losing a power has to cost more than five victories: from 70, at most 64 may remain.
    expect([power, victories(strength) < all - 5]).toEqual([power, true]);
  }
});
