/*
 * The player sets up a party, wins a stage of the expedition and picks a buff on the page, and the
 * sandbox's record of the trip confirms it.
 */
import { beforeAll, expect, test } from 'vitest';
import { expeditions, woundsOf } from '#sandbox/players/expeditions';
import { client, playInPage, sandbox } from './playInPage';

playInPage('rich');

const trip = () => expeditions.of(sandbox.player('rich'));

/** From the middle of the map: the left one of the two stages that come first. */
const stage = [-112, 118] as const;

beforeAll(async () => {
  await client.page.evaluate(() => probe.open('heroExpdManager'));
});

test('the player moves on the map, wins and chooses a buff', async () => {
  // The first blows decide it.
  const foes = woundsOf(trip(), { level: 2, pos: 0 });
  // Places 0 to 5 are the whole line-up of the foes, weakened before the fight begins. The stage
  // has to be the one clicked below, level 2 and pos 0.
  for (let place = 0; place < 6; place++) foes.set({ place }, 0.01);
  await client.reads('第一层');
  await client.clickIn('listStages', ...stage);
  await client.click('btnFmt');
  await client.click('btnAuto');
  await client.click('btnSave');
  await client.reads('远征守军');
  await client.reads('第一层');
  await client.clickIn('listStages', ...stage);
  await client.clickIn('listBuffs', 0, 0);
  await client.click('btnSure');
  // The choice takes a moment to reach the sandbox, hence the polling; the buffs are counted after
  // that.
  await expect.poll(() => trip().at).toEqual({ level: 2, pos: 0 });
  expect(trip().buffs).toHaveLength(1);
  expect(client.faults).toEqual([]);
}, 200_000);
