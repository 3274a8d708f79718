import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { PageClient } from './PageClient';

let sandbox: Sandbox;
let client: PageClient;

beforeAll(async () => {
  sandbox = await startSandbox();
  client = await PageClient.open(sandbox, '?username=rich', { width: 375, height: 667 });
  await client.click('btnEnterGame');
  await client.page.waitForFunction(() => probe.inGame());
});

afterAll(async () => {
  await client?.close();
  await sandbox.close();
});

test('five runes become a better one', async () => {
  await client.page.evaluate(() => probe.open('runeForge'));
  await client.reads('2600/500');
  await client.click('btnAuto');
  await client.reads('成功率: 100%');
  await client.click('btnFruitCom');
  await client.reads('铜战符');
  await client.click('btnConfirm');
  await client.reads('2650/500');
  await client.click('btnClose');
});

test('a hero takes a rune off, and puts on the best', async () => {
  await client.page.evaluate(() => probe.open('cardBagManager'));
  await client.clickIn('listItems', -270, -240);
  await client.click('boxEquip4');
  await client.click('btnMelt');
  await client.reads('符文已取下');
  await client.click('boxEquip4');
  await client.clickIn('listBag', 236, -322);
  await client.reads('符文已戴上');
});

test('its lines are rolled anew and kept', async () => {
  await client.click('boxEquip4');
  await client.click('btnRoll');
  await client.reads('重铸后');
  await client.click('btnRoll');
  await client.click('btnSave');
  await client.reads('【随机属性】');
  expect(client.faults).toEqual([]);
});
