/*
 * Sends requests that have to be refused and checks which answer comes back and that the player's
 * belongings stay as they were. Before each test a new sandbox gets its features and a guest; the
 * tests speak through `guest.ask` and read `guest.heard`, which holds what the latest request
 * brought, or `guest.result`. One group starts a battle with 7.18 and then tries to begin another.
 * A table of cases prepares a player so that one condition fails, and compares bag and fragments
 * before and after. The remaining tests cover requests and battles that get lost.
 */
import { beforeEach, expect, test } from 'vitest';
import { readRows } from '#tools/tables/readRows';
import type { Player } from '../Player';
import { bags, roomOf } from '../players/bags';
import { fragments } from '../players/fragments';
import { barracks, heroesOf } from '../players/heroes';
import { give } from '../players/rewards';
import { equipment, wardrobes } from '../players/worn';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import adventure from './adventure';
import arena from './arena';
import bag from './bag';
import battles from './battles';
import challengeBook from './challengeBook';
import clanBoss from './clanBoss';
import dailyInstances from './dailyInstances';
import dreamland from './dreamland';
import duels from './duels';
import endless from './endless';
import equipmentFeature from './equipment';
import expedition from './expedition';
import fragmentFeature from './fragments';
import gemDungeon from './gemDungeon';
import jewels from './jewels';
import sales from './sales';
import skins from './skins';
import tower from './tower';

/** What the client shows of results. */
const texts = readRows('mydb_tishipiaozi_tbl');

let sandbox: Sandbox;
let guest: Guest;

beforeEach(() => {
  sandbox = new Sandbox();
  const fighting = [adventure, challengeBook, clanBoss, dailyInstances, gemDungeon, tower];
  const others = [arena, dreamland, duels, endless, expedition];
  const trading = [bag, equipmentFeature, fragmentFeature, jewels, sales, skins];
  for (const feature of [battles, ...trading, ...fighting, ...others]) sandbox.add(feature);
  guest = new Guest(sandbox, 'rich');
});

/**
 * Looks at the latest request alone: an earlier 7.11 is gone from `heard` once another request is
 * sent, so a second call can be false after a first one was true.
 */
const begins = () => guest.heard.some(([code]) => code === '7.11');

type Challenge = [code: string, message: keyof netData.Messages | undefined, body: object];

/**
 * Two tests share this list. An entry must be able to begin a battle for the guest `rich` when
 * nothing else runs, since the first test ends by expecting that; requests that cannot meet this
 * stand in the second test alone.
 */
const challenges: readonly Challenge[] = [
  ['7.14', 'pbQueryAdventureOpt', { opttype: 2 }],
  ['7.18', 'stDailyInsQueryIn', { nType: 1, nLevel: 1 }],
  ['16.24', 'pbQueryTower', { querytype: 1, parm1: 1 }],
  ['9.37', undefined, {}],
  ['6.46', 'stQueryBattleClanBoss', { battle: true }],
  ['13.15', 'pbGemInsQueryOpt', { opttype: 0, param1: 1 }],
];

// The same request is sent twice, first against a running battle and then after 7.12 has ended it.
// The second half proves that the battle was the reason for the refusal, and not a bad body or a
// missing condition.
test.each(challenges)('%s begins no battle while another one runs', (code, message, body) => {
  guest.ask('7.18', 'stDailyInsQueryIn', { nType: 1, nLevel: 1 });
  expect(begins()).toBe(true);
  guest.ask(code, message, body);
  // One message and no 7.11: the refusal has to be answered, as silence would fail the length.
  expect([begins(), guest.heard.length]).toEqual([false, 1]);
  guest.ask('7.12', 'pbQueryFightResult', { Giveup: 0 });
  guest.ask(code, message, body);
  expect(begins()).toBe(true);
});

test.each<Challenge>([
  ...challenges,
  ['13.10', undefined, {}],
  ['9.26', 'stFdlQueryBattle', {}],
  ['2.30', 'stExpeditionChooseLevel', {}],
  ['16.6', 'stQueryRaceInfo', { querytype: 2 }],
  ['29.21', 'pbQueryPlayFight', {}],
])('%s says that another battle runs', (code, message, body) => {
  guest.ask('7.18', 'stDailyInsQueryIn', { nType: 1, nLevel: 1 });
  guest.ask(code, message, body);
  // The result number is looked up in the client's own table, so a number without a row gives
  // undefined and fails as well.
  expect(texts.find((row) => row.消息号 === guest.result)?.提示文字).toBe('另一场战斗正在进行');
});

test('a request that is lost is not carried out, the next one is', () => {
  // The loss counts for one request: the same code gets through on the second try. Had the first
  // one begun a battle unheard, the second would be refused, so `begins()` also proves that it was
  // not carried out.
  guest.player.losses.add('7.18');
  guest.ask('7.18', 'stDailyInsQueryIn', { nType: 1, nLevel: 1 });
  expect(guest.heard).toEqual([]);
  guest.ask('7.18', 'stDailyInsQueryIn', { nType: 1, nLevel: 1 });
  expect(begins()).toBe(true);
});

test('an item that stands in a list several times is not sold at all', () => {
  const [id] = bags.of(guest.player).keys();
  // One id fifty times: if the entries were sold one by one, the first would already take the item
  // out of the bag. The answer is a 2.6 that names the request by its two numbers, 3 and 105.
  guest.ask('3.105', 'pbQuerySellItems', { itemOnlyIds: Array(50).fill(id) });
  expect(guest.heard).toMatchObject([['2.6', { maincmd: 3, subcmd: 105, code: 254 }]]);
  expect(bags.of(guest.player).has(id!)).toBe(true);
});

/** The first piece of equipment in the bag, with a gem in it. */
function setGem(player: Player): number {
  // Changes the record in the bag itself, so that the request sees the gem. A bag without
  // equipment makes this throw.
  const piece = [...bags.of(player).values()].find(({ dwBaseID }) => equipment.has(dwBaseID))!;
  piece.gemstoneID = 205101;
  return piece.i64ItemID;
}

/**
 * Gives as many pieces as there is room for, so that nothing more fits: with room for 12 it gives
 * `101001_12`.
 */
function fill(player: Player): void {
  give(player, `101001_${roomOf(player)}`);
}

/**
 * Requests name an item by its own id, not by its kind, so the new item is looked up again in the
 * bag after it was given.
 */
function newItem(player: Player, id: number): number {
  give(player, `${id}_1`);
  return [...bags.of(player).values()].find(({ dwBaseID }) => dwBaseID === id)!.i64ItemID;
}

// A case holds the expected result, a description and a function that readies the player and
// returns the request. The result begins with the code of the answer, which can differ from that
// of the request: 2.63 is answered as 2.64.4, and 3.7 as 3.16.3.
test.each<[string, what: string, (player: Player) => Challenge]>([
  [
    '3.105.3',
    'equipment is not sold with its gem',
    (player) => ['3.105', 'pbQuerySellItems', { itemOnlyIds: [setGem(player)] }],
  ],
  [
    '2.21.1',
    'material is not used up for nothing',
    (player) => ['2.21', 'stCretGetUseItem', { i64id: newItem(player, 203001) }],
  ],
  [
    '2.64.4',
    'no skin is unlocked that nobody could wear',
    (player) => ['2.63', 'pbACFashion', { itemid: newItem(player, 209107) }],
  ],
  [
    '3.44.4',
    'fragments wait for a place among the heroes',
    (player) => {
      // As many places as heroes leaves none free.
      barracks.of(player).places = heroesOf(player).length;
      return ['3.43', 'stQueryUsePiece', { pieceid: 301101, count: 1 }];
    },
  ],
  [
    '3.16.3',
    'what a hero wears waits for room in the bag',
    (player) => {
      fill(player);
      const [worn] = wardrobes.of(player).values();
      const { item, hero: cardonlyid } = worn!;
      return ['3.7', 'stCretTakeoffItem', { itemid: item.i64ItemID, cardonlyid }];
    },
  ],
  [
    '3.35.4',
    'material for a jewel waits for room in the bag',
    (player) => {
      fill(player);
      return ['3.34', 'stItemSynthesiseQuery', { synthesiseid: 1 }];
    },
  ],
])('result %s: %s', (result, _what, prepare) => {
  // Takes the place of the guest from `beforeEach` in the same sandbox.
  guest = new Guest(sandbox, 't1');
  // Has to run before the snapshot, as it may add items that would otherwise look like a change
  // made by the request.
  const request = prepare(guest.player);
  // The maps are spread into arrays because JSON.stringify turns a Map into `{}`, and the
  // comparison would then hold whatever happened.
  const owned = () => JSON.stringify([[...bags.of(guest.player)], [...fragments.of(guest.player)]]);
  const before = owned();
  guest.ask(...request);
  expect([guest.result, owned()]).toEqual([result, before]);
  // The text needs at least one character other than 0, so an empty text or a plain `0` fails.
  expect(texts.find((row) => row.消息号 === result)?.提示文字).toMatch(/[^0]/);
});

test('a battle that was lost on its way is settled before the next one begins', () => {
  // Keeps the codes 7.11 and 7.13 in the order in which they came, and drops the rest.
  const fight = () => {
    guest.ask('7.18', 'stDailyInsQueryIn', { nType: 1, nLevel: 1 });
    return guest.heard.map(([code]) => code).filter((code) => ['7.11', '7.13'].includes(code));
  };
  expect(fight()).toEqual(['7.11']);
  // Without this request the second 7.18 would be refused, as in the first test. After it, the old
  // battle is closed with 7.13, and the new one begins in the same answer.
  guest.ask('2.5');
  expect(fight()).toEqual(['7.13', '7.11']);
});
