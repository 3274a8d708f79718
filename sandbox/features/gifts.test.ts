/*
 * Plays purchases, recharges and hero levels against the gift features and compares the answers
 * with the expected codes. One sandbox and one clock serve the whole run, so the tests keep apart
 * by the name of their guest, and time moved forward in one is still forward in the next. A step
 * is either a request through the guest or a direct call such as a sale, a deed or a recharge;
 * what comes of it is read from the messages the guest has heard.
 */
import { expect, test } from 'vitest';
import { raise } from '../players/crystal';
import { did } from '../players/deeds';
import { addHeroes, heroesOf } from '../players/heroes';
import { mailboxes } from '../players/letters';
import { countRecharge } from '../players/recharges';
import { sales } from '../players/sales';
import { changeValue, ingots, level, wealthOf } from '../players/wealth';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { day } from '../time/zone';
import dayRecharges from './dayRecharges';
import funds from './funds';
import heroPacks from './heroPacks';
import largeRecharges from './largeRecharges';
import recharge from './recharge';
import rechargeDays from './rechargeDays';
import surprisePacks from './surprisePacks';

const sandbox = new Sandbox();
for (const feature of [
  dayRecharges,
  funds,
  heroPacks,
  largeRecharges,
  recharge,
  rechargeDays,
  surprisePacks,
]) {
  sandbox.add(feature);
}

/** The results that the last request has brought. */
const results = ({ heard }: Guest) =>
  heard.flatMap(([code, body]) => (code === '2.6' ? [(body as netData.stNoticeCode).code] : []));

// A purchase is paired with the request that fetches what it has opened. The answer must not be 1
// before the sale, is 1 after it, and is a refusal when asked again.
test.each([
  { goods: 2, code: '13.44', message: 'stGetDailyChargePrize', body: { index: 2 } },
  {
    goods: 7,
    code: '13.42',
    message: 'stGetLuxuryChargePrize',
    body: { needyb: 980, logindays: 1 },
  },
  { goods: 2781, code: '13.32', message: 'pbGetFundsPrize', body: { type: 1, step: 1, order: 1 } },
  { goods: 2755, code: '13.45', message: 'stGetHeroPacksPrize', body: { heroid: 120205 } },
] as const)('what $goods opens is given once for $code', ({ goods, code, message, body }) => {
  const guest = new Guest(sandbox, `buyer-${goods}`);
  guest.ask('2.5');
  // A hero pack has free parts that need no sale, so claiming here would already answer 1, and the
  // claim after the sale would then get 4.
  if (code !== '13.45') {
    guest.ask(code, message, body);
    expect(results(guest)).not.toContain(1);
  }
  sales.sell(guest.player, goods);
  guest.ask(code, message, body);
  expect(results(guest)).toEqual([1]);
  guest.ask(code, message, body);
  // The funds refuse a repeated claim with 6, the other three with 4.
  expect(results(guest)).toEqual([code === '13.32' ? 6 : 4]);
});

test('a pack for a hero notices how far he comes in the crystal, and stays open after that', () => {
  const guest = new Guest(sandbox, 'alone-lifted');
  const { player } = guest;
  addHeroes(player, 110305, 1);
  const hero = heroesOf(player).at(-1)!;
  // Reads the newest 13.46, so it throws when no such message has come yet.
  const parts = () => {
    const [, body] = guest.heard.findLast(([code]) => code === '13.46')!;
    const { infos } = body as netData.stSendHeroPacksInfos;
    return infos.find(({ heroid }) => heroid === 110305)!.nmaxorder;
  };
  // At level 45 three parts are open. The fall to 1 keeps them, because the pack stores the
  // highest level so far and 1 does not exceed 45.
  raise(player, hero, 45, 1);
  expect(parts()).toBe(3);
  raise(player, hero, 1, 1);
  guest.ask('2.5');
  expect(parts()).toBe(3);
});

test('days with a recharge that a round has no gift for count in the next one', () => {
  const guest = new Guest(sandbox, 'saver');
  // Twelve days get one recharge apiece; the clock moves after it, so no two fall on the same day.
  for (let days = 0; days < 12; days++) {
    countRecharge(guest.player, 60);
    clock.move(day);
  }
  // One claim more than can succeed: eight answer 1, and the ninth answers 0 because the days are
  // used up.
  const taken = Array.from({ length: 9 }, () => {
    guest.ask('13.23');
    return results(guest)[0];
  });
  expect(taken).toEqual([1, 1, 1, 1, 1, 1, 1, 1, 0]);
  guest.ask('2.5');
  expect(guest.heard).toContainEqual(['13.22', { nround: 2, ntimes: 2, nawardlog: 6 }]);
});

test('what the pack of a hero had for free comes by letter after its end, once', () => {
  const guest = new Guest(sandbox, 'late-for-packs');
  guest.ask('2.5');
  // The second look, a day after the first, is there to show that no further letter follows. Parts
  // handed over at the end of a pack are marked as taken, so they are not due again.
  for (const wait of [4, 1]) {
    clock.move(wait * day);
    guest.ask('2.5');
  }
  const letters = [...mailboxes.of(guest.player).letters.values()];
  const late = letters.filter(({ title }) => title === '未领取的奖励');
  // An array given to toMatchObject must match in length too, so a second letter would fail here.
  expect(late).toMatchObject([{ goods: expect.stringMatching(/^\d+_\d+/) }]);
});

test('a pack is offered for two hours after its occasion, and sold once', () => {
  const guest = new Guest(sandbox, 'summoner');
  guest.ask('2.5');
  const { player } = guest;
  // Takes the latest 9.24, since deeds and sales add messages without a new request.
  const offered = () => {
    const [, body] = guest.heard.findLast(([code]) => code === '9.24')!;
    return (body as netData.stSyncQiyuGifts).infos.map(({ nIndex }) => nIndex);
  };
  // Too young to find the way back to a pack.
  did(player, 'summons', 30);
  expect(offered()).toEqual([]);
  changeValue(player, level, 5);
  did(player, 'summons');
  expect(offered()).toEqual([401]);
  const before = wealthOf(player, ingots);
  sales.sell(player, 2710);
  // The sale removes the offer and brings 300 ingots, measured as a difference because the player
  // may own some before.
  expect([offered(), wealthOf(player, ingots) - before]).toEqual([[], 300]);
  expect(() => sales.sell(player, 2710)).toThrow();
  did(player, 'summons', 70);
  expect(offered()).toEqual([402]);
  // A twelfth of a day is two hours, after which the second offer can no longer be bought.
  clock.move(day / 12);
  expect(() => sales.sell(player, 2711)).toThrow();
});
