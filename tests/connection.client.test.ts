/*
 * One page plays on while its connection is broken in several ways, and each test checks how the
 * game recovers or ends. The last test has to stay last, since it leaves the shared page at the
 * entrance.
 */
import { expect, test } from 'vitest';
import { sendLetter } from '#sandbox/players/letters';
import { client, playInPage, sandbox } from './playInPage';

playInPage('t1');

/**
 * A function, because a new connection brings another session object.
 */
const session = () => sandbox.player('t1').session;

test.each([
  ['is lost', () => session()!.drop()],
  ['gets out of step', () => session()!.sendRaw(Buffer.from('neither a frame nor a packet'))],
])('a connection that %s is made anew, and play goes on', async (_, fail) => {
  const lost = session();
  fail();
  await client.shown('diaoxian');
  // Holds once there is a session and it is not the lost one; comparing alone would also accept
  // having none.
  await expect.poll(() => session() !== lost && session(), { timeout: 60_000 }).toBeTruthy();
  await client.page.waitForFunction(() => probe.inGame());
  await client.click('btnBag');
  await client.shown('listItems');
  expect(client.faults).toEqual([]);
});

test('a line that has died while the phone slept is replaced, and the open window shows the present state', async () => {
  await client.page.evaluate(() => gameTools!.open('mailManager'));
  await client.reads('初入江湖');
  // The letter is sent after the line has died, so the page can learn of it only through the
  // replacement that the event "online" sets off.
  session()!.fallSilent();
  sendLetter(sandbox.player('t1'), { title: '久别重逢', text: '' });
  await client.page.evaluate(() => window.dispatchEvent(new Event('online')));
  await client.reads('久别重逢');
  await client.click('btnReturn');
});

test('a login on another device ends the game until it is loaded again', async () => {
  sandbox.player('t1').send('1.16', 'stNoticeLoginOther');
  await client.reads('你的账号已在其他设备登陆');
  await client.click('sureBtn');
  await client.shown('btnEnterGame');
});
