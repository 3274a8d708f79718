/*
 * Plays one account in two tests that follow each other in the same page. The first raises,
 * undresses and dresses a hero and compares the team's score in the sandbox; the second sets the
 * team up in the sandbox, loses with it, and changes it on the screen to win.
 */
import { expect, test } from 'vitest';
import { lineUps, scoreOf, sendLineUps } from '#sandbox/players/lineUps';
import { client, playInPage, sandbox } from './playInPage';

playInPage('t1', { width: 375, height: 667 });

test('the heroes are behind their button; one that grows and is dressed makes the team stronger', async () => {
  const player = sandbox.player('t1');
  await client.click('btnAibo');
  await client.reads('10/60');
  const before = scoreOf(player, 0);
  await client.reads(String(before));
  await client.clickIn('listItems', -268, -268);
  await client.click('btnLevUp');
  const patience = { timeout: 60_000, interval: 1000 };
  await expect.poll(() => scoreOf(player, 0), patience).toBeGreaterThan(before);
  // This is the score with the equipment on, which the team has to reach again after it was taken
  // off.
  const dressed = scoreOf(player, 0);
  await client.click('btnDropAll');
  await expect.poll(() => scoreOf(player, 0), patience).toBeLessThan(dressed);
  // The pieces may still be on their way into the bag.
  const dress = async () => {
    await client.click('btnEquip');
    return scoreOf(player, 0);
  };
  // Each poll presses the button again, a second apart, until late pieces are worn too.
  await expect.poll(dress, patience).toBeGreaterThanOrEqual(dressed);
  await client.click('btnClose');
  await client.reads(String(scoreOf(player, 0)));
  expect(client.faults).toEqual([]);
});

test('a stage is lost by one hero, and won when others stand in front of him', async () => {
  const player = sandbox.player('t1');
  const challenge = async () => {
    await client.click('btnChlg');
    await client.click('btnSkip');
  };
  // Hero 1010 stands alone at place 0, so that the stage is lost.
  lineUps.of(player)[0]!.units = new Map([[0, 1010]]);
  sendLineUps(player);
  await client.click('btnAutoHuting');
  await challenge();
  await client.reads('英雄升级');
  await client.click('btnConfirm');

  await client.click('btnFormat');
  await client.drag('box1', 'box6');
  await client.click('btnAuto');
  await client.click('btnSave');
  // The boxes count from 1 and the places from 0: from box1 to box6 the hero moves from place 0 to
  // place 5.
  await expect.poll(() => lineUps.of(player)[0]!.units.get(5)).toBe(1010);
  await client.click('btnClose');
  await challenge();
  await client.reads('9.旧庙山门');
  expect(client.faults).toEqual([]);
});
