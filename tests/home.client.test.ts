/*
 * Drives the town screen with the mouse and then finishes a quest from the sandbox's side, to see
 * that the open page follows both.
 */
import { expect, it } from 'vitest';
import { reached } from '#sandbox/players/deeds';
import { fillParty } from './fillParty';
import { client, playInPage, sandbox } from './playInPage';

const account = 'wanderer';

playInPage(account, { width: 750, height: 1334 });

it('the town is dragged, and the buttons over it fold away', async () => {
  const { x } = await client.shown('imgSummon');
  const { mouse } = client.page;
  await mouse.move(370, 700);
  await mouse.down();
  await mouse.move(270, 700, { steps: 5 });
  await mouse.up();
  // The mouse went 100 pixels to the left; the town may lag behind it by less than 10.
  expect((await client.shown('imgSummon')).x).toBeLessThan(x - 90);
  await client.click('btnFold2');
  await client.shown('btnRecharge2');
});

it('a finished quest is handed in, and the next one follows', async () => {
  await client.reads('通过冒险第10关');
  const player = sandbox.player(account);
  fillParty(player);
  // The deed is entered in the sandbox, and the open page has to show it without a reload.
  reached(player, 'stages', 10);
  await client.reads('10/10');
  await client.click('labDesc');
  await client.reads('角色达到15级');
  expect(client.faults).toEqual([]);
});
