import { expect, test } from 'vitest';
import { holdingsIn, holdingsOf } from '#sandbox/players/territories';
import { wealthOf } from '#sandbox/players/wealth';
import { clock } from '#sandbox/time/Clock';
import { client, playInPage, sandbox } from './playInPage';

const account = 'rich-lord';
const area = 2;
const ore = 21;

/** From the middle of the list to the button of its second row. */
const second = [225, -159] as const;

playInPage(account, { width: 375, height: 667 });

test('a player takes a place, and half an hour later collects what it has earned', async () => {
  const player = sandbox.player(account);
  await client.page.evaluate(() => gameTools!.open('csManager'));
  await client.click('btnDomain');
  await client.reads('灵泉别院');
  await client.click('btnFloor');
  await client.clickIn('listArea', ...second);
  await client.reads('青萝谷');
  const held = holdingsIn(sandbox, area).map(({ cell }) => Number(cell.领地位置));
  const free = [1, 2, 3, 4, 5].find((pos) => !held.includes(pos))!;
  await client.click(`box${free - 1}`);
  await client.click('btnCha');
  await client.click('btnAuto');
  await client.click('btnSave');
  await client.click('btnSkip');
  await client.click('btnConfirm');
  await client.reads('青萝谷');
  expect(holdingsOf(player)).toMatchObject([{ cell: { 领地位置: String(free) } }]);

  clock.move(30 * 60);
  await client.click(`box${free - 1}`);
  await client.reads('我的领地');
  const before = wealthOf(player, ore);
  await client.click('btnRwd');
  await expect.poll(() => wealthOf(player, ore) - before).toBeGreaterThanOrEqual(90);
  expect(client.faults).toEqual([]);
}, 400_000);
