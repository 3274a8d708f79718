/*
 * Checks the event pages from the client's side: a guest sends requests, and the tests compare the
 * last answer with a given code. One sandbox with its features serves all the tests, so what is
 * kept per server or in the tables outlasts a single test, while each guest has a name of its own.
 * The clock is set to the same moment before each test and moved on from there.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { eventRows } from '../events/rows';
import { countOf } from '../players/bags';
import { did, reached } from '../players/deeds';
import { give } from '../players/rewards';
import { sales } from '../players/sales';
import { wealthOf } from '../players/wealth';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { day } from '../time/zone';
import boxes from './boxes';
import eventAllGift from './eventAllGift';
import eventClimb from './eventClimb';
import eventCoinShop from './eventCoinShop';
import eventHeroes from './eventHeroes';
import eventPacks from './eventPacks';
import events from './events';
import summons from './summons';

const server = new Sandbox();
const features = [
  events,
  eventAllGift,
  boxes,
  summons,
  eventHeroes,
  eventPacks,
  eventClimb,
  eventCoinShop,
];
for (const feature of features) server.add(feature);

const ingots = 5;
const coins = 26;
const token = 207016;

/** The first day of a cycle of events. */
beforeEach(() => clock.set('2023-12-25T12:00+08:00'));

afterEach(() => {
  vi.restoreAllMocks();
});

const lastOf = (guest: Guest, wanted: string) =>
  guest.heard.findLast(([code]) => code === wanted)?.[1];

/**
 * An answer without a code counts as 0, which the tests read as a successful claim.
 */
const take = (guest: Guest, mainid: number, subid: number) => {
  guest.ask('28.12', 'stClickOAItem', { mainid, subid });
  return (lastOf(guest, '28.12') as netData.stClickOAItem).code ?? 0;
};

/**
 * Gives the error code if there is one, otherwise the list of heroes drawn, so a test can expect
 * either 13 or a list.
 */
const draw = (guest: Guest, counttype: number, choukatype = 29) => {
  guest.ask('3.62', 'pbQueryChouka', { choukatype, counttype });
  const { code, erritems = [] } = lastOf(guest, '2.6') as netData.stNoticeCode;
  return code ? code : erritems;
};

test.each([
  [29, 160305],
  [30, 150205],
  [31, 160205],
])('a summon of kind %i brings hero %i by luck, or after forty', (kind, hero) => {
  const guest = new Guest(server, `rich-picks-${kind}`);
  const luck = vi.spyOn(Math, 'random');
  // All three numbers are low enough for the featured hero; 0.999 below misses it, which leaves
  // only the guarantee.
  const byLuck = [0, 0.03, 0.05].map((lot) => {
    luck.mockReturnValue(lot);
    return draw(guest, 0, kind);
  });
  expect(byLuck).toEqual([[hero], [hero], [hero]]);
  luck.mockReturnValue(0.999);
  // Whom the player has preferred before does not matter.
  const drawn = [29, 30, 31, kind].flatMap((one) => draw(guest, 1, one));
  // The four draws bring ten heroes each. The misses add up across the kinds, and the fortieth
  // draw brings the hero of the kind drawn last.
  expect(drawn.slice(0, 39).every((one) => one === 160403)).toBe(true);
  expect(drawn[39]).toBe(hero);
  // Three lucky single draws and the forty after them.
  expect(lastOf(guest, '3.64')).toMatchObject({ oaupchoukatimes: 43 });
  // Entry 3 is not reached yet and answers 12; entry 2 can be taken once, and a second try answers
  // 2.
  expect([take(guest, 31, 3), take(guest, 31, 2), take(guest, 31, 2)]).toEqual([12, 0, 2]);
});

test('a summon is free once a day, then takes tokens, and ingots without these', () => {
  const guest = new Guest(server, 't-picks');
  const owned = () => [countOf(guest.player, token), wealthOf(guest.player, ingots)];
  const [, money = 0] = owned();
  sales.sell(guest.player, 2901);
  const paid = () => {
    draw(guest, 0);
    const [tokens, left = 0] = owned();
    return [tokens, money - left];
  };
  // The first draw is free and leaves both tokens, the next two take one each, and the fourth
  // costs 280 ingots.
  expect([paid(), paid(), paid(), paid()]).toEqual([
    [2, 0],
    [1, 0],
    [0, 0],
    [0, 280],
  ]);
  // Forgets the earlier messages, so the one found below must have been sent because the day
  // changed, not because of a draw.
  guest.heard = [];
  clock.move(day);
  const { infos } = lastOf(guest, '3.64') as netData.pbChoukaData;
  expect(infos.find(({ choukatype }) => choukatype === 29)).toMatchObject({ freetimesused: 0 });
  clock.move(8 * day);
  // By now the event is over, and the summon is refused with `notOpen`.
  expect(draw(guest, 0)).toBe(13);
});

test('a pack of an event is sold as often as its row says', () => {
  const guest = new Guest(server, 'rich-packs');
  const buy = () => sales.sell(guest.player, 2903);
  buy();
  expect(lastOf(guest, '28.15')).toEqual({ packinfo: { rechargeindex: 2903, boughttimes: 1 } });
  buy();
  // The row allows two, so the third sale is refused. The function itself is passed, since
  // `expect` has to catch what it throws.
  expect(buy).toThrow('Refused');
});

test('what the whole server buys opens the last reward more than a day before the end', () => {
  clock.move(7 * day);
  const guest = new Guest(server, 't-shared');
  sales.sell(guest.player, 7201);
  // Looking also claims: an entry that opened is taken at once and is missing from later lists.
  // The guest buys a single pack, so the rest of the progress comes from the residents, who hold
  // 60% of the copies halfway through a run (0.8 × (1 − 0.5²)).
  const open = () => [2, 3, 4, 5].filter((entry) => take(guest, 720, entry) === 0);
  expect(open()).toEqual([2]);
  clock.move(1.5 * day);
  expect(open()).toEqual([3]);
  clock.move(4 * day);
  expect(open()).toEqual([4, 5]);
});

test('goods without a limit are sold as long as the coins last', () => {
  const guest = new Guest(server, 'rich-coins');
  const [goods] = eventRows.get(203)!.entries;
  const { limit } = goods!;
  // Zero means no limit. The entry belongs to the shared table, so the old value is put back at
  // the end.
  goods!.limit = 0;
  give(guest.player, '701022_180');
  const before = wealthOf(guest.player, coins);
  expect([take(guest, 203, 1), take(guest, 203, 1)]).toEqual([0, 0]);
  // Two purchases at 60 coins each, which the 180 given above cover.
  expect(before - wealthOf(guest.player, coins)).toBe(120);
  goods!.limit = limit;
});

test('the climbing plan counts what is done while it runs; its offers take ingots', () => {
  const guest = new Guest(server, 't-plan');
  const { player } = guest;
  const progress = (kind: number) => {
    guest.ask('13.41');
    const { infos } = lastOf(guest, '13.41') as netData.stClimbingPlanInfomation;
    return infos.find(({ conditiontype }) => conditiontype === kind)?.data;
  };
  expect(take(guest, 501, 2)).toBe(12);
  did(player, 'earnings', 2);
  reached(player, 'stages', 10);
  // Type 12 counts the earnings and type 2 the stages; type 0 is the sum of points from the goals
  // that these finish.
  expect([progress(12), progress(2), progress(0)]).toEqual([2, 10, 20]);
  expect([take(guest, 501, 2), take(guest, 501, 2), take(guest, 504, 2)]).toEqual([0, 2, 9]);
  const money = wealthOf(player, ingots);
  // The first two offers cost 200 ingots together; the third asks for a higher VIP level and is
  // refused before anything is paid.
  expect([take(guest, 501, 10), take(guest, 501, 11), take(guest, 501, 12)]).toEqual([0, 0, 6]);
  expect(money - wealthOf(player, ingots)).toBe(200);
  did(player, 'earnings', 90);
  clock.move(28 * day);
  // The earnings from the first plan no longer count: another run has its own starting point, and
  // without a plan the value is 0 too.
  expect(progress(12)).toBe(0);
});
