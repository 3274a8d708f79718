/*
 * Tries the offers of six features: refused requests must leave gold and ingots as they were, a
 * merchant must have goods, hired heroes must not turn up again, and monthly limits must end with
 * the month. Each test gets a new sandbox and guest, a clock at noon on the last day of January,
 * and Math.random fixed at 0. Some tests write straight into the state of dreams and expeditions
 * to reach the case they need.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { HExpdStageType as Stage } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/heroExpd/HExpdStageType';
import { FRiftEventType as Spot } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/rift/foodRift/FRiftEventType';
import { dreams, enterFloor, foesOf } from '../players/dreams';
import { expeditions } from '../players/expeditions';
import { heroesOf } from '../players/heroes';
import { gold, ingots, wealthOf } from '../players/wealth';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import divination from './divination';
import dreamPlaces from './dreamPlaces';
import dreamShops from './dreamShops';
import expedition from './expedition';
import shop from './shop';
import takeaway from './takeaway';

let guest: Guest;

beforeEach(() => {
  clock.set('2024-01-31T12:00+08:00');
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const sandbox = new Sandbox();
  for (const one of [divination, dreamPlaces, dreamShops, expedition, shop, takeaway])
    sandbox.add(one);
  guest = new Guest(sandbox, 'rich');
});

afterEach(() => {
  vi.restoreAllMocks();
});

const refreshOrders = () => guest.ask('9.15', 'stRefreshTakeawayOrders', { rType: 1 });

/** Every hero tries every order. */
function sendAllOrders(): void {
  refreshOrders();
  // The latest board is read, since its nIndex values name the orders that are out after the
  // refresh.
  const [, board] = guest.heard.findLast(([code]) => code === '9.14')!;
  for (const { nIndex: nID } of (board as netData.stSyncTakeawayLog).infos) {
    for (const { cardonlyid } of heroesOf(guest.player)) {
      guest.ask('9.16', 'stTakeawayDelivery', { nID, cardOnlyId: [cardonlyid] });
    }
  }
}

const callDiviner = () => guest.ask('3.65', 'pbDivineOpt', { opttype: 1, param: 3 });

/** Somebody in the dreamland offers a blessing to one who has all of it, and stays for another choice. */
function meet(what: number): void {
  enterFloor(guest.player);
  const dream = dreams.of(guest.player);
  const [monsterId = 0] = foesOf(dream);
  // The test keeps this object, which is also put into dream.places, to see by its taken flag
  // whether the place was used up.
  const place = { kind: Spot.MYTH_EVENT, what, count: 1, taken: false };
  dream.foes.set(monsterId, 0);
  dream.places.set(monsterId, [place]);
  for (const blessing of [9101, 9102, 9103]) dream.blessings.set(blessing, 3);
  guest.ask('9.31', 'stFdlGetEvents', { monsterId, nIndex: 0, parm1: 1 });
  expect(place.taken).toBe(false);
}

// A row has the name of the case, the refusal expected, what must happen before, and the request
// itself.
test.each<[string, refusal: object, before: (() => void) | null, ask: () => void]>([
  ['other orders when all are out', { code: 14 }, sendAllOrders, refreshOrders],
  [
    'new limits when nothing was bought',
    { code: 4 },
    null,
    () => guest.ask('4.17', 'pbResetMallLimit', { shoptype: 2 }),
  ],
  [
    'a skin that is worn for ever',
    { code: 2 },
    null,
    () => guest.ask('4.19', 'stMallBuyItem', { dwGoodsID: 401, nCount: 1 }),
  ],
  ['a diviner who is there', { errcode: 13 }, callDiviner, callDiviner],
  ['a blessing that can grow no more', { code: 38 }, null, () => meet(2)],
  ['a free one, with the place of another choice', { code: 38 }, null, () => meet(1)],
])('nobody pays for %s', (_what, refusal, before, ask) => {
  before?.();
  // Counted after the preparation, so that whatever it costs doesn't matter.
  const owned = [gold, ingots].map((coin) => wealthOf(guest.player, coin));
  ask();
  // The outer list has one entry, so the refusal must be all that was heard; expect.anything()
  // leaves the code of its message open.
  expect(guest.heard).toMatchObject([[expect.anything(), refusal]]);
  expect([gold, ingots].map((coin) => wealthOf(guest.player, coin))).toEqual(owned);
});

test('a merchant always has something to sell', () => {
  dreams.of(guest.player).calls.extra = 10;
  for (let call = 0; call < 10; call++) {
    guest.ask('9.30');
    // The goods are compared as a whole list, so there must be exactly three of them, whatever
    // they are.
    expect(guest.heard).toContainEqual([
      '4.38',
      expect.objectContaining({ goods: [{}, {}, {}].map(() => expect.anything()) }),
    ]);
  }
});

test('who is hired waits in no other tavern', () => {
  const trip = expeditions.of(guest.player);
  const met: number[] = [];
  for (let subId = 2; subId < 6; subId++) {
    // The subId of a request is one above the index in levels: 2 stands for levels[1].
    trip.levels[subId - 1] = [{ kind: Stage.TAVERN, state: 0, foes: 1 }];
    trip.at = { level: subId - 1, pos: 0 };
    guest.ask('2.41', 'stReturnExpeditionWaitHireServant', { subId, pos: 0 });
    const [, { infos }] = guest.heard[0] as [string, netData.stReturnExpeditionWaitHireServant];
    const ids = infos.map(({ info }) => info!.cardonlyid);
    // Three heroes must be on offer, none of them hired in an earlier round; the first is then
    // hired and remembered in met.
    expect([ids.length, ids.filter((id) => met.includes(id))]).toEqual([3, []]);
    met.push(ids[0]!);
    guest.ask('2.30', 'stExpeditionChooseLevel', { subId, pos: 0, parm: ids[0] });
  }
  expect(trip.hired).toHaveLength(4);
});

test('what is sold by the month is there again on the first', () => {
  const buy = () => {
    guest.ask('4.19', 'stMallBuyItem', { dwGoodsID: 19, nCount: 1 });
    return guest.result;
  };
  expect([buy(), buy()]).toEqual(['4.18.0', '4.18.2']);
  clock.set('2024-02-01T00:00+08:00');
  expect([buy(), buy()]).toEqual(['4.18.0', '4.18.2']);
  // 2024 is a leap year, so this is the last minute of February, and the purchase made on the
  // first still counts.
  clock.set('2024-02-29T23:59+08:00');
  expect(buy()).toBe('4.18.2');
});
