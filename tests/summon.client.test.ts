import { afterEach, expect, test, vi } from 'vitest';
import { addItems, countOf } from '#sandbox/players/bags';
import { heroesOf } from '#sandbox/players/heroes';
import { lineUps } from '#sandbox/players/lineUps';
import { client, playInPage, sandbox } from './playInPage';

playInPage('t1');

const advanced = 204003;
const lots = 207011;

/** The first of everything that can be drawn. */
const best = 0;
const common = 0.6;
const luck = vi.spyOn(Math, 'random');

afterEach(() => {
  luck.mockRestore();
});

const open = (window: string) => client.page.evaluate((name) => probe.open(name), window);

test('a player draws one hero, then ten, and the first one joins the line-up', async () => {
  const player = sandbox.player('t1');
  const before = heroesOf(player).length;
  addItems(player, advanced, 10);
  luck.mockReturnValue(best);
  await open('summonManager');
  await client.click('btnAdvanced');
  await client.click('btn1');
  await client.reads('焚心');
  await client.click('btnConfirm');
  await client.reads('再抽一次');
  await client.click('btnAgain');

  luck.mockReturnValue(common);
  await client.click('btn10');
  await client.click('btnSure');
  await client.click('btnConfirm');
  await client.reads('再抽十次');
  expect([heroesOf(player).length, countOf(player, advanced)]).toEqual([before + 11, 0]);
  await client.click('btnAgain');

  const drawn = heroesOf(player).find(({ cardid }) => cardid === 110305)!;
  await open('cardFormatManager');
  await client.clickText('焚心');
  await client.click('btnSave');
  await expect.poll(() => [...lineUps.of(player)[0]!.units.values()]).toContain(drawn.cardonlyid);
  expect(client.faults).toEqual([]);
});

test('the light of the wheel stops, and shows what it has brought', async () => {
  const player = sandbox.player('t1');
  addItems(player, lots, 23);
  await open('turnTableManager');
  await client.reads('幸运值');
  await client.reads('23');
  await client.click('btn1');
  await client.reads('再抽一次');
  await client.click('btnConfirm');
  expect(countOf(player, lots)).toBe(22);
  expect(client.faults).toEqual([]);
});
