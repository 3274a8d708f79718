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
  // The home screen shows before the game's own connection is there; the ingots come through it.
  await client.reads('888');
});

afterAll(async () => {
  await client?.close();
  await sandbox.close();
});

const session = () => sandbox.player('t1').session;

test('a lost connection is made anew, and play goes on', async () => {
  const lost = session()!;
  lost.drop();
  await client.shown('diaoxian');
  await expect.poll(() => session() !== lost && session(), { timeout: 30_000 }).toBeTruthy();
  await client.click('btnBag');
  await client.shown('listItems');
  expect(client.faults).toEqual([]);
});

test('a login on another device ends the game until it is loaded again', async () => {
  sandbox.player('t1').send('1.16', 'stNoticeLoginOther');
  await client.reads('你的账号已在其他设备登陆');
  await client.click('sureBtn');
  await client.shown('btnEnterGame');
});
