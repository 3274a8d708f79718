/*
 * Three small errands among friends share one page, and the last test checks the faults gathered
 * during all of them.
 */
import { expect, test } from 'vitest';
import { client, playInPage } from './playInPage';

playInPage('ann', { width: 375, height: 667 });

test('a letter is read', async () => {
  await client.click('btnMail');
  await client.click('imgMail');
  await client.reads('【维护公告】');
  await client.click('btnClose');
  await client.click('btnReturn');
});

test('a gift is taken', async () => {
  await client.click('btnFriend');
  await client.click('item2');
  await client.click('btnGetAllGift');
  await client.reads('礼物数 0');
});

test('a friend accepts a duel', async () => {
  // Opened by its manager, as the previous test leaves its window open over the town.
  await client.page.evaluate(() => probe.open('friendManager'));
  await client.click('item0');
  await client.click('imgPort');
  await client.click('btnCha');
  await client.reads('/15回合');
  expect(client.faults).toEqual([]);
});
