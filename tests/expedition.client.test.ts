import { beforeAll, expect, test } from 'vitest';
import { expeditions } from '#sandbox/players/expeditions';
import { client, playInPage, sandbox } from './playInPage';

playInPage('rich');

beforeAll(async () => {
  await client.page.evaluate(() => probe.open('heroExpdManager'));
});

test('the player moves on the map, wins and chooses a buff', async () => {
  const trip = () => expeditions.of(sandbox.player('rich'));
  await client.reads('第一层');
  await client.clickIn('listStages', -112, 227);
  await client.click('btnFmt');
  await client.click('btnAuto');
  await client.click('btnSave');
  await client.reads('战斗胜利');
  expect(trip().begun).toMatchObject({ level: 2, pos: 0 });
  expect(client.faults).toEqual([]);
});
