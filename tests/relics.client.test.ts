/*
 * Follows a relic from its four tasks to its first use in a battle. The deeds that the tasks ask
 * for are entered in the sandbox beforehand, so the page only has to collect the rewards, equip
 * the relic and fight.
 */
import { expect, test } from 'vitest';
import { reached } from '#sandbox/players/deeds';
import { lineUps } from '#sandbox/players/lineUps';
import { CardFormatType } from '#src/gamePlay/proxys/renderImpl/sysImple/Managers/card/format/CardFormatType';
import { fillParty } from './fillParty';
import { client, playInPage, sandbox } from './playInPage';

const account = 't1';

playInPage(account, { width: 375, height: 667 });

test('a relic wakes up, joins the team, and acts in a battle that is won', async () => {
  const player = sandbox.player(account);
  fillParty(player);
  reached(player, 'stages', 11);
  reached(player, 'heroLevel', 12);
  reached(player, 'quickHunts', 1);
  reached(player, 'bossFights', 8);
  await client.click('btnRelic');
  // Three rewards only move the count on; the fourth, taken below, wakes the relic.
  for (const done of ['1/ 4', '2/ 4', '3/ 4']) {
    await client.clickText('领 取');
    await client.click('btnConfirm');
    await client.reads(done);
  }
  await client.clickText('领 取');
  await client.reads('神器已唤醒');
  await client.clickText('确 定');
  await client.click('btnConfirm');
  await client.reads('玄冰鉴');

  await client.click('btnChlg');
  // The team has no relic yet, so what acts later was put on here.
  await client.reads('无神器');
  await client.click('btnRelic');
  await client.clickText('装备');
  await client.click('btnSave');
  await client.click('btnClose');
  // Six heroes would win before the relic acts.
  lineUps.of(player)[CardFormatType.HUNT]!.units.delete(5);
  // The sandbox is told the stage over its own address, and the page then fights from there.
  await fetch(`${sandbox.address}hunt?username=${account}&stage=12`);
  await client.click('btnAutoHuting');
  await client.click('btnChlg');
  await client.click('btnSpeed');
  // It gathers strength for three rounds.
  for (const round of ['第2', '第3', '赤霄']) await client.reads(round);
  // Skipping is left until the relic has been seen, as the rounds would not be shown otherwise.
  await client.click('btnSkip');
  await client.reads('13.哨塔');
  expect(client.faults).toEqual([]);
}, 400_000);
