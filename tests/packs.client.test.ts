/*
 * Buys a pack whose contents the player picks, and checks in the sandbox's bag that a picked thing
 * has arrived.
 */
import { expect, test } from 'vitest';
import { countOf } from '#sandbox/players/bags';
import { client, playInPage, sandbox } from './playInPage';

const account = 'rich-picker';

playInPage(account);

const ore = 203_002;

test('a pack with contents of the own choice is bought', async () => {
  const player = sandbox.player(account);
  const before = countOf(player, ore);
  await client.page.evaluate(() => gameTools!.open('limitManager'));
  await client.reads('剩余时间');
  await client.clickIn('listTab', 207, 0);
  await client.reads('心意礼包');
  await client.click('done');
  // One thing from each pool: the third.
  for (const thing of ['玄铁矿', '铜宝箱', '凤羽']) {
    // The same spot is pressed three times; a choice confirmed with btnGet makes way for the next
    // one.
    await client.clickIn('listItem2', 60, -60);
    await client.reads(thing);
    await client.click('btnGet');
  }
  await client.clickText('¥98');
  await client.click('btnConfirm');
  await client.clickText('确定');
  // The ore is the first of the three picks, and the pack brings 40 of it.
  expect(countOf(player, ore) - before).toBe(40);
  expect(client.faults).toEqual([]);
}, 200_000);
