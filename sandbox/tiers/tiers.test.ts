/*
 * Plays the requests of the ranked season through a guest and checks the answers by their codes,
 * from finding and fighting a match to buying, claiming and the logs. The tests share one clock,
 * which is set back before each of them, while server and guest are new each time. Seasons last 28
 * days from January 1, so the third begins on February 26, its second half on March 11, and the
 * fourth on March 25.
 */
import { beforeEach, expect, test } from 'vitest';
import battles from '../features/battles';
import lineUps from '../features/lineUps';
import mail from '../features/mail';
import tiers from '../features/tiers';
import videos from '../features/videos';
import { heroesOf } from '../players/heroes';
import { lineUps as teams } from '../players/lineUps';
import { titles } from '../players/titles';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { day } from '../time/zone';
import { rankedIn, standingOf } from './standings';

const [summary, match, fight, buy, claim, ownSeason, ownFights, masters, briefing, best] = [
  0, 1, 2, 3, 4, 5, 6, 7, 8, 9,
];

let guest: Guest;

// The clock is set before the server exists. Setting it back also takes back the second up to
// which everything has happened, so turns that an earlier test passed can come again.
beforeEach(() => {
  clock.set('2024-03-05T12:00+08:00');
  const server = new Sandbox();
  for (const feature of [battles, lineUps, mail, tiers, videos]) server.add(feature);
  guest = new Guest(server, 'rich');
  guest.ask('2.5');
  const ids = heroesOf(guest.player).map(({ cardonlyid }) => cardonlyid);
  teams.of(guest.player)[10]!.units = new Map([[0, ids[0]!]]);
});

/** The answers to a request, by their codes. */
function ask<T extends object>(eType: number, parm: netData.Id = 0, tarUllonlyId: netData.Id = 0) {
  // If a code is heard twice, the later answer replaces the earlier one. A missing code gives
  // undefined, which the cast does not check.
  guest.ask('31.71', 'stReturnDuanweiUIData', { eType, parm, tarUllonlyId });
  return Object.fromEntries(guest.heard) as { [code: string]: T | undefined };
}

/**
 * Not only refusals come this way: a purchase that succeeds is heard here as 9.
 */
const refusal = (eType: number) => ask<{ code: number }>(eType)['2.6']?.code;

test('a match is found, fought once however often it is asked for, and kept', () => {
  const found = ask<netData.stReturnDuanweiDstPlayer>(match)['31.73']!;
  expect(ask(match)['31.73']).toEqual(found);
  // No standing exists for the last season, so this one starts in tier 1 with 0 points, and the
  // win makes it 25.
  const fought = ask<netData.stReturnDuanweiBattleResult>(fight)['31.74']!;
  expect(fought).toMatchObject({ newVal: 25, fightresult: { win: true } });
  expect(refusal(fight)).toBe(14);
  expect(ask(summary)['31.72']).toMatchObject({ seasonIndex: 3, dwVal: 25, nMatchVal: 1 });
  const { info } = ask<netData.stReturnDuanweiBattleLog>(ownFights)['31.78']!;
  const ranked = { rank: expect.toSatisfy((rank: number) => rank > 0) };
  expect(info).toMatchObject([{ left: { win: true, ...ranked }, right: ranked }]);
  expect(ask(briefing, info[0]!.fightId)['31.79']).toMatchObject({
    briefinginfo: { resulttype: 19 },
  });
  const player = guest.player;
  expect(ask(ownSeason, 3, 0)['31.77']).not.toHaveProperty('info.PlayCount');
  expect(standingOf(player)).toMatchObject({ fights: 1, wins: 1 });
});

test('five matches a day are free, others are bought', () => {
  // Each match must be fought before the next request, or the same one would be found again.
  for (let count = 0; count < 5; count++) {
    ask(match);
    ask(fight);
  }
  // The order matters: the sixth match is refused with 5, the purchase goes through with 9, and
  // then a match is found.
  expect([refusal(match), refusal(buy), refusal(match)]).toEqual([5, 9, undefined]);
  clock.move(day);
  expect(ask(summary)['31.72']).toMatchObject({ dwVal: expect.any(Number) });
  expect(ask<{ nMatchVal?: number }>(summary)['31.72']!.nMatchVal ?? 0).toBe(0);
});

test('a VIP level of 1 buys four matches a day', () => {
  guest = new Guest(guest.player.server, 't1');
  const results = Array.from({ length: 5 }, () => refusal(buy));
  expect(results).toEqual([9, 9, 9, 9, 10]);
});

test('nobody fights without a team or in the last hour of a season', () => {
  teams.of(guest.player)[10]!.units = new Map();
  expect(refusal(match)).toBe(15);
  clock.set('2024-03-24T23:30+08:00');
  // The team is still empty, so 2 instead of 15 shows that the hour is checked first.
  expect(refusal(match)).toBe(2);
});

test('a tier is rewarded once, and both halves of a season at their ends', () => {
  // This changes the standing that the server itself keeps. With 210 points it lies within tier 3,
  // which begins at 200.
  Object.assign(standingOf(guest.player), { tier: 3, bestTier: 3, points: 210, fights: 1 });
  expect(ask(claim)['31.76']).toMatchObject({ firstPrize: 2 });
  expect(ask(claim)['31.76']).toMatchObject({ firstPrize: 3 });
  expect(refusal(claim)).toBe(11);
  clock.set('2024-03-11T12:00+08:00');
  guest.ask('8.1');
  expect(JSON.stringify(guest.heard)).toContain('跨服段位赛季奖励');
  // The new season begins two tiers lower, 3 - 2 = 1, while the old tier is still reported.
  clock.set('2024-03-25T12:00+08:00');
  expect(ask(summary)['31.72']).toMatchObject({ seasonIndex: 4, dwIndex: 1, nOldMaxId: 3 });
});

test('residents have fought in every season, and the best of them are worth watching', () => {
  const { infos } = ask<netData.stReturnDuanweiTopRank>(best, 1)['31.80']!;
  expect(infos).toHaveLength(6);
  expect(infos[0]).toMatchObject({ nDwId: 10 });
  // The title is there only once season 3 is over, so its ranking is asked for by number.
  clock.set('2024-03-25T12:00+08:00');
  const [first] = rankedIn(guest.player.server, 3);
  expect([...titles.of(first!).owned.keys()]).toContain(11);
  expect(ask<netData.stReturnDuanweiBattleLog>(masters)['31.78']!.info).toHaveLength(4);
});
