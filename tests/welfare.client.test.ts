import { expect, test } from 'vitest';
import { ingots, wealthOf } from '#sandbox/players/wealth';
import { client, playInPage, sandbox } from './playInPage';

playInPage('rich');

const ingotsOf = () => wealthOf(sandbox.player('rich'), ingots);

/** Closes the window of things got, which names this item. */
async function got(item: string): Promise<void> {
  await client.reads(item);
  await client.click('btnConfirm');
}

test('a day is signed, and a code redeemed', async () => {
  await client.click('btnWelfare');
  await client.clickText('第1天');
  await got('金币');
  await client.click('btnCode');
  await client.click('txtInput');
  await client.page.keyboard.type('WANGCHUAN');
  await client.click('btnGetRwd');
  await got('高级召集令');
});

test('a month card is bought with test money; its gift of the day is taken once, also after a reload', async () => {
  await client.page.evaluate(() => probe.open('welfareManager'));
  await client.click('btnMonth');
  const before = ingotsOf();
  await client.click('btnDone1');
  await client.reads('剩余测试储备金');
  await client.click('btnConfirm');
  await client.reads('还可领');
  await client.click('btnGet1');
  await got('元宝');
  await client.reads('已领取');
  expect(ingotsOf() - before).toBe(300 + 100);
  await client.page.reload();
  await client.enterGame();
  await client.click('btnWelfare');
  await client.click('btnMonth');
  await client.reads('已领取');
  expect(client.faults).toEqual([]);
});
