import { beforeAll, expect, test } from 'vitest';
import { client, playInPage } from './playInPage';

playInPage('t1');

beforeAll(async () => {
  await client.click('btnBag');
});

/** Taps the first item of the list and waits for its tip. */
async function tapFirst(): Promise<void> {
  await client.clickIn('listItems', -285, -324);
  await client.shown('boxItem');
}

test('a box is opened; what was in it is shown and in the bag', async () => {
  await tapFirst();
  await client.reads('新手礼包');
  await client.click('btnUse');
  await client.reads('召集令');
  await client.click('btnConfirm');
  await client.reads('10/80');
  expect(client.faults).toEqual([]);
});

test('fragments become a hero', async () => {
  await client.click('item2');
  await client.reads('52/50');
  await tapFirst();
  await client.click('btnComp');
  await client.shown('gongxihuode');
});
