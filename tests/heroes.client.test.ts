import { expect, test } from 'vitest';
import { scoreOf } from '#sandbox/players/lineUps';
import { client, playInPage, sandbox } from './playInPage';

playInPage('t1');

test('the heroes are behind their button; one that grows makes the team stronger', async () => {
  const player = sandbox.player('t1');
  await client.click('btnAibo');
  await client.reads('10/60');
  const before = scoreOf(player, 0);
  await client.reads(String(before));
  await client.clickIn('listItems', -268, -268);
  // The window may still be growing when it is first tapped.
  const grow = async () => {
    await client.click('btnLevUp');
    return scoreOf(player, 0);
  };
  await expect.poll(grow, { timeout: 60_000, interval: 1000 }).toBeGreaterThan(before);
  await client.click('btnClose');
  await client.reads(String(scoreOf(player, 0)));
  expect(client.faults).toEqual([]);
});
