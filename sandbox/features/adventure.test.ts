/*
 * Plays the adventure through a guest, who sends the client's messages to a fresh sandbox and
 * keeps what he hears. `operate` sends one numbered operation and hands back the answers by their
 * codes; a battle is ended by a second message, 7.12. Some tests also look straight into the
 * player's state, for his level or the stages passed. The accounts `new`, `t1` and `rich` start
 * out differently, and the expected numbers depend on that.
 */
import { beforeEach, expect, test } from 'vitest';
import { fights } from '../players/fights';
import { hunts } from '../players/hunts';
import { roles } from '../players/roles';
import { level, wealthOf } from '../players/wealth';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import { day } from '../time/zone';
import adventure from './adventure';
import battles from './battles';
import lineUps from './lineUps';

/**
 * These numbers are places in the list `operations` of the adventure.
 */
const earnings = 0;
const quick = 1;
const boss = 2;
const stepReward = 4;

let sandbox: Sandbox;

// The adventure itself answers 7.14 alone, so the tests that send 7.2 and 7.12 need the other two
// features.
beforeEach(() => {
  sandbox = new Sandbox();
  sandbox.add(adventure);
  sandbox.add(battles);
  sandbox.add(lineUps);
});

function operate(guest: Guest, opttype: number, param = 0) {
  guest.ask('7.14', 'pbQueryAdventureOpt', { opttype, param });
  const heard = Object.fromEntries(guest.heard) as {
    '7.11': netData.pbFightResult;
    '7.15': netData.pbAdventureOptRet;
    '7.16': netData.pbAdventureInfo;
  };
  // The type promises all three answers, but a test can read just those that its operation brings:
  // a started battle has no 7.15, a refusal no 7.16. Of several messages with one code the last
  // remains.
  return heard;
}

test('a night of hunting raises the role by four levels, and is paid once', () => {
  const guest = new Guest(sandbox, 't1');
  const { '7.15': result, '7.16': state } = operate(guest, earnings);
  // 28,800 seconds are eight hours; from level 12 the role gets to 16.
  expect(result).toMatchObject({ totaltime: 28_800, expdetail: { oldlevel: 12, oldexp: 40 } });
  expect(result.items.length).toBeGreaterThan(3);
  expect(wealthOf(guest.player, level)).toBe(16);
  expect(state.starttick).toBeGreaterThan(clock.now - 10);
  // The first call has moved the start of the hunt to now, so there is nothing to take and the
  // answer is 3.
  expect(operate(guest, earnings)['7.15'].thecode).toBe(3);
});

test('the boss is fought by those who were put into the line-up, where they stand', () => {
  const guest = new Guest(sandbox, 't1');
  const cardids = [
    { cardonlyid: 1002, belongtype: 0, postype: 4 },
    { cardonlyid: 1001, belongtype: 0, postype: 1 },
  ];
  guest.ask('7.2', 'pbSetFormation', { ftype: 0, cardids, godweaponindex: 0 });
  const party = operate(guest, boss)['7.11'].carobjs.filter(({ isplayerteam }) => isplayerteam);
  expect(party.map(({ cardpos }) => cardpos).sort()).toEqual([1, 4]);
});

test('quick battles are free, then paid, then over, and free again the next day', () => {
  const guest = new Guest(sandbox, 'new');
  const codes = [1, 2, 3].map(() => operate(guest, quick)['7.15'].thecode ?? 0);
  // One battle is free, one is paid, and for the next the money is missing, which is code 2.
  expect(codes).toEqual([0, 0, 2]);
  clock.move(day);
  const tomorrow = operate(guest, quick)['7.16'];
  expect(tomorrow).toMatchObject({ quickdaytimes: 1, quickdaytimesbuy: 0 });
  const rich = new Guest(sandbox, 'rich');
  // With money enough the thirty attempts run into the daily limit instead, which is code 1.
  const ends = Array.from({ length: 30 }, () => operate(rich, quick)['7.15'].thecode ?? 0);
  expect([ends[0], ends.at(-1)]).toEqual([0, 1]);
});

test('a new player beats the first bosses, each settled once, and takes the reward', () => {
  const guest = new Guest(sandbox, 'new');
  roles.of(guest.player).push({ szName: 'new', nLevel: 1 });
  for (const stage of [1, 2, 3]) {
    // The reward needs three stages, and 0, 1 and 2 are passed when the rounds begin.
    expect(operate(guest, stepReward, 1)['7.15'].thecode).toBe(11);
    expect(operate(guest, boss)['7.11']).toMatchObject({ insid: 1000 + stage, win: true });
    guest.ask('7.12', 'pbQueryFightResult', { fighttype: 2 });
    const codes = guest.heard.map(([code]) => code);
    // The new state goes out while the win is settled, before the result itself.
    expect(codes.indexOf('7.16')).toBeLessThan(codes.indexOf('7.13'));
    expect(guest.heard.at(-1)).toMatchObject(['7.13', { win: true, res: [{}, {}, {}] }]);
    guest.ask('7.12', 'pbQueryFightResult', { fighttype: 2 });
    // The first question has closed the battle, so a second one cannot settle it again.
    expect(guest.heard).toEqual([['7.13', { thecode: 1 }]]);
  }
  expect(operate(guest, stepReward, 1)['7.16']).toMatchObject({ stepprize: [1] });
  expect(operate(guest, stepReward, 1)['7.15'].thecode).toBe(12);
});

test('whoever leaves a battle has lost it', () => {
  const guest = new Guest(sandbox, 't1');
  operate(guest, boss);
  guest.ask('7.12', 'pbQueryFightResult', { Giveup: 1, fighttype: 2 });
  expect(guest.heard).toMatchObject([['7.13', { win: false, items: [] }]]);
  expect(fights.of(guest.player).asked).toEqual({ Giveup: 1, fighttype: 2 });
  expect(hunts.of(guest.player).finished).toBe(7);
});

test('a tester gets any battle into the client', () => {
  const guest = new Guest(sandbox, 't1');
  const ask = (text: string) => {
    const query = new URLSearchParams(text);
    // The page is not called through `guest.ask`, so what was heard before is emptied by hand.
    guest.heard = [];
    sandbox.pages['/battle']!(
      { method: 'GET', path: '/battle', query, body: '', host: '' },
      sandbox,
    );
    return guest.heard;
  };
  expect(ask('username=t1&kind=9')).toMatchObject([['7.11', { insid: 9001 }]]);
  expect(ask('username=t1&empty')).toMatchObject([['7.11', { insid: 1001, rounds: [] }]]);
  expect(ask('username=t1&code=5')).toMatchObject([['7.13', { thecode: 5 }]]);
  expect(ask('username=nobody')).toEqual([]);
});
