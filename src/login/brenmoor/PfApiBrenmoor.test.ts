/*
 * Plays the login of this channel from the outside: a client runs against a sandbox whose pages
 * stand for the channel, and the tests tap buttons and read message boxes. The sandbox is shared
 * by all tests, while each test has its own client. From the first visit on the order matters, as
 * a later test relies on the guest, the account or the password that an earlier one left behind.
 */
import { afterAll, afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Feature } from '#sandbox/Feature';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import type { denglu3UI } from '#src/gamePlay/ui/login/denglu3UI';
import type { denglu5UI } from '#src/gamePlay/ui/login/denglu5UI';
import { TestClient } from '#tests/TestClient';

let sandbox: Sandbox;
let client: TestClient;

/** The account that has logged in, and what this device remembers of it. */
async function loggedIn(): Promise<{ qid: string; kept: unknown }> {
  // The button to enter the game serves as the sign that the login is through.
  await client.until(() => client.find('btnEnterGame') !== null);
  const { storage } = await import('#engine');
  const { LoginInfo } = await import('#src/game/bry/login/business/LoginInfo');
  return { qid: LoginInfo.qid, kept: storage.getJson('login.cur') };
}

async function start(): Promise<void> {
  client = await TestClient.start(sandbox, '', { cver: 'BRENMOOR' });
}

async function openPanel(): Promise<denglu3UI> {
  await start();
  await client.until(() => client.find('denglu3') !== null);
  return client.find<denglu3UI>('denglu3')!;
}

beforeAll(async () => {
  sandbox = await startSandbox({ client: false });
});

afterEach(() => client.stop());

afterAll(() => sandbox.close());

test('without the address of the accounts nothing about them is sent to the page', async () => {
  client = await TestClient.start(sandbox, '', { cver: 'BRENMOOR', testRechargeHost: '' });
  const { network } = await import('#engine');
  const fetch = vi.spyOn(network, 'fetch');
  // Without a base address the request fails before anything is sent, and the player sees the
  // usual offer to try again.
  expect(await client.boxText()).toBe('创建游客账号失败，请重试');
  expect(fetch.mock.calls.filter(([url]) => url.includes('register'))).toEqual([]);
});

// The following tests follow one player.

test('on the first visit a guest is made, as soon as the channel names one', async () => {
  const page = '/zvrAPI/tapPay/register.php';
  const answer = sandbox.pages[page]!;
  // Four answers that must all count as failures: an error code without a message, a JSON null, a
  // success without an account and a success whose account has no id.
  const failures = [{ errCode: 7 }, 'null', { errCode: 0 }, { errCode: 0, userInfo: {} }];
  sandbox.add(new Feature().onWeb(page, () => failures.shift()));
  await start();
  // Each request takes one entry, so 3, 2, 1 and 0 are left as the boxes appear. At 0 the usual
  // answer is put back before the tap, and the fifth request succeeds.
  for (let left = 3; left >= 0; left--) {
    await client.until(() => failures.length === left);
    expect(await client.boxText()).toBe('创建游客账号失败，请重试');
    if (left === 0) sandbox.add(new Feature().onWeb(page, answer));
    await client.tap('btnConfirm');
  }
  const { qid, kept } = await loggedIn();
  expect(kept).toMatchObject({ openid: qid, guest: 'true' });
  expect(client.find('denglu3')).toBeNull();
});

test('on the next visit the guest can go on with an account of the channel', async () => {
  const panel = await openPanel();
  const guest = panel.labGuestID.text;
  expect(guest).toMatch(/^YKZH\d+$/);
  await client.tap('btnRegBind');
  await client.until(() => client.find('denglu5') !== null);
  const { inID, inPwd, inPwdAgain, checkPwdAgainTip } = client.find<denglu5UI>('denglu5')!;
  // The least length is 8: "mist" has 4 characters and "secret1" has 7, so each is refused, while
  // "mistymount" and "secret12" pass. Each row gets one check further than the row before it.
  const tries = [
    ['mist', 'secret12', 'secret12', '用户名过短'],
    ['mistymount', 'secret1', 'secret1', '密码过短'],
    ['mistymount', 'secret12', 'secret13', '两次输入密码不一致'],
    ['mistymount', 'secret12', 'secret12', '注册及绑定成功'],
  ] as const;
  for (const [id, pwd, again, answer] of tries) {
    inID.edit(id);
    inPwd.edit(pwd);
    inPwdAgain.edit(again);
    // The repeated password is edited last, so its mark compares the final values of both fields.
    expect(checkPwdAgainTip.selected).toBe(pwd !== again);
    await client.tap('btnRegNBind');
    expect(await client.boxText()).toBe(answer);
    await client.tap('btnConfirm');
  }
  const { qid, kept } = await loggedIn();
  // A guest's name and id are made from the same number, so YKZH123 has the id g123. Finding that
  // id again proves that the account goes on as the same guest.
  expect(qid).toBe(guest.replace('YKZH', 'g'));
  // The match is exact, so a password among the kept fields would fail the test.
  expect(kept).toEqual({ account: 'mistymount', openid: qid, guest: 'false' });
});

test('the account asks for its password, which stays out of what the device keeps', async () => {
  const panel = await openPanel();
  expect([panel.boxGuest.visible, panel.inputID.text]).toEqual([false, 'mistymount']);
  const { credentials } = await import('#engine');
  const saved: string[] = [];
  // Stands in for the platform's store and collects account and password in one flat list.
  credentials.save = async (...pair) => void saved.push(...pair);
  panel.inputPwd.edit('secret99');
  await client.tap('btnLoginAsUser');
  expect(await client.boxText()).toBe('账号或密码错误');
  await client.tap('btnConfirm');
  panel.inputPwd.edit('secret12');
  expect(panel.checkRememberPwd.visible, 'no password manager here').toBe(false);
  // The box is hidden here, so it is set directly to reach the path that saves the password.
  panel.checkRememberPwd.selected = true;
  await client.tap('btnLoginAsUser');
  // A second tap while the first login is under way must not lead to a second one, hence the
  // single notice expected below.
  await client.tap('btnLoginAsUser');
  const { kept } = await loggedIn();
  expect(client.notices.filter((name) => name === 'RestLogin')).toHaveLength(1);
  expect(kept).toMatchObject({ account: 'mistymount', rememberPwd: true });
  expect(JSON.stringify(kept)).not.toContain('secret12');
  expect(saved).toEqual(['mistymount', 'secret12']);
});

// A code written as text counts like a number, and the numeric id 77 comes out as "77". A refusal
// with a message shows that message; a success without an account and an empty answer both show
// the general network error.
test.each([
  [{ errCode: '0', userInfo: { account: 'mistymount', openid: 77, guest: 'false' } }, '77'],
  [{ errCode: '9', errMsg: '账号已冻结' }, '账号已冻结'],
  [{ errCode: 0, userInfo: {} }, '网络异常，请稍后再试'],
  [null, '网络异常，请稍后再试'],
])('to a login the channel answers %j', async (answer, outcome) => {
  const page = '/zvrAPI/tapPay/login.php';
  const usual = sandbox.pages[page]!;
  sandbox.add(new Feature().onWeb(page, () => JSON.stringify(answer)));
  const panel = await openPanel();
  panel.inputPwd.edit('secret12');
  await client.tap('btnLoginAsUser');
  if (outcome === '77') expect((await loggedIn()).qid).toBe(outcome);
  else expect(await client.boxText()).toBe(outcome);
  // The sandbox outlives the test, so the usual page has to be put back for those that follow.
  sandbox.add(new Feature().onWeb(page, usual));
});

test('a guest is asked before an account takes its place', async () => {
  const panel = await openPanel();
  // This label shows that the last login was with an account; for a guest the button would read
  // differently.
  expect(panel.btnReturnGuest.label).toBe('游客登录');
  await client.tap('btnReturnGuest');
  const guest = await loggedIn();
  // Ends the first visit by hand, because openPanel() starts another client and the clean-up after
  // the test stops only the latest.
  client.stop();
  const { inputID, inputPwd } = await openPanel();
  await client.tap('btnUserLogin');
  inputID.edit('mistymount');
  inputPwd.edit('secret12');
  await client.tap('btnLoginAsUser');
  expect(await client.boxText()).toBe('不进行绑定的游客账号将被清除');
  await client.tap('btnConfirm');
  expect((await loggedIn()).qid).not.toBe(guest.qid);
});

test("in the app the page's login is asked for until it comes", async () => {
  const bridge = { call() {}, callWithBack() {} };
  // Makes the game believe that it runs inside the app, where the login parameters are fetched
  // before any panel is shown.
  vi.stubGlobal('nativeHost', { createClass: () => bridge, exit() {}, onBack: null });
  const address = sandbox.pages['/loginParam.php']!;
  // An empty answer has no question mark and is therefore not taken as an address with parameters.
  sandbox.add(new Feature().onWeb('/loginParam.php', () => ''));
  await start();
  expect(await client.boxText()).toBe('获取登录参数失败，请重试');
  sandbox.add(new Feature().onWeb('/loginParam.php', address));
  await client.tap('btnConfirm');
  await client.until(() => client.find('denglu3') !== null);
  vi.unstubAllGlobals();
});
