import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { PageClient } from './PageClient';

let sandbox: Sandbox;
let client: PageClient;

beforeAll(async () => {
  sandbox = await startSandbox();
  client = await PageClient.open(sandbox);
  await client.click('btnEnterGame');
  await client.click('btnBag');
});

afterAll(async () => {
  await client?.close();
  await sandbox.close();
});

/** Taps the first item of the list and waits for its tip. */
async function tapFirst(): Promise<void> {
  const { x, y } = await client.shown('listItems');
  await client.page.mouse.click(x - 285, y - 324);
  await client.shown('boxItem');
}

test('a box is opened; what was in it is shown and in the bag', async () => {
  await tapFirst();
  await client.reads('新手礼包');
  await client.click('btnUse');
  await client.reads('召集令');
  await client.click('btnConfirm');
  await client.reads('11/60');
  expect(client.faults).toEqual([]);
});

test('fragments become a hero', async () => {
  await client.click('item2');
  await client.reads('52/50');
  await tapFirst();
  await client.click('btnComp');
  await client.shown('gongxihuode');
});
