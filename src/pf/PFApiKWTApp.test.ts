/*
 * Checks the edition for the publisher's app against a fake native host that writes down what it
 * is asked. The early tests build the edition by hand with their own bridges and a mocked fetch,
 * the later ones start a whole client with the shared host. The list of calls, the user and
 * tellLogin are shared, so the order counts: the last test, for instance, presses the back button
 * through the handler that an earlier start has put on the host.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { NativeHost } from '#engine';
import { changeValue, expToRise, wealthOf } from '#sandbox/players/wealth';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { WealthType } from '#src/gamePlay/proxys/logicImpl/types/WealthType';
import { TestClient } from '#tests/TestClient';

afterAll(() => vi.unstubAllGlobals());

let sandbox: Sandbox;
let client: TestClient;

/**
 * One test changes the openid later; the host writes this object out anew for each login, so the
 * change reaches the next one.
 */
const user = { openid: 'o1', timeStamp: '5', sign: 'sig', channelid: 'c9', antiAddictionStatus: 2 };

/** What the client has asked of the native code. */
const calls: string[] = [];

/** Tells of a login, also of one that the client has not asked for. */
let tellLogin: () => void;

const host: NativeHost = {
  createClass: () => ({
    call: (name, text = '') => calls.push(`${name} ${text}`.trim()),
    callWithBack: (answer, name) => {
      // The device id is answered once and returns early, so that tellLogin always stands for the
      // login.
      if (name === 'getDeviceID') {
        answer('device-7');
        return;
      }
      tellLogin = () => answer(JSON.stringify(user));
      // Publishers may tell of the same login more than once.
      for (const _ of [1, 2]) tellLogin();
    },
  }),
  exit: () => calls.push('closed'),
  onBack: null,
};

/** The levels that the publisher has heard in reports of a type. */
function levels(type: string): number[] {
  // The search relies on type being the first key of the report. What follows the command's name
  // is plain JSON.
  const reports = calls.filter((call) => call.startsWith(`submitInfo {"type":"${type}"`));
  return reports.map((call) => JSON.parse(call.replace('submitInfo ', '')).rolelevel);
}

beforeAll(async () => {
  sandbox = await startSandbox({ client: false });
});

afterAll(() => {
  client.stop();
  return sandbox.close();
});

test('in a plain browser the edition says where it belongs', async () => {
  // No native host is set up yet, so the edition finds itself outside the app and asks for no
  // login.
  client = await TestClient.start(sandbox, 't1', { cver: 'KWT' });
  const { page } = await import('#engine');
  const alerts: string[] = [];
  page.alert = (text) => alerts.push(text);
  await client.posted('startLogin');
  await client.until(() => alerts.length > 0);
  expect(alerts).toEqual(['请在游戏客户端中打开']);
  client.stop();
});

// Each answer fails differently: the empty one is no JSON, "null" has no user, the third has an
// empty openid, and the last is readable but the signature check answers 0.
test.each(['', 'null', '{"openid":""}', '{"openid":"forged"}'])(
  'a login that answers "%s" is none',
  async (told) => {
    const { nativeShell, network, page } = await import('#engine');
    const { LoginInfo } = await import('#src/game/bry/login/business/LoginInfo');
    const { PFApiKWTApp } = await import('./PFApiKWTApp');
    const bridge = { call() {}, callWithBack: (answer: (text: string) => void) => answer(told) };
    // Must be in place before the constructor runs, because the edition creates its bridge there.
    nativeShell.host = { ...host, createClass: () => bridge };
    page.alert = vi.fn();
    vi.spyOn(network, 'fetch').mockImplementation(async () => new Response('0'));
    const login = vi.fn();
    new PFApiKWTApp().initSdkNLogin('', login);
    await expect.poll(() => page.alert).toHaveBeenCalledWith('签名验证错误');
    expect(login).not.toHaveBeenCalled();
    expect(LoginInfo.qid).not.toBe('forged');
  },
);

test('of several logins the last one counts, whenever the answers come, and each account once', async () => {
  const { nativeShell, network, page } = await import('#engine');
  const { LoginInfo } = await import('#src/game/bry/login/business/LoginInfo');
  const { PFApiKWTApp } = await import('./PFApiKWTApp');
  let hear: (text: string) => void = () => {};
  const bridge = {
    call() {},
    // The device id is asked for first and the login second, so hear ends up as the callback of
    // the login.
    callWithBack: (answer: typeof hear) => {
      hear = answer;
    },
  };
  nativeShell.host = { ...host, createClass: () => bridge };
  // Holds each check open under its signature, so that the test can answer them in an order of its
  // own.
  const answers = new Map<string, (answer: Response) => void>();
  vi.spyOn(network, 'fetch').mockImplementation(
    (_url, init) =>
      new Promise((resolve) => answers.set(JSON.parse(String(init!.body)).sign, resolve)),
  );
  const alerts = new Set<string>();
  page.alert = (text) => alerts.add(text);
  page.withdrawAlert = (text) => alerts.delete(text);
  const logins: string[] = [];
  const kit = new PFApiKWTApp();
  kit.initSdkNLogin('', () => logins.push(LoginInfo.qid));
  const tell = (openid: string, sign: string) => hear(JSON.stringify({ openid, sign }));
  const answer = async (sign: string, text = '1') => {
    answers.get(sign)!(new Response(text));
    // Lets the pending promises run, so that the edition has dealt with the answer before the test
    // looks.
    await new Promise((done) => setTimeout(done));
  };

  // Bob is told last and is the account that counts. His check lets him in; ann's, though it
  // succeeds as well, belongs to another account and changes nothing.
  tell('ann', 'a1');
  tell('bob', 'b1');
  await answer('b1');
  await answer('a1');
  expect([logins, LoginInfo.qid]).toEqual([['bob'], 'bob']);
  // Bob is already in. The good b2 only renews his signature without a second login, and the bad
  // b3 raises no alert, since it concerns the account that has entered.
  tell('bob', 'b2');
  tell('bob', 'b3');
  await answer('b2');
  await answer('b3', '0');
  expect([logins, LoginInfo.pfSign, alerts.size]).toEqual([['bob'], 'b2', 0]);
  // Ann has not entered, so her failed check does alert. The good a3 then withdraws the alert and
  // begins her login.
  tell('ann', 'a2');
  await answer('a2', '0');
  expect(alerts.size).toBe(1);
  tell('ann', 'a3');
  await answer('a3');
  expect([logins, alerts.size]).toEqual([['bob', 'ann'], 0]);
  // Logging out forgets what was told. Otherwise the same text with a3 would be dropped as a
  // repetition.
  kit.sdkLogOut();
  tell('ann', 'a3');
  await answer('a3');
  expect(logins).toEqual(['bob', 'ann', 'ann']);
});

test("the publisher's account logs in, and the publisher hears of the role", async () => {
  // Comes before the client starts, so that the edition finds itself inside the app.
  vi.stubGlobal('nativeHost', host);
  client = await TestClient.start(sandbox, 't1', { cver: 'KWT' });
  await client.tap('btnEnterGame');
  await client.posted('loginOK');
  expect(client.find('denglu2')).toBeNull();
  const { LoginInfo } = await import('#src/game/bry/login/business/LoginInfo');
  const { qid, pfSign, channel, verify, imei } = LoginInfo;
  expect([qid, pfSign, channel, verify, imei]).toEqual(['o1', 'sig', 'c9', 2, 'device-7']);
  const { PfApi } = await import('./PfApi');
  // The role is not known when the server is chosen, hence the two "none" and level 0.
  const chosen = {
    type: '1',
    openid: 'o1',
    serverid: 1,
    servername: LoginInfo.srvName,
    roleid: 'none',
    rolename: 'none',
    rolelevel: 0,
  };
  // Questions that wait for an answer go through callWithBack, which records nothing, so the
  // report directly follows init.
  expect(calls.slice(0, 2)).toEqual(['init', `submitInfo ${JSON.stringify(chosen)}`]);
  const player = sandbox.player('o1');
  const level = wealthOf(player, WealthType.LEVEL);
  await client.until(() => levels('3').length > 0);
  // Just enough experience for one level, which must bring a single report of type 4 with level +
  // 1.
  changeValue(player, WealthType.CUR_EXP, expToRise(player));
  await client.until(() => levels('4').length > 0);
  expect([levels('3'), levels('4')]).toEqual([[level], [level + 1]]);
  const { page } = await import('#engine');
  const reload = vi.spyOn(page, 'reload');
  // Before the logout this repeats a known login and is ignored. reloadGame only logs out here;
  // when the same login is told after that, it counts as new and the page loads again.
  tellLogin();
  PfApi.getMe().reloadGame();
  expect(calls.at(-1)).toBe('logout');
  expect(reload).not.toHaveBeenCalled();
  tellLogin();
  await client.until(() => reload.mock.calls.length > 0);
  expect(reload).toHaveBeenCalledOnce();
});

test('each login that fails says so, though the app does not load the page again', async () => {
  client.stop();
  user.openid = 'refuse-1.14-4';
  client = await TestClient.start(sandbox, 't1', { cver: 'KWT' });
  for (const _ of [1, 2]) {
    await client.tap('btnEnterGame');
    expect(await client.boxText()).toBe('密码错误');
    await client.tap('btnConfirm');
    // The box has to be gone before the login is told again, so that the second round starts from
    // the login screen.
    await client.until(() => client.find('tongyongquerenkuang1') === null);
    tellLogin();
  }
});

test('two presses of the back button within two seconds leave the game', async () => {
  const { clock } = await import('#engine');
  // The presses come at 10000, 12000 and 13999. The second is exactly 2000 after the first, which
  // is too late, so it counts as a first press again; the third follows it by 1999 and leaves.
  let time = 10_000;
  clock.source = () => time;
  // Empties the shared list in place, since the host keeps writing to this same array.
  calls.length = 0;
  host.onBack!();
  time += 2000;
  host.onBack!();
  time += 1999;
  host.onBack!();
  const toast = 'toastMsg 再点击一次返回退出游戏';
  expect(calls).toEqual([toast, toast, 'exit', 'closed']);
});
