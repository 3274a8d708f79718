import { expect, test } from 'vitest';
import { countOf } from '#sandbox/players/bags';
import { ingots, wealthOf } from '#sandbox/players/wealth';
import { client, playInPage, sandbox } from './playInPage';

playInPage('rich');

const ticket = 204001;

test('twenty of an item are bought, which is the limit of the day', async () => {
  const player = sandbox.player('rich');
  const before = { tickets: countOf(player, ticket), ingots: wealthOf(player, ingots) };
  await client.click('btnShop');
  await client.clickText('挑战券');
  await client.click('btnMax');
  await client.click('btnBuy');
  await client.reads('20/20');
  await client.shown('nil');
  expect(countOf(player, ticket) - before.tickets).toBe(20);
  expect(before.ingots - wealthOf(player, ingots)).toBe(400);
  expect(client.faults).toEqual([]);
});

test('a random shop draws other goods', async () => {
  await client.page.evaluate(() => probe.open('shopManager'));
  await client.clickText('宝石');
  await client.reads('免费重置(3/3)');
  await client.click('btnReset');
  await client.reads('免费重置(2/3)');
  expect(client.faults).toEqual([]);
});
