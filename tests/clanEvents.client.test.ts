/*
 * Two players of one sandbox, each in a page of their own, meet through their clan: a red bag
 * passes from one to the other, a foe is attacked, and the fight with the boss is watched. The
 * clock is set before either page logs in, and the three tests then share the pages and the
 * sandbox. Clicks go through the pages, while results are checked partly on the other page and
 * partly in the sandbox's own state.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { clanWars } from '#sandbox/clanWar/ClanWar';
import { isOpen, rounds } from '#sandbox/clanWar/schedule';
import { clans } from '#sandbox/players/clans';
import { redBagsOf } from '#sandbox/players/redBags';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { clock } from '#sandbox/time/Clock';
import { PageClient } from './PageClient';

const size = { width: 375, height: 667 };

let sandbox: Sandbox;
let sender: PageClient;
let member: PageClient;

async function enter(account: string): Promise<PageClient> {
  const client = await PageClient.open(sandbox, `?username=${account}`, size);
  await client.enterGame();
  return client;
}

/** Opens a window from that of the clan. */
async function open(client: PageClient, button: string): Promise<void> {
  await client.page.evaluate(() => probe.open('clanManager'));
  await client.click(button);
}

beforeAll(async () => {
  sandbox = await startSandbox();
  // One move leads to the end of the current round, and what follows may be closed too, hence the
  // loop. It must come before the logins, so that both pages start while the battle is open.
  while (!isOpen()) clock.move(rounds.ends - clock.now);
  sender = await enter('rich');
  member = await enter('t1');
});

afterAll(async () => {
  // If the setup fails halfway, the later variables are still undefined; the optional calls let
  // the rest be closed nonetheless.
  await sender?.close();
  await member?.close();
  await sandbox?.close();
});

test('a red bag is paid for, sent, and grabbed by another member', async () => {
  // The member's window is open before the bag exists, so the bag has to appear there without
  // reopening.
  await open(member, 'btnRedBag');
  await member.click('item1');
  await open(sender, 'btnRedBag');
  await sender.clickText('6元发红包');
  await sender.clickText('确定');
  // The name stands on the bag.
  await member.clickText('s1.rich');
  await member.reads('恭喜你抢到了红包');
  const owner = sandbox.player('rich');
  // Others of the clan send some too.
  const bag = redBagsOf(clans.of(owner)!).all.find((one) => one.sender === owner)!;
  expect(bag.grabs.has(sandbox.player('t1'))).toBe(true);
});

test('somebody of the opposing clan is attacked', async () => {
  const camp = clanWars.of(sandbox).campOf(clans.of(sandbox.player('rich'))!)!;
  // The weakest one stands at the top.
  const [first] = camp.foe!.posts.reverse();
  // Starting from 0, the one victory below must bring exactly the 1 star expected at the end.
  first!.stars = 0;
  await open(sender, 'btnClanBattle');
  await sender.click('btnEnterBF');
  await sender.click('item1');
  // The offset counts from the middle of the list: 100 to the left and 330 up, towards its top.
  await sender.clickIn('listMember', -100, -330);
  await sender.click('btnChlgSimple');
  await sender.shown('labRound');
  await sender.click('btnSkip');
  await sender.click('btnConfirm');
  await sender.shown('btnEnterBF');
  expect(first!.stars).toBe(1);
});

test('who fights the boss of the clan stands before the others', async () => {
  await open(member, 'btnBoss');
  await open(sender, 'btnBoss');
  await sender.click('btnChlg');
  await sender.shown('labTargetHP');
  await member.reads('s1.rich');
  expect([...sender.faults, ...member.faults]).toEqual([]);
});
