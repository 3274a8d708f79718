import { expect, test } from 'vitest';
import { climbs } from '#sandbox/players/climbs';
import { fights } from '#sandbox/players/fights';
import { client, playInPage, sandbox } from './playInPage';

playInPage('rich');

test('two floors of the tower are climbed, and one is swept', async () => {
  await client.page.evaluate(() => probe.open('practiceTower'));
  await client.reads('10/10');
  await client.clickText('挑战');
  await client.reads('首次通关可得');
  await client.clickText('挑战');
  await client.click('btnSkip');
  await client.click('btnNext');
  // The button of the last battle stays until the next one begins.
  const battle = () => fights.of(sandbox.player('rich')).open?.record.insid;
  await expect.poll(battle).toBe(4002);
  await client.click('btnSkip');
  await client.click('btnDone');
  await client.reads('8/10');
  expect(climbs.of(sandbox.player('rich')).top).toBe(2);
  // The button of the second floor.
  await client.clickIn('listTower', 211, 194);
  await client.click('btnWipe');
  await client.reads('7/10');
  expect(client.faults).toEqual([]);
}, 200_000);

test('a buff is chosen in the endless trial, and the waves go on', async () => {
  await client.page.evaluate(() => probe.open('endlessPractice'));
  await client.clickText('开始挑战');
  await client.click('btnAuto');
  await client.click('btnSave');
  await client.reads('即将挑战第1关');
  await client.clickText('选择并挑战');
  await client.reads('第1关');
  await client.click('btnSkip');
  await client.reads('第2关');
  expect(client.faults).toEqual([]);
}, 200_000);
