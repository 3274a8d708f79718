/*
 * Tests the ladder through the messages that a client would send and hear, with a new Sandbox for
 * each test. The helpers build on each other: ask sends a 31.20 question and returns the last
 * message heard with the given code, screen uses ask, and climb uses screen to find a rival. The
 * tests move the clock themselves to get past pauses and to the end of a season.
 */
import { beforeEach, expect, test } from 'vitest';
import { attack, holdersOf, placeOf } from '../players/ladderPlaces';
import { mailboxes } from '../players/letters';
import { titles } from '../players/titles';
import { changeValue, level } from '../players/wealth';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { day } from '../time/zone';
import ladder from './ladder';
import mail from './mail';
import videos from './videos';

/**
 * The values are the positions of the handlers in the answers list of ladder.ts.
 */
const query = { screen: 0, fight: 1, rivals: 2, buy: 3, vote: 4 };

let server: Sandbox;
let guest: Guest;

beforeEach(() => {
  clock.set('2024-03-05T12:00+08:00');
  server = new Sandbox();
  for (const feature of [mail, ladder, videos]) server.add(feature);
  // A 'rich' account starts with a best arena place of 12, which lets it challenge on the ladder
  // at once.
  guest = new Guest(server, 'rich');
});

const heard = <T>(code: string, by = guest) => by.heard.findLast(([one]) => one === code)?.[1] as T;

/** The answer with that code to a question. */
function ask<T>(code: string, querytype: number, more: object = {}): T {
  guest.ask('31.20', 'pbQueryTianti', { querytype, ...more });
  return heard<T>(code);
}

const screen = () => ask<netData.pbTiantiUI>('31.21', query.screen);

/** Challenges the weakest of the rivals that are offered. */
function climb(): netData.pbQueryTianTiFightRet {
  // Places count upwards from 0, so the largest is the weakest. Asking for the screen first is
  // needed too, since a fight clears the offers.
  const places = screen().targets.map(({ basemsg }) => basemsg!.rank);
  return ask('31.23', query.fight, { parm1: Math.max(...places) });
}

test('a win takes the place of the rival, who gets the one that was left', () => {
  expect(screen()).toMatchObject({ myrank: -1, targets: { length: 5 }, heros: { length: 3 } });
  const first = climb();
  const after = first.mynewrank;
  // The two swap places: the winner came from none, which is -1, so the rival is left with -1.
  expect(first).toMatchObject({ myoldrank: -1, targetoldrank: after, targetnewrank: -1 });
  expect([placeOf(guest.player), after > 400]).toEqual([after, true]);
  const rival = screen().targets[0]!.basemsg!;
  const second = ask('31.23', query.fight, { parm1: rival.rank });
  expect(second).toMatchObject({ mynewrank: rival.rank, targetnewrank: after });
  expect(holdersOf(server)[after]).toBe(rival.botid);
  // The same again: the rival has gone from there.
  expect(ask('31.23', query.fight, { parm1: rival.rank })).toMatchObject({ thecode: 3 });
});

test('five challenges a day are free, more are bought, and all have an end', () => {
  for (let count = 0; count < 5; count++) expect(climb().thecode ?? 0).toBe(0);
  expect(climb()).toMatchObject({ thecode: 4 });
  // The price starts at 20, rises by 10 and stops at 50, so the fifth purchase, which would come
  // to 60, costs 50 as well.
  const prices = Array.from({ length: 5 }, () => {
    ask('31.30', query.buy);
    return heard<netData.stCretValueChange>('2.2').changed;
  });
  expect(prices).toEqual([-20, -30, -40, -50, -50]);
  expect(ask('31.30', query.buy)).toMatchObject({ thecode: 1 });
  expect(climb().thecode ?? 0).toBe(0);
});

test('nobody climbs who has no place in the arena, or who was not offered the rival', () => {
  screen();
  expect(ask('31.23', query.fight, { parm1: 0 })).toMatchObject({ thecode: 3 });
  guest = new Guest(server, 'woman');
  changeValue(guest.player, level, 40);
  expect(climb()).toMatchObject({ thecode: 6 });
});

test('whoever was attacked hears of it, and both sides can share the fight', () => {
  climb();
  expect(attack(guest.player)).toBe(true);
  clock.move(4 * 3600);
  const [latest, own] = heard<netData.pbUpdateTiantiRecs>('31.25').records;
  expect(latest!.target!.name).toBe('s1.rich');
  expect(heard('31.29')).toEqual({ newrank: placeOf(guest.player) });
  const reader = new Guest(server, 'rich-reader');
  const share = (fightid: netData.Id, sharetype: number) => {
    guest.ask('31.33', 'pbTiantiShareRec', { fightid, onlyid: 0, sharetype });
    return heard<netData.pbTiantiShareRecRet>('31.34')?.thecode ?? 0;
  };
  // An unknown record gives 3 and starts no pause, so the next share succeeds, and the one right
  // after it is too soon.
  expect([share(999, 2), share(own!.recordid, 2), share(own!.recordid, 2)]).toEqual([3, 0, 4]);
  expect(heard('31.35', reader)).toMatchObject({ srcname: 's1.rich', rec: own! });
  // 11 seconds are more than the pause of 10. Sharetype 1 is for one player, and onlyid 0 finds
  // nobody, hence the 2.
  clock.move(11);
  expect(share(own!.recordid, 1)).toBe(2);
});

test('votes are for the first three, and the end of a season rewards every place', () => {
  const [hero] = screen().heros;
  const parm3 = hero!.display!.onlyId;
  for (const votetime of [1, 2, 3]) {
    expect(ask('31.31', query.vote, { parm3 })).toMatchObject({ votetime });
  }
  expect(ask('31.31', query.vote, { parm3 })).toMatchObject({ thecode: 1 });
  // The votes are used up by now, yet the answer is 2, because the hero is looked up before a vote
  // is spent.
  expect(ask('31.31', query.vote, { parm3: 1 })).toMatchObject({ thecode: 2 });
  climb();
  clock.move(7 * day);
  const [letter] = [...mailboxes.of(guest.player).letters.values()].slice(-1);
  expect(letter).toMatchObject({ title: '跨服天梯赛季奖励' });
  expect(titles.of(guest.player).owned.has(8)).toBe(false);
});
