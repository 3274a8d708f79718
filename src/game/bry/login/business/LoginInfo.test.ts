/*
 * Checks how LoginInfo reads an address and what it derives from it for account, server and page.
 * LoginInfo and Framework keep their state from one test to the next, so the order counts: the
 * first test expects initial values and has to run before a query is parsed.
 */
import { beforeEach, expect, test } from 'vitest';
import { page } from '#engine';
import { Framework } from '#src/vemo/framework/Framework';
import { Logger } from '#src/vemo/tools/log/Logger';
import { LoginInfo } from './LoginInfo';
import type { ServerRecord } from './ServerRecord';

// Parsing a text without a query writes a fatal entry to the log, which would clutter the test
// output.
beforeEach(() => {
  Logger.getMe().level = 'OFF';
});

test('a text without a query leaves the page values alone', () => {
  LoginInfo.parseInfo('username=t1');
  expect([LoginInfo.qid, LoginInfo.sign, LoginInfo.giftID]).toEqual(['', 'empty', 0]);
});

test.each([
  ['?username=t1&gameid=&giftID=&test=1', { qid: 't1', appID: '0', giftID: 0, test: true }],
  ['http://h/?gameid=7&giftID=12&test=true', { qid: '', appID: '7', giftID: 12, test: false }],
  ['?cm=2&subchannel=', { verify: 2, sub_channel: '0', giftID: Number.NaN, ext: '' }],
])('%s', (url, expected) => {
  LoginInfo.parseInfo(url);
  // Spreading the class copies its static fields; getters are not enumerable and so stay out.
  expect({ ...LoginInfo }).toMatchObject(expected);
});

test('the account name has the device in front when the settings say so', () => {
  LoginInfo.parseInfo('?username=abc');
  // Has to follow parseInfo, which sets mpf from the device.
  LoginInfo.mpf = 1;
  expect(LoginInfo.qidWithOS).toBe('abc');
  Framework.getInstance().setProperty('system.uidWithOS', 'true');
  expect(LoginInfo.qidWithOS).toBe('1_abc');
});

test.each([
  [{ id: 7, name: '', mpf: '2' }, '苹果7服'],
  [{ id: 7, name: '', mpf: 1 }, '安卓7服'],
  [{ id: 7, name: '', mpf: 0 }, '7服'],
  [{ id: 7, name: '云海', mpf: 1 }, '云海'],
])('the server %o is shown as %s', (record, name) => {
  LoginInfo.srvCfg = record as ServerRecord;
  expect(LoginInfo.srvName).toBe(name);
  expect(LoginInfo.sid).toBe(7);
});

test.each([
  ['https://h/', true],
  ['http://h/?gameURL=https://other/', false],
])('the page %s is secure: %s', (href, secure) => {
  page.window = { location: { href } } as Window;
  // The empty text has no query, yet isHttps is set from the page before parseInfo returns early.
  LoginInfo.parseInfo('');
  expect(LoginInfo.isHttps).toBe(secure);
});
