import { expect, test } from 'vitest';
import { Attr } from '#sandbox/battle/values';
import { battleBonuses } from '#sandbox/players/strength';
import { standingOf } from '#sandbox/tiers/standings';
import { client, playInPage, sandbox } from './playInPage';

const account = 'rich-climber';

playInPage(account, { width: 375, height: 667 });

test('a player sets a team, is matched, wins, rises, and finds the fight in the records', async () => {
  const player = sandbox.player(account);
  const standing = standingOf(player);
  Object.assign(standing, { tier: 1, points: 100 });
  // One blow is enough.
  battleBonuses.push((one) => (one === player ? [{ [Attr.attack]: 1e8 }] : []));
  await client.page.evaluate(() => gameTools!.open('krManager'));
  await client.reads('当前为升段状态，需2场1胜可升段');
  await client.click('btnFmt');
  await client.click('btnAuto');
  await client.click('btnSave');
  await client.reads('阵容已保存');
  await client.click('btnClose');
  await client.click('btnFindTarget');
  await client.reads('跳过战前布局');
  await client.click('btnFindTarget');
  await client.clickText('立刻挑战');
  await client.reads('精英积分：100');
  expect(standing).toMatchObject({ tier: 2, fights: 1, wins: 1 });
  await client.click('btnBack2Sys');
  await client.clickText('领取');
  await client.clickText('确定');
  await client.reads('未达成');
  await client.click('btnChlgRcd');
  await client.click('btnDetail');
  await client.reads('1:0');
  expect(client.faults).toEqual([]);
}, 400_000);
