/*
 * A player follows a task of an event to the window where gold is exchanged, fulfils it, takes the
 * reward and finds the result in the ranking. The clock is set before the sandbox starts, so the
 * login already falls into the event.
 */
import { expect, test } from 'vitest';
import { clock } from '#sandbox/time/Clock';
import { client, playInPage } from './playInPage';

// The event of the gold exchange has just begun, and nobody else has taken part.
clock.set('2024-01-01T00:10+08:00');

playInPage('rich');

test('gold is exchanged for an event; its reward is taken, and the player leads its ranking', async () => {
  const exchange = async (option: string) => {
    // The button lies 113 below the middle of the option's box.
    await client.clickIn(option, 0, 113);
    await client.click('btnConfirm');
  };
  await client.clickEntrance('btnLimit');
  await client.reads('剩余时间');
  await client.clickIn('listTab', 85, 0);
  await client.reads('0/3');
  await client.clickText('前往');
  // Three exchanges, two of the first option and one of the second, lead from 0/3 to 3/3.
  for (const option of ['box0', 'box0', 'box1']) await exchange(option);
  await client.click('btnClose');
  await client.reads('3/3');
  await client.clickText('领取');
  await client.click('btnConfirm');
  await client.click('btnRank');
  await client.reads('4-10');
  await client.reads('3000');
  await client.click('btnClose');
  await client.click('btnRwd');
  await client.reads('点金次数');
  await client.reads('虚位以待');
  expect(client.faults).toEqual([]);
}, 400_000);
