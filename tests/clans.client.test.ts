/*
 * The master of a clan and a player without one go through a membership from application to
 * departure, each in a page of his own. The setup puts the clan into the sandbox and makes its
 * master join before he logs in. The tests run in order on the same two pages; the later ones
 * first make sure of the membership, so they also work when the first has not admitted the
 * newcomer. Many steps wait on one page for what was done on the other, which shows that the
 * change was sent there.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { clanHappenings } from '#sandbox/players/clanHappenings';
import { sendClan, sendMembership } from '#sandbox/players/clanMessages';
import { allClans, type Clan, clans, jobs, join, newClan } from '#sandbox/players/clans';
import { ingots, wealthOf } from '#sandbox/players/wealth';
import type { Sandbox } from '#sandbox/Sandbox';
import { startSandbox } from '#sandbox/startSandbox';
import { PageClient } from './PageClient';

const size = { width: 375, height: 667 };
const name = '听潮小筑';

let sandbox: Sandbox;
let clan: Clan;
let master: PageClient;
let newcomer: PageClient;

const open = (client: PageClient, window: string) =>
  client.page.evaluate((manager) => probe.open(manager), window);

async function enter(account: string): Promise<PageClient> {
  const client = await PageClient.open(sandbox, `?username=${account}`, size);
  await client.enterGame();
  return client;
}

async function type(client: PageClient, field: string, words: string): Promise<void> {
  await client.click(field);
  await client.page.keyboard.insertText(words);
}

/** Makes the newcomer a member, unless he has been admitted already. */
function beMember(): void {
  // Without the check, a player admitted by the first test would join a second time. The two
  // messages tell his open page of the membership; the master needs none in the setup, as he logs
  // in after joining.
  const player = sandbox.player('alone');
  if (clans.of(player)) return;
  join(player, clan);
  sendMembership(player);
  sendClan(player);
}

beforeAll(async () => {
  sandbox = await startSandbox();
  // Residents who apply later would stand above the newcomer.
  clanHappenings.splice(0);
  // With approval set, an application waits until the master agrees to it. The first test reads
  // the tags of the last text literally, so they must reach the page as plain words and not as
  // markup.
  clan = { ...newClan(50, name, '<b>喝茶</b>'), approval: true };
  allClans.of(sandbox).set(clan.id, clan);
  join(sandbox.player('rich'), clan, jobs.master);
  master = await enter('rich');
  newcomer = await enter('alone');
});

afterAll(async () => {
  await master?.close();
  await newcomer?.close();
  await sandbox?.close();
});

test('a newcomer finds a clan, is admitted, and is heard by its members', async () => {
  await open(newcomer, 'ClanListPanel');
  await newcomer.click('item2');
  // Two of the four characters of the clan's name are enough for the search.
  await type(newcomer, 'iSearch', '听潮');
  await newcomer.click('btnSearch');
  await newcomer.clickText('申 请');
  await newcomer.reads('取 消');
  await open(master, 'clanManager');
  await master.click('btnMember');
  await master.click('btnApp');
  await master.reads('s1.alone');
  await master.click('btnYes');
  // The newcomer has opened nothing since applying, so this text appears because the admission
  // reached his page.
  await newcomer.reads('<b>喝茶</b>');

  await open(master, 'chatManager');
  await master.click('item4');
  await open(newcomer, 'chatManager');
  await newcomer.click('item4');
  await type(newcomer, 'inputWords', '大家好');
  await newcomer.click('btnSend');
  await master.reads('大家好');
});

test('a price that another member has raised meanwhile is asked about anew', async () => {
  beMember();
  // Both pages show the same question before either answers, so the newcomer's price is out of
  // date once the master has confirmed.
  for (const client of [newcomer, master]) {
    await open(client, 'clanBossManager');
    await client.click('btnBuff');
    await client.reads('元宝提升全会伤害提升BUFF');
  }
  await master.click('btnConfirm');
  await master.reads('升 级');
  const player = sandbox.player('alone');
  // Taken after the master's purchase and before the newcomer's click. His outdated confirmation
  // must bring up the new price, 150, and leave this sum untouched.
  const before = wealthOf(player, ingots);
  await newcomer.reads('升 级');
  await newcomer.click('btnConfirm');
  await newcomer.reads('150');
  expect(wealthOf(player, ingots)).toBe(before);
  await newcomer.click('btnCancel');
});

test('the newcomer becomes vice-master, and leaves', async () => {
  beMember();
  await open(master, 'clanManager');
  await master.click('btnMember');
  await master.click('btnOper');
  await master.click('btnjob2');
  // One of two places is taken: the appointment has been made before the newcomer opens the
  // window.
  await master.reads('副族长:1/2');
  await open(newcomer, 'clanManager');
  await newcomer.shown('btnNotice');
  await newcomer.click('btnMember');
  await newcomer.click('btnLeave');
  await newcomer.reads('确 定');
  await newcomer.click('btnConfirm');
  // The window of the clan has to vanish by itself after the departure; opening the list earlier
  // could hide that.
  await newcomer.page.waitForFunction(() => !probe.middleOf('name', 'labMemNum'));
  await open(newcomer, 'ClanListPanel');
  await newcomer.reads('家族列表');
  expect([...master.faults, ...newcomer.faults]).toEqual([]);
});
