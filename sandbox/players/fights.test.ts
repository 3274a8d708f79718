/*
 * Settles a won battle, sends `2.5` in place of a reconnection, and asks for the settlement again.
 * The end must be told once more, with no second payment of gold.
 */
import { expect, test } from 'vitest';
import battles from '../features/battles';
import dailyInstances from '../features/dailyInstances';
import tower from '../features/tower';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { gold, wealthOf } from './wealth';

const sandbox = new Sandbox();
for (const feature of [battles, dailyInstances, tower]) sandbox.add(feature);

type Challenge = [code: string, message: keyof netData.Messages, body: object];

/** The tower has a message of its own besides. */
const ends = ['7.13', '16.30'];

test.each<Challenge>([
  ['7.18', 'stDailyInsQueryIn', { nType: 1, nLevel: 1 }],
  ['16.24', 'pbQueryTower', { querytype: 1, parm1: 1 }],
])('how a battle of %s has ended is told once more after a lost connection', (...challenge) => {
  const guest = new Guest(sandbox, `rich-${challenge[0]}`);
  const settle = () => {
    guest.ask('7.12', 'pbQueryFightResult', { Giveup: 0 });
    return guest.heard.filter(([code]) => ends.includes(code));
  };
  guest.ask(...challenge);
  const end = settle();
  // Taken after the first settlement, so that only a repeated payment could change it.
  const owned = wealthOf(guest.player, gold);
  guest.ask('2.5');
  expect(end).toContainEqual(['7.13', expect.objectContaining({ win: true })]);
  // The first repeat brings the same end and marks it as heard; the next therefore gets only
  // `thecode` 1, for no fight.
  expect([settle(), settle()]).toEqual([end, [['7.13', { thecode: 1 }]]]);
  expect(wealthOf(guest.player, gold)).toBe(owned);
});
