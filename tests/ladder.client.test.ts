/*
 * Lets an account without a place on the ladder win one, share the fight in the world channel and
 * watch it from there. The page plays the winner, while a guest connected to the same sandbox
 * stands for the others who hear of it.
 */
import { expect, test } from 'vitest';
import { placeOf, recordsOf } from '#sandbox/players/ladderPlaces';
import { findBattle } from '#sandbox/players/Records';
import { Guest } from '#sandbox/testing/Guest';
import { client, playInPage, sandbox } from './playInPage';

const account = 'rich-climber';

playInPage(account, { width: 375, height: 667 });

test('a player wins a place on the ladder, and others read of it and watch the fight', async () => {
  const player = sandbox.player(account);
  await client.page.evaluate(() => gameTools!.open('csManager'));
  await client.click('btnLadder');
  await client.reads('暂未上榜');
  // The one with the lowest place stands there.
  await client.click('box4');
  await client.click('btnCha');
  await client.click('btnSkip');
  await client.reads('获得奖励');
  expect(placeOf(player)).toBeGreaterThan(0);
  await client.click('btnReturnArena');

  await client.click('btnReport');
  await client.reads('进攻胜利');
  // The guest has to be there before the fight is shared, or the message would pass him by.
  const reader = new Guest(sandbox, 'rich-reader');
  await client.click('btnShare');
  await client.clickText('世界频道');
  const [report] = recordsOf(player);
  await expect
    .poll(() => reader.heard)
    .toContainEqual([
      '31.35',
      expect.objectContaining({ srcname: 's1.rich-climber', rec: report }),
    ]);

  // Whoever has shared it reads it too.
  await client.page.evaluate(() => gameTools!.open('chatManager'));
  await client.clickText('跨服天梯对战录像分享');
  await client.click('btnSkip');
  await client.reads('聊 天');
  // The fight was watched once, from the chat, and the sandbox has counted that.
  expect(findBattle(sandbox, report!.recordid!)).toMatchObject({ replays: 1 });
  expect(client.faults).toEqual([]);
}, 400_000);
