/*
 * Plays the account through one chain in the page: pills and equipment leave the bag, daily goals
 * pay out, and what they pay opens a box. Each step waits for the text that the step before brings
 * up, so the order of the calls matters.
 */
import { expect, test } from 'vitest';
import { did } from '#sandbox/players/deeds';
import { client, playInPage, sandbox } from './playInPage';

const account = 't1';

playInPage(account);

test('pills that are taken and equipment that is sold count for a goal, whose reward opens a box', async () => {
  await client.click('btnBag');
  await client.shown('listItems');
  await client.reads('11/80');
  await client.clickIn('listItems', 61, -324);
  await client.click('btnAdd10');
  await client.reads('20/20');
  await client.click('btnUse');
  await client.reads('角色经验');
  await client.click('btnConfirm');
  // The 20 pills filled one cell, so the count falls from 11 to 10; the two pieces sold below
  // bring it to 8.
  await client.reads('10/80');

  await client.click('item1');
  await client.click('btnSellEquips');
  await client.shown('cAll');
  await client.click('btnSell');
  await client.reads('本次出售2件装备，可获得如下奖励');
  await client.click('btnSell');
  await client.shown('gongxihuode');
  await client.click('btnConfirm');
  await client.reads('8/80');
  await client.click('btnClose');

  did(sandbox.player(account), 'earnings', 2);
  await client.click('btnDailyTask');
  await client.reads('登录游戏');
  // A row whose reward was taken stays where it is.
  for (let taken = 0; taken < 2; taken++) {
    // With the taken row still in place, the next one is 138 further on: the presses go to -230,
    // then to -92.
    await client.clickIn('listTask', 230, -230 + 138 * taken);
    await client.shown('gongxihuode');
    await client.click('btnConfirm');
  }
  await client.reads('25');
  await client.clickIn('imgRes', 185, 0);
  await client.reads('小经验丹');
  expect(client.faults).toEqual([]);
}, 300_000);
