/*
 * Buys ingots twice and compares the page's progress with the wealth kept in the sandbox. The
 * second purchase loses its connection midway and must still count exactly once.
 */
import { expect, test } from 'vitest';
import { changeValue, ingots, level, vipOf, wealthOf } from '#sandbox/players/wealth';
import { client, playInPage, sandbox } from './playInPage';

const account = 'buyer';

playInPage(account);

test('ingots are bought with test money, also while the connection is lost, and the VIP level rises', async () => {
  const player = sandbox.player(account);
  const before = wealthOf(player, ingots);
  // Younger players have no test money.
  changeValue(player, level, 8);
  await client.clickText('升级奖励');
  await client.click('btnCharge');
  await client.reads('60/300');
  await client.clickText('68元');
  await client.reads('剩余测试储备金');
  await client.click('btnConfirm');
  // Each yuan counts ten points: 60 + 680 = 740, and after the next purchase 740 + 300 = 1040.
  await client.reads('740/1000');
  // The ingots come doubled: 2 x 680 = 1360.
  expect([vipOf(player), wealthOf(player, ingots) - before]).toEqual([2, 1360]);

  await client.clickText('30元');
  await client.reads('剩余测试储备金');
  // Of what the purchase brings, only the beginning arrives before the connection is lost.
  player.drops.push('9.10');
  await client.click('btnConfirm');
  await client.reads('1040/2000');
  // Another 2 x 300 = 600 make 1960; a purchase counted twice would give more.
  expect([vipOf(player), wealthOf(player, ingots) - before]).toEqual([3, 1960]);

  await client.click('btnVIP');
  await client.reads('VIP3特权');
  await client.click('btnGet');
  await client.reads('已领取');
  expect(client.faults).toEqual([]);
}, 400_000);
