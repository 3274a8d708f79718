/*
 * Two windows of events are played through on one page, while the test steers the sandbox directly
 * where clicking would take too long or depend on luck. This works because the sandbox runs in the
 * process of the test.
 */
import { expect, test, vi } from 'vitest';
import type {} from '#sandbox/page/probe';
import { did } from '#sandbox/players/deeds';
import { heroesOf } from '#sandbox/players/heroes';
import { client, playInPage, sandbox } from './playInPage';

const account = 'rich-event-pages';

playInPage(account);

const open = (window: string) => client.page.evaluate((name) => probe.open(name), window);

test('ten heroes are summoned in an event, and a goal of the climbing plan is taken', async () => {
  const player = sandbox.player(account);
  const before = heroesOf(player).length;
  await open('limitManager');
  await client.reads('0/10');
  // Nobody rare, who would want to be looked at.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.9);
  await client.click('btnTen');
  await client.click('btnSure');
  await client.click('btnAgain');
  // The fixed number must outlast both summonings but not the test, as other code draws from the
  // same function.
  luck.mockRestore();
  await client.reads('10/10');
  expect(heroesOf(player).length).toBeGreaterThan(before);
  await open('riseManager');
  await client.reads('0/20');
  // Counts the 20 earnings at once; the open window must go from 0/20 to 20/20 without being
  // reopened.
  did(player, 'earnings', 20);
  await client.reads('20/20');
  await client.clickText('领取');
  await client.clickText('确定');
  await client.click('btnReturn');
  expect(client.faults).toEqual([]);
}, 200_000);
