/*
 * Gives up heroes in the palace to raise another one, and counts the account's heroes in the
 * sandbox before and after.
 */
import { beforeAll, expect, test } from 'vitest';
import { heroesOf } from '#sandbox/players/heroes';
import { client, playInPage, sandbox } from './playInPage';

playInPage('rich');

beforeAll(async () => {
  await client.page.evaluate(() => probe.open('cardupstarMan'));
});

test('the palace raises a hero for others', async () => {
  const player = sandbox.player('rich');
  const before = heroesOf(player).length;
  await client.clickIn('listCardStar', 135, 0);
  await client.clickIn('listCard', 0, -240);
  await client.reads('1/1');
  await client.click('btnSure');
  await client.click('btnDone');
  await client.reads('点击任意处继续');
  // On balance two heroes are gone: whoever had 10 before has 8 now.
  expect(heroesOf(player).length).toBe(before - 2);
  expect(client.faults).toEqual([]);
});
