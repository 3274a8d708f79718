/*
 * Goes through the login as a player without a name in the address does, and checks what the page
 * shows and asks for on the way. The first and the last test share one client and sandbox; the one
 * about the late picture opens a tab of its own on that sandbox.
 */
import sharp from 'sharp';
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { openTab } from './openTab';
import { PageClient } from './PageClient';

let sandbox: Sandbox;
let client: PageClient;

beforeAll(async () => {
  sandbox = await startSandbox();
  client = await PageClient.open(sandbox);
});

afterAll(async () => {
  // The client is undefined if the start failed before it was opened.
  await client?.close();
  await sandbox.close();
});

test('a player gets from the loading screen over the choice of a server into the game', async () => {
  await client.shown('denglu4');
  await client.click('labSelectOthers');
  await client.click('btnRec');
  await client.clickText('远岫');
  await client.click('btnEnterGame');
  const isIn = () => client.page.evaluate(() => probe.inGame());
  await expect.poll(isIn, { timeout: 60_000 }).toBe(true);
  const entered = sandbox.webRequests.find(({ path }) => path === '/SendAccountLogin.php');
  expect(entered?.query.get('serverid')).toBe('44');
  expect(client.faults).toEqual([]);
});

test('a picture that comes late keeps nothing else from the player', async () => {
  const { page, close } = await openTab('about:blank');
  // The handler neither answers nor aborts, so the request for this picture stays open for good.
  await page.route('**/dl_di.jpg', () => {});
  // The load event would wait for the picture that never comes.
  await page.goto(sandbox.address, { waitUntil: 'commit' });
  // This is the lower half of the page, 667 of its 1334 pixels.
  const clip = { x: 0, y: 667, width: 750, height: 667 };
  const brightest = async () => {
    const { channels } = await sharp(await page.screenshot({ clip })).stats();
    return channels[0]!.max;
  };
  await expect.poll(brightest, { timeout: 60_000, interval: 500 }).toBeGreaterThan(200);
  await close();
});

test("the notice board's markup reaches no page", async () => {
  const isAsked = () =>
    sandbox.webRequests.some(({ path }) => path === '/notice/PELLAM_notice.php');
  // Until the notice has been asked for, its absence from the page would prove nothing.
  await expect.poll(isAsked, { timeout: 60_000 }).toBe(true);
  const markup = await client.page.evaluate(() => document.documentElement.outerHTML);
  expect(markup).not.toContain('stranger');
});
