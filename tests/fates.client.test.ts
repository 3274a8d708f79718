/*
 * A fortune is divined, put into the bag and worn by a hero, with the sandbox's bag and score
 * compared before and after.
 */
import { expect, test } from 'vitest';
import { fates } from '#sandbox/players/fates';
import { scoreOf } from '#sandbox/players/lineUps';
import { client, playInPage, sandbox } from './playInPage';

const account = 't1';

playInPage(account, { width: 375, height: 667 });

test('a player divines, takes the fortune home, and a hero who wears one is stronger', async () => {
  const player = sandbox.player(account);
  await fetch(`${sandbox.address}give?username=${account}&goods=701003_36000`);
  await client.click('btnConfirm');
  await client.clickText('升级奖励');
  // The number is copied out, since the bag itself changes. It is read after the gift, so that the
  // divination alone accounts for the one more expected below.
  const { size } = fates.of(player).bag;
  await client.page.evaluate(() => probe.open('divineManager'));
  await client.click('btnDivineOne');
  await client.reads('1/10');
  await client.click('btnGet');
  await expect.poll(() => fates.of(player).bag.size, { timeout: 60_000 }).toBe(size + 1);
  await client.click('btnClose');

  const before = scoreOf(player, 0);
  await client.click('btnAibo');
  await client.clickIn('listItems', -268, -268);
  await client.click('btnFate');
  await client.clickText('贪狼紫气');
  await client.click('btnTakeOn');
  await expect.poll(() => scoreOf(player, 0), { timeout: 60_000 }).toBeGreaterThan(before);
  await client.click('btnClose');
  // The page must show the same score that the sandbox works out, not merely a higher one.
  await client.reads(String(scoreOf(player, 0)));
  expect(client.faults).toEqual([]);
}, 400_000);
