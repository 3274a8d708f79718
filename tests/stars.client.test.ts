import { beforeAll, expect, test } from 'vitest';
import { heroOf } from '#sandbox/players/heroes';
import { client, playInPage, sandbox } from './playInPage';

playInPage('rich');

beforeAll(async () => {
  await client.page.evaluate(() => probe.open('cardBagManager'));
});

test('a hero gets a star for heroes that the player has chosen', async () => {
  const player = sandbox.player('rich');
  await client.click('item2');
  await client.clickIn('listItems', 0, 85);
  await client.click('btnStar');
  await client.reads('灯娘');
  await client.clickIn('listCardStar', 75, -30);
  await client.clickIn('listCard', 0, -240);
  await client.reads('1/1');
  await client.click('btnSure');
  await client.click('btnUpStar');
  await client.reads('点击任意处继续');
  expect(heroOf(player, 1016, 0).cardid).toBe(110405);
  expect(client.faults).toEqual([]);
});
