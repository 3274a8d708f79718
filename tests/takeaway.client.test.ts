import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { client, playInPage, sandbox } from './playInPage';

const account = 'rich-cook';

// Luck brings no order that asks for better heroes than the player has.
const { random } = Math;
beforeAll(() => void vi.spyOn(Math, 'random').mockImplementation(() => random() / 2));
afterAll(() => void vi.restoreAllMocks());

playInPage(account);

test('heroes are sent out with an order, and bring its reward', async () => {
  await client.click('btnAutoHuting');
  await client.click('btnOrder');
  await client.click('btnGet');
  await client.click('btnSendAuto');
  await client.click('btnSend');
  await client.reads('派遣成功');
  await fetch(`${sandbox.address}clock?hours=12`);
  await client.click('btnGetAll');
  await client.clickText('确定');
  await client.shown('btnRefresh');
  expect(client.faults).toEqual([]);
}, 200_000);
