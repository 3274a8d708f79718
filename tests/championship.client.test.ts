import { expect, test } from 'vitest';
import { client, playInPage, sandbox } from './playInPage';

playInPage('rich', { width: 750, height: 1334 });

/** Lets the championship go on to its next such phase. */
const goTo = (query: string) => fetch(new URL(`championship?${query}`, sandbox.address));

test('a bet is placed, the fight is fought, and the bet is settled', async () => {
  const { mouse } = client.page;
  await client.shown('imgSummon');
  await goTo('step=1');
  await mouse.move(200, 700);
  await mouse.down();
  await mouse.move(600, 700, { steps: 5 });
  await mouse.up();
  await client.click('imgArena');
  await client.click('btnChapion');
  await client.click('item1');
  await client.click('btnLeftQuiz');
  await client.click('btnAdd');
  await client.click('btnConfim');
  await client.reads('竞猜成功，祝你好运');
  await goTo('step=0');
  await client.click('btnQuiz');
  // Who wins is luck.
  await Promise.any(['得到', '失去'].map((outcome) => client.reads(outcome)));
  expect(client.faults).toEqual([]);
});
