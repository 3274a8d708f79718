/*
 * Plays the dreamland through a guest's requests and checks both the answers and the dream itself.
 * Before each test a new sandbox gets the features it needs and the guest enters a floor, so a
 * test starts from a fresh dream. The helpers put a hero into the party, read the result codes and
 * prepare a guard's place without a fight.
 */
import { beforeEach, expect, test } from 'vitest';
import { FRiftEventType as Spot } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/rift/foodRift/FRiftEventType';
import { countOf } from '../players/bags';
import { type Dream, dreams, enterFloor, foesOf, type Place } from '../players/dreams';
import { heroesOf } from '../players/heroes';
import { idOf } from '../players/people';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import teams from './adventureTeams';
import battles from './battles';
import dreamland from './dreamland';
import dreamPlaces from './dreamPlaces';
import dreamShops from './dreamShops';
import mysticShop from './mysticShop';

const party = 2;
let guest: Guest;
let dream: Dream;

beforeEach(() => {
  const sandbox = new Sandbox();
  for (const feature of [teams, battles, dreamland, dreamPlaces, dreamShops, mysticShop])
    sandbox.add(feature);
  guest = new Guest(sandbox, 'rich');
  guest.ask('2.5');
  dream = dreams.of(guest.player);
  enterFloor(guest.player);
});

/**
 * The first hero alone forms the party, at position 0; his id is what fights and potions ask for.
 */
function setOut(): number {
  const [hero] = heroesOf(guest.player);
  const { cardonlyid } = hero!;
  const setinfos = [{ playeronlyid: idOf(guest.player), cardonlyid, cardpos: 0 }];
  guest.ask('7.4', 'pbSetFullDataFormation', { formationtype: party, setinfos });
  return cardonlyid;
}

/**
 * Codes travel in '2.6'. What was heard covers the last request, not the whole test: the first
 * test expects just '7.11' after several requests.
 */
const results = () =>
  guest.heard.flatMap(([code, body]) => (code === '2.6' ? [(body as { code: number }).code] : []));

/** The guard is gone, and this waits in his first place. */
function uncover(place: Partial<Place>): { monsterId: number; nIndex: number } {
  // A foe at 0 is gone, which opens the places he guards. What is passed in overrides parts of the
  // default find.
  const [monsterId = 0] = foesOf(dream);
  dream.foes.set(monsterId, 0);
  dream.places.set(monsterId, [
    { kind: Spot.PICK, taken: false, what: 203001, count: 3, ...place },
  ]);
  return { monsterId, nIndex: 0 };
}

test('a fight holds at once, also for whoever leaves it; the spoils are for those who stay', () => {
  const cardOnlyId = setOut();
  const [monsterId = 0] = foesOf(dream);
  guest.ask('9.26', 'stFdlQueryBattle', { cardOnlyId, monsterId });
  expect(guest.heard.map(([code]) => code)).toEqual(['7.11']);
  // Both hold already, before the end of the battle is asked for.
  expect([dream.foes.get(monsterId), dream.kills]).toEqual([0, 1]);
  guest.ask('7.12', 'pbQueryFightResult', { Giveup: 1 });
  expect(guest.heard).toContainEqual(['7.13', expect.objectContaining({ win: false, res: [] })]);
  guest.ask('9.26', 'stFdlQueryBattle', { cardOnlyId, monsterId });
  expect(results()).toEqual([13]);
});

test('requests that make no sense are refused', () => {
  const [guard = 0] = foesOf(dream);
  const boss = foesOf(dream).at(-1)!;
  // The order matters: the first request is refused with 8 because nobody has set out, and the
  // second sets the party up while its arguments are built. From then on the party is there, and
  // the last setOut, a second one, is refused with 1.
  const refusals = [
    () => guest.ask('9.26', 'stFdlQueryBattle', { cardOnlyId: 1001, monsterId: guard }),
    () => guest.ask('9.26', 'stFdlQueryBattle', { cardOnlyId: setOut(), monsterId: boss }),
    () => guest.ask('9.26', 'stFdlQueryBattle', { cardOnlyId: -5, monsterId: guard }),
    () =>
      guest.ask('9.27', 'stFdlHealthChange', { cardOnlyId: heroesOf(guest.player)[0]!.cardonlyid }),
    () => guest.ask('9.28', 'stFdlDispelChange', { monsterId: 7 }),
    () => guest.ask('9.31', 'stFdlGetEvents', { monsterId: guard, nIndex: 0 }),
    () => guest.ask('9.31', 'stFdlGetEvents', { monsterId: guard, nIndex: 9 }),
    () => guest.ask('9.33'),
    () => guest.ask('9.35', 'stFdlGetTarPrize', { nIndex: 1 }),
    () => guest.ask('4.39', 'stBuyRsGoods', { nType: 1, i64Id: 4 }),
    () => setOut(),
  ];
  const codes = refusals.flatMap((ask) => {
    ask();
    return results();
  });
  expect(codes).toEqual([8, 14, 10, 26, 12, 20, 22, 23, 18, 1, 1]);
});

test('what a guard has kept is taken once', () => {
  const place = uncover({});
  const before = countOf(guest.player, 203001);
  guest.ask('9.31', 'stFdlGetEvents', place);
  expect(countOf(guest.player, 203001)).toBe(before + 3);
  guest.ask('9.31', 'stFdlGetEvents', place);
  expect(results()).toEqual([21]);
});

test('a chest stays where it is until there is a key', () => {
  const place = uncover({ kind: Spot.BOX });
  guest.ask('9.31', 'stFdlGetEvents', place);
  // The refusal must leave the chest untaken, or the second request would get 21 instead of 31.
  expect(results()).toEqual([30]);
  dream.keys = 1;
  guest.ask('9.31', 'stFdlGetEvents', place);
  expect([results(), dream.keys]).toEqual([[31], 0]);
});

test('potions can be bought only as far as they may still be used', () => {
  for (let time = 0; time < 3; time++) guest.ask('9.29');
  // The code belongs to the last request: the third purchase is refused, and the two before it
  // count.
  expect([results(), dream.banishing.extra]).toEqual([[24], 2]);
});

test('after the last floor there is none, and on some days everything begins anew', () => {
  setOut();
  const ends: number[] = [];
  while (results()[0] !== 28) {
    // The foes are felled by hand, since going on is refused while one of them stands.
    for (const foe of foesOf(dream)) dream.foes.set(foe, 0);
    guest.ask('9.33');
    ends.push(dream.done);
  }
  // The first 15 comes from finishing the last floor, the second from the refused step after it,
  // which still adds an entry before the loop ends.
  expect(ends.slice(-2)).toEqual([15, 15]);
  clock.move(4 * 24 * 3600);
  const sync = guest.heard.findLast(([code]) => code === '9.25');
  expect(sync?.[1]).toMatchObject({ nIndex: 0 });
  expect(guest.heard.findLast(([code]) => code === '7.5')?.[1]).toMatchObject({ cardinfos: [] });
});
