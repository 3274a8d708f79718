import { expect, it } from 'vitest';
import { reached } from '#sandbox/players/deeds';
import { client, playInPage, sandbox } from './playInPage';

const account = 'wanderer';

playInPage(account);

/** Drags the town to the left and tells where the altar then is. */
async function dragTown(): Promise<number> {
  const { mouse } = client.page;
  await mouse.move(370, 700);
  await mouse.down();
  await mouse.move(270, 700, { steps: 5 });
  await mouse.up();
  return (await client.shown('imgSummon')).x;
}

it('the town is dragged, and the buttons over it fold away', async () => {
  const { x } = await client.shown('imgSummon');
  // It takes no presses until the player has been in the game for a moment.
  await expect.poll(dragTown, { timeout: 30_000 }).toBeLessThan(x - 90);
  await client.click('btnFold2');
  await client.shown('btnRecharge2');
});

it('a finished quest is handed in, and the next one follows', async () => {
  await client.reads('通过冒险第10关');
  reached(sandbox.player(account), 'stages', 10);
  await client.reads('已完成，点击领奖');
  await client.click('labDesc');
  await client.reads('角色达到17级');
  expect(client.faults).toEqual([]);
});
