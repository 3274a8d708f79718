import { expect, test } from 'vitest';
import { client, playInPage, sandbox } from './playInPage';

const account = 'rich-dreamer';

playInPage(account, { width: 375, height: 667 });

/** Leaves the pictures of the fight out, which is chosen once. */
async function beat(foe: string, skip = false): Promise<void> {
  await client.click(foe);
  if (skip) await client.click('stateNoCombat');
  await client.click('btnChlg');
  await client.click('btnDone');
}

test('a party sets out, clears a floor of the dreamland, and goes on after a lost connection', async () => {
  await client.drag('imgIns', 'imgMythShop');
  await client.click('imgRift');
  await client.clickText('循香而入，步步奇遇');
  await client.click('btnQuickSetout');
  await client.click('btnConfirm');
  await client.reads('第1层');
  await beat('btnSub1', true);
  await client.reads('1/5');
  // The battle has arrived, but its settlement must be asked for over the next connection.
  sandbox.player(account).drops.push('9.26');
  for (const foe of ['btnSub2', 'btnSub3', 'btnSub4', 'btnBoss']) await beat(foe);
  await client.reads('5/5');
  await client.click('btnBoss');
  await client.clickText('确 定');
  await client.clickText('继续探索');
  await client.reads('第2层');
  expect(client.faults).toEqual([]);
}, 200_000);
