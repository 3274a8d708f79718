import { expect, test } from 'vitest';
import { changeValue, ingots, level, wealthOf } from '#sandbox/players/wealth';
import { client, playInPage, sandbox } from './playInPage';

const account = 'climber';

playInPage(account);

/** Opens the rewards for what is recharged today, and there those for 30 yuan. */
async function openTier(): Promise<void> {
  await client.clickEntrance('btnDayFirst');
  await client.clickText('30元');
}

test('a new level brings a pack, which is bought; the reward for that recharge is taken once', async () => {
  const player = sandbox.player(account);
  changeValue(player, level, 13);
  // The new level is shown first.
  await client.clickText('升级奖励');
  await client.reads('25级礼包');
  const before = wealthOf(player, ingots);
  // The purchase arrives only in part before the connection is lost.
  player.drops.push('9.24');
  await client.click('btnGet');
  await client.reads('剩余测试储备金');
  await client.click('btnConfirm');
  // The VIP level has come with the next login.
  await client.reads('V2');
  expect(wealthOf(player, ingots) - before).toBe(300);

  await openTier();
  await client.click('btnGet');
  await client.click('btnConfirm');
  await client.reads('已领取');
  await client.page.reload();
  await client.enterGame();
  await openTier();
  await client.reads('已领取');
  expect(client.faults).toEqual([]);
}, 400_000);
