/*
 * Drives the screen for choosing a server through a test client and a sandboxed server, both
 * started once. The tests share that one screen and depend on their order: a later one goes on
 * with the list, the section or the chosen server that an earlier one left behind. Only the table
 * of state pictures at the end works without the screen.
 */
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import type { Button } from '#engine';
import { Feature } from '#sandbox/Feature';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import type { ServerRecord } from '#src/game/bry/login/business/ServerRecord';
import type { denglu2UI } from '#src/gamePlay/ui/login/denglu2UI';
import { TestClient } from '#tests/TestClient';

let sandbox: Sandbox;
let client: TestClient;
let screen: denglu2UI;

beforeAll(async () => {
  sandbox = await startSandbox({ client: false });
  client = await TestClient.start(sandbox, 't1');
  await client.until(() => client.find('denglu2') !== null);
  screen = client.find<denglu2UI>('denglu2')!;
});

afterAll(() => {
  client.stop();
  return sandbox.close();
});

/** Ids of the servers that the player can pick, as they stand in the list. */
function offered(): number[] {
  return (screen.listSrvs.array as ServerRecord[]).map(({ id }) => id);
}

function sectionNames(): string[] {
  return screen.listSrvSecs.cells.map((cell) => (cell.childByName('btnSrvSec') as Button).label);
}

test('sections begin with the newest servers', async () => {
  await client.tap('labSelectOthers');
  // Sixty servers at twenty to a section make three, and the label of page 3 counts from (3 - 1) *
  // 20 + 1 = 41 to 60.
  expect(sectionNames()).toEqual(['41~60服', '21~40服', '1~20服']);
  expect(offered()).toEqual([1]);
});

test('the recommended servers are asked for every time, the recent ones never', async () => {
  const asked = () => sandbox.webRequests.filter(({ path }) => path === '/serverlist.php').length;
  const before = asked();
  for (let times = 1; times <= 2; times++) {
    await client.tap('btnRec');
    // The tap returns before the answer is in. The exact count also proves that the tap on
    // btnCurrent in the round before sent no request.
    await client.until(() => asked() === before + times && offered().length === 5);
    expect(offered()).toEqual([45, 44, 43, 42, 41]);
    await client.tap('btnCurrent');
    expect(offered()).toEqual([1]);
  }
});

test.each([
  ['an answer', ''],
  ['a failure', 'no list'],
])('%s that comes after another choice is not shown', async (_name, answer) => {
  const lists = sandbox.pages['/serverlist.php']!;
  // This text cannot be read as a list, so the request takes the path of a failure, with the text
  // itself as its alert.
  if (answer) sandbox.add(new Feature().onWeb('/serverlist.php', () => answer));
  const { network, page } = await import('#engine');
  const alert = vi.spyOn(page, 'alert').mockImplementation(() => {});
  const { fetch } = network;
  let bring = () => {};
  const late = new Promise<void>((resolve) => {
    bring = resolve;
  });
  // Holds the answer back until bring is called, so that btnCurrent is chosen while the request of
  // btnRec is still under way.
  network.fetch = async (url, init) => {
    await late;
    return fetch(url, init);
  };
  await client.tap('btnRec');
  await client.tap('btnCurrent');
  network.fetch = fetch;
  bring();
  const { TokenLoginView } = await import('./TokenLoginView');
  // Asked after the held request is released, this gives the late answer time to arrive before the
  // list is checked. It ends on success and on failure alike.
  await new Promise<unknown>((done) => {
    TokenLoginView.querySrvList('rec', done, () => done(null));
  });
  expect(offered()).toEqual([1]);
  // The test's own question may fail.
  expect(alert.mock.calls).toEqual(answer ? [[answer]] : []);
  alert.mockRestore();
  sandbox.add(new Feature().onWeb('/serverlist.php', lists));
});

test('a server from a section becomes the one to enter, also when it is picked again', async () => {
  // Index 2 is page 1 with the servers 1 to 20, index 1 is page 2 with 21 to 40; the highest id
  // stands on top.
  for (const [section, newest] of [
    [2, 20],
    [1, 40],
  ] as const) {
    screen.listSrvSecs.selectedIndex = section;
    await client.until(() => offered()[0] === newest);
    expect(screen.listSrvs.scrollBar.value).toBe(0);
    // Leaves the list scrolled down, so that the next round can show that a new section starts at
    // the top.
    screen.listSrvs.scrollTo(19);
  }
  expect([screen.btnRec.selected, screen.btnCurrent.selected]).toEqual([false, false]);
  // Index 7 of the section 21 to 40 is server 33. The second round works only because picking
  // clears the selection.
  for (const index of [7, 7]) {
    screen.boxSelector.visible = true;
    screen.listSrvs.selectedIndex = index;
    expect([screen.labName.text, screen.boxSelector.visible]).toEqual(['星河', false]);
  }
});

test('a closed server refuses, and a developer can set the zone', async () => {
  // The server to enter is still the one picked in the test before.
  await client.tap('btnEnterGame');
  expect(await client.boxText()).toBe('服务器已关闭，请关注游戏公告或官网通知');
  await client.tap('btnConfirm');
  screen.listSrvs.selectedIndex = 0;
  // The field keeps 15 without the letter. That number becomes the sid, while the picked server
  // stays 40.
  screen.inputSrvID.edit('1x5');
  await client.tap('btnEnterGame');
  await client.posted('loginOK');
  const { LoginInfo } = await import('#src/game/bry/login/business/LoginInfo');
  expect([LoginInfo.srvCfg!.id, LoginInfo.sid]).toEqual([40, 15]);
});

test.each([
  [0, 2],
  [1, 1],
  [2, 2],
  [3, 1],
  [5, 3],
  [9, 4],
  [12, 4],
])('the state %d has picture %d', async (state, picture) => {
  const { SrvItem } = await import('./SrvItem');
  const server = { state } as ServerRecord;
  expect(SrvItem.getSrvStateRes(server)).toBe(`ui/denglu/art_fu${picture}.png`);
});
