/*
 * Opens one hero's window for both tests, which then use it in turn: the first buys and wears a
 * skin, the second writes a comment and reads it back.
 */
import { beforeAll, expect, test } from 'vitest';
import { client, playInPage } from './playInPage';

playInPage('rich', { width: 375, height: 667 });

// This hook stands behind the call of playInPage, whose own hook sets the client.
beforeAll(async () => {
  await client.page.evaluate(() => probe.open('cardBagManager'));
  await client.clickIn('listItems', -270, -240);
});

test('a hero gets a new skin and puts it on', async () => {
  await client.click('btnFeature');
  await client.clickText('碧波');
  await client.click('btnGet');
  await client.click('btnConfirm');
  await client.reads('皮肤已解锁');
  await client.click('btnDone');
  await client.reads('皮肤已穿戴');
  // The next test needs the hero's window in front again.
  await client.click('btnClose');
});

test('what somebody says of a hero is there for others', async () => {
  await client.click('btnComment');
  await client.click('inputWords');
  await client.page.keyboard.type('新衣裳真好看');
  await client.click('btnSend');
  await client.reads('评论成功');
  await client.reads('新衣裳真好看');
  expect(client.faults).toEqual([]);
});
