/*
 * Checks the limits and prices of touches that give gold, on a sandbox with that feature alone and
 * a clock set by hand; touch returns the result code, where 1 is success and 2 means that no uses
 * are left.
 */
import { beforeEach, expect, test } from 'vitest';
import { gold, ingots, wealthOf } from '../players/wealth';
import { Sandbox } from '../Sandbox';
import { Guest } from '../testing/Guest';
import { clock } from '../time/Clock';
import midas from './midas';

const server = new Sandbox();
server.add(midas);

beforeEach(() => clock.set('2024-03-06T11:00+08:00'));

const touch = (guest: Guest, index: number) => {
  guest.ask('28.41', 'stMidasTouch', { index });
  const result = guest.heard.find(([code]) => code === '2.6')![1];
  return (result as netData.stNoticeCode).code;
};

test('gold costs more with each use, and can be had anew at noon', () => {
  const guest = new Guest(server, 'rich');
  const before = wealthOf(guest.player, ingots);
  const spent = () => before - wealthOf(guest.player, ingots);
  const hadBefore = wealthOf(guest.player, gold);
  expect([touch(guest, 1), touch(guest, 1), spent()]).toEqual([1, 2, 0]);
  expect(wealthOf(guest.player, gold)).toBeGreaterThan(hadBefore);
  expect([touch(guest, 2), touch(guest, 2), touch(guest, 2), touch(guest, 2)]).toEqual([
    1, 1, 1, 2,
  ]);
  expect(spent()).toBe(20 + 30 + 40);
  clock.set('2024-03-06T12:00+08:00');
  // Noon brings new uses and puts the price back to its first step: 90 from before and 20 now make
  // 110.
  expect([touch(guest, 2), spent()]).toEqual([1, 110]);
});
