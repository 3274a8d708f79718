import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { PageClient } from './PageClient';

const size = { width: 375, height: 667 };

let sandbox: Sandbox;
let ann: PageClient;
let bob: PageClient;

async function enter(account: string): Promise<PageClient> {
  const client = await PageClient.open(sandbox, `?username=${account}`, size);
  await client.enterGame();
  await client.click('btnChat');
  await client.shown('inputWords');
  return client;
}

/** Types as an input method does: letters first, then the words that they stand for. */
async function say(client: PageClient, words: string): Promise<void> {
  const keyboard = await client.page.context().newCDPSession(client.page);
  await client.click('inputWords');
  const half = { text: 'nihao', selectionStart: 5, selectionEnd: 5 };
  await keyboard.send('Input.imeSetComposition', half);
  await keyboard.send('Input.insertText', { text: words });
  await client.click('btnSend');
}

beforeAll(async () => {
  sandbox = await startSandbox();
  ann = await enter('ann');
  bob = await enter('bob');
});

afterAll(async () => {
  await ann?.close();
  await bob?.close();
  await sandbox?.close();
});

test('what one player says all can read, and somebody answers', async () => {
  await say(ann, '你好 <b>江湖</b>');
  await ann.reads('你好 <b>江湖</b>');
  await bob.reads('你好 <b>江湖</b>');
  await ann.reads('少侠说得在理！');
});

test('a private line that comes while the window is closed is marked', async () => {
  await ann.click('btnClose');
  const line = { btChatType: 1, szName: '甲', dwSrcOnlyId: 5, szChatMsg: '在吗？' };
  sandbox.player('ann').send('2.9', 'stCretChat', line);
  await ann.click('btnChat');
  await ann.shown('tip3');
  await ann.click('item3');
  await ann.reads('你好呀，要不要加个好友？');
  expect([...ann.faults, ...bob.faults]).toEqual([]);
});
