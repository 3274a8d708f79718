import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { PageClient } from './PageClient';

const size = { width: 375, height: 667 };

let sandbox: Sandbox;
let ann: PageClient;

beforeAll(async () => {
  sandbox = await startSandbox();
  ann = await PageClient.open(sandbox, '?username=ann', size);
  await ann.click('btnEnterGame');
});

afterAll(async () => {
  await ann?.close();
  await sandbox?.close();
});

test('a letter is read', async () => {
  // The town takes taps a second after it is there; the letters are counted later still.
  await ann.shown('imgTipMail');
  await ann.click('btnMail');
  await ann.click('imgMail');
  await ann.reads('【维护公告】');
  await ann.click('btnClose');
  await ann.click('btnReturn');
});

test('a gift is taken', async () => {
  await ann.click('btnFriend');
  await ann.click('item2');
  await ann.click('btnGetAllGift');
  await ann.reads('礼物数 0');
});

test('a friend accepts a duel', async () => {
  await ann.click('item0');
  await ann.click('imgPort');
  await ann.click('btnCha');
  await ann.reads('/15回合');
  expect(ann.faults).toEqual([]);
});
