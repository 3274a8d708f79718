import { expect, test } from 'vitest';
import { clock } from '#sandbox/time/Clock';
import { client, playInPage } from './playInPage';

// A Tuesday: the ring takes challenges.
clock.set('2024-03-05T12:00+08:00');

playInPage('rich', { width: 375, height: 667 });

test('a series in the ring is watched to its cards, and again from its record', async () => {
  await client.page.evaluate(() => gameTools!.open('csManager'));
  await client.click('btnCSArena');
  await client.reads('免费挑战');
  // The last of the opponents.
  await client.clickIn('listModel', 230, 248);
  await client.click('btnChlg2');
  await client.reads('第1场');
  await client.click('btnSkip');
  await client.reads('第2场');
  // Whoever leaves sees how the series has ended.
  await client.click('btnClose');
  await client.reads('请选一张牌，首张免费');
  await client.clickIn('listRoll', 0, 0);
  // What the card has brought.
  await client.click('btnConfirm');
  await client.click('btnDone');

  await client.page.evaluate(() => gameTools!.open('csArenaManager'));
  await client.click('btnRecord');
  await client.click('detail');
  await client.click('btnPlay');
  await client.shown('btnPause');
  // Whoever has seen enough is back at the record.
  await client.click('btnClose');
  await client.reads('战斗详情');
  expect(client.faults).toEqual([]);
}, 400_000);
