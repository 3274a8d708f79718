/*
 * Takes files away from the page at different moments and checks that it recovers or says what is
 * wrong. Requests are intercepted in the browser, so the sandbox itself keeps running. All tests
 * use one page one after the other, and what a test changes in it must be undone or come last.
 */
import type { Route } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { PageClient } from './PageClient';

let sandbox: Sandbox;
let client: PageClient;

beforeAll(async () => {
  sandbox = await startSandbox();
  client = await PageClient.open(sandbox, '?username=rich');
});

afterAll(async () => {
  await client?.close();
  await sandbox?.close();
});

/** For two seconds no file comes; the connection of the game stays up. */
async function withoutNetwork(act: () => Promise<unknown>): Promise<void> {
  const { page } = client;
  // Requests fail at once here, as they do for a browser that is offline.
  await page.route('**/*', (route) => route.abort('internetdisconnected'));
  await act();
  await page.waitForTimeout(2000);
  // From here on files come again, and what was missed has to be fetched by the page itself.
  await page.unrouteAll();
}

async function cut(route: Route): Promise<void> {
  // The real answer is fetched first and passed on with only the first half of its text.
  const response = await route.fetch();
  const text = await response.text();
  await route.fulfill({ response, body: text.slice(0, text.length / 2) });
}

/** In the page: the buttons that stand there without a picture, and how many have one. */
function buttons(): { lost: string[]; drawn: number } {
  const lost: string[] = [];
  let drawn = 0;
  // The list grows while it is walked, so the loop gets to the children of every visible node. A
  // hidden node is skipped together with all below it.
  const nodes = [...probe.stage.children];
  for (const node of nodes) {
    if (!node.visible) continue;
    nodes.push(...node.children);
    if (!node.name.startsWith('btn')) continue;
    // A button without its picture has no width.
    if (node.width > 0) drawn++;
    else lost.push(node.name);
  }
  return { lost, drawn };
}

const seen = () => client.page.evaluate(buttons);

test('after an outage behind the login the town has all its buttons', async () => {
  await client.shown('btnEnterGame');
  // The program itself must have come before the network goes, since only what follows the login
  // is to be missed.
  await client.page.waitForFunction(() => globalThis.gameTools);
  await withoutNetwork(async () => {
    await client.click('btnEnterGame');
    await client.page.waitForFunction(() => probe.inGame());
  });
  await client.shown('btnBag');
  await expect.poll(seen).toMatchObject({ lost: [], drawn: expect.toSatisfy((n) => n > 20) });
});

test('after an outage at its first opening a window has all its buttons', async () => {
  await client.enterGame();
  // The town's buttons are counted first: more than these must be drawn later, or the window has
  // added none.
  const { drawn } = await seen();
  await withoutNetwork(() => client.page.evaluate(() => gameTools!.open('clanManager')));
  await client.page.waitForFunction(() => gameTools!.isOpen('clanManager'));
  await expect.poll(seen).toMatchObject({ lost: [], drawn: expect.toSatisfy((n) => n > drawn) });
});

test.each([
  ['missing', (route: Route) => route.abort()],
  ['cut', cut],
])('when the first script is %s, the page says so and can be loaded again', async (_, answer) => {
  const { page } = client;
  await page.route(/\.[jt]s(\?|$)/, answer);
  await page.reload();
  const hint = page.getByText('请点击刷新');
  await hint.waitFor();
  // The routes have to go before the click, or the scripts would fail again in the reload.
  await page.unrouteAll();
  await hint.click();
  await client.shown('btnEnterGame');
});

test('a browser that is too old for the program is told so', async () => {
  const { page } = client;
  // This script runs at every later load of the page as well, which is why the test stands last.
  await page.addInitScript(() => {
    CSS.supports = () => false;
  });
  // None of these files can be parsed now, so the message has to appear without them.
  await page.route(/\.[jt]s(\?|$)/, (route) => route.fulfill({ body: 'syntax of tomorrow' }));
  await page.reload();
  await page.getByText('浏览器版本过低').waitFor();
});
