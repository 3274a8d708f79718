import { expect, test } from 'vitest';
import { attack, logsOf } from '#sandbox/players/arenaFights';
import { findBattle } from '#sandbox/players/Records';
import { placeOf, standings } from '#sandbox/players/standings';
import { client, playInPage, sandbox } from './playInPage';

const account = 'rich-fighter';

playInPage(account, { width: 375, height: 667 });

test('a player beats a rival, rises, watches how he was attacked, and looks at the best', async () => {
  const player = sandbox.player(account);
  // Whoever has fought so often need not watch every fight.
  Object.assign(standings.of(player), { fights: 12, points: 1000 });
  const before = placeOf(player);
  await client.page.evaluate(() => gameTools!.open('arenaParPanel'));
  await client.reads('免费挑战');
  // The weakest rival stands first.
  await client.clickIn('listChaPlayer', 250, -172);
  await client.click('btnSkip');
  await client.reads('获得奖励');
  await client.click('btnReturnArena');
  expect(placeOf(player)).toBeLessThan(before);

  attack(player);
  await client.click('btnRecord');
  const [latest] = logsOf(player);
  expect(latest!.resulttype).toBeGreaterThan(1);
  // The latest fight stands first.
  await client.clickIn('listRecord', 243, -363);
  await client.click('btnSkip');
  await client.reads('战 报');
  expect(findBattle(sandbox, latest!.fightindex!)).toMatchObject({ replays: 1 });
  await client.click('btnClose');

  await client.clickText('排 行');
  await client.clickIn('listRank', -177, -257);
  await client.reads('江湖侠客');
  expect(client.faults).toEqual([]);
}, 400_000);
