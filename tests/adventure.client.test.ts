import { expect, test } from 'vitest';
import { hero } from '#sandbox/battle/fighters';
import { enemiesOf } from '#sandbox/battle/instances';
import { makeRecord } from '#sandbox/battle/makeRecord';
import { sendFight } from '#sandbox/players/fights';
import { hunts } from '#sandbox/players/hunts';
import { client, playInPage, sandbox } from './playInPage';

const account = 'hunter';

playInPage(account, { width: 375, height: 667 });

test('the party hunts, beats two bosses in a row, and goes on hunting after a defeat', async () => {
  const player = sandbox.player(account);
  await client.click('btnAutoHuting');
  await client.reads('8.鬼灯林');
  await client.click('btnChlg');
  await client.click('btnSpeed');
  await client.reads('第2');
  await client.click('btnSkip');
  await client.reads('草寇·鬼灯林');
  await client.click('btnConfirm');
  await client.click('btnSkip');
  await client.reads('草寇·旧庙山门');
  expect(hunts.of(player)).toMatchObject({ stage: 10, finished: 9 });
  // The field has a button of the same name as the spoils, which may not be there yet.
  await client.shown('btnConfirm');
  await client.click('btnClose');

  await client.shown('btnChlg');
  const weak = { fighters: [hero(110104, 1, 0)], name: account };
  sendFight(player, makeRecord({ instance: 1010, left: weak, right: enemiesOf(1010), seed: 1 }));
  await client.click('btnSkip');
  await client.reads('英雄升级');
  await client.click('btnConfirm');
  await client.shown('btnChlg');
  expect(client.faults).toEqual([]);
}, 400_000);

test('the chest is emptied, and a battle that the player leaves goes on', async () => {
  await client.click('btnAutoHuting');
  await client.click('imgHuntTreasure');
  await client.reads('冒险时长');
  do {
    await client.clickAt({ x: 10, y: 300 });
  } while (await client.page.evaluate(() => probe.isOpen('HuntRstPanel')));
  // Nobody falls before the last round, so it goes on until the player is back.
  const harmless = { fighters: [{ ...hero(110104, 90, 0), attack: 1 }], name: account };
  const record = makeRecord({ instance: 1010, left: harmless, right: harmless, seed: 1 });
  sendFight(sandbox.player(account), record);
  await client.click('btnClose');
  await client.shown('imgSummon');
  await client.click('btnAutoHuting');
  await client.click('btnSkip');
  await client.reads('战 报');
  expect(client.faults).toEqual([]);
}, 400_000);
