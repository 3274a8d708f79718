/*
 * Leads a fresh account through the story, the making of a role and the first quests. Each part of
 * the way is one call of press, which gets two expressions to evaluate in the page: where to press
 * and what must appear. They are strings, so that the same loop serves names, texts and the
 * pointing finger.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { roleOf } from '#sandbox/players/roles';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { PageClient } from './PageClient';

type Place = { x: number; y: number } | null;

// What the page is asked for: places in it, or nothing.

const control = (name: string) => `probe.middleOf('name', '${name}')`;
/**
 * The words are put between single quotes in the expression and must contain none themselves.
 */
const text = (words: string) => `probe.middleOf('text', '${words}')`;

/** Milliseconds for each part of the way. */
const patience = 90_000;

let sandbox: Sandbox;
let client: PageClient;

beforeAll(async () => {
  sandbox = await startSandbox();
  client = await PageClient.open(sandbox, '?username=new', { width: 375, height: 667 });
});

afterAll(async () => {
  await client?.close();
  await sandbox.close();
});

/** Presses one place whenever it is there, until the other one can be seen. */
async function press(place: string, goal: string): Promise<void> {
  const { page } = client;
  // The goal is looked for before each press, so nothing more is pressed once it is there. The
  // place is asked for anew each time and may move, as the finger does, or be missing for a while.
  for (const end = Date.now() + patience; Date.now() < end; ) {
    if (await page.evaluate<Place>(goal)) return;
    const at = await page.evaluate<Place>(place);
    if (at) await client.clickAt(at);
    await page.waitForTimeout(100);
  }
  throw new Error(`Nothing led to ${goal}`);
}

test('a new player gets from the story to a role, makes a first partner after a reload, and rises', async () => {
  await client.shown('juqing');
  await press(control('btnSkip'), control('denglu1'));
  await press(control('btnConfirm'), control('zhandou2'));
  // The role has a name of two to five Chinese characters behind its server, as in "s1.".
  expect(roleOf(sandbox.player('new')).szName).toMatch(/^s\d+\.[\u4e00-\u9fa5]{2,5}$/);
  await press('probe.finger()', control('gongxihuode'));
  await client.page.reload();
  await press(control('btnEnterGame'), text('合成一位新伙伴'));
  await press('probe.finger()', text('角色达到3级'));
  await press('probe.finger()', text('3/3'));
  expect(client.faults).toEqual([]);
}, 400_000);
