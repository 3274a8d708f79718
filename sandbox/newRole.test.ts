/*
 * Leads a new role through the first twelve quests and uses up each reward on the way, to see that
 * these alone raise the level far enough for the last building.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import { bags } from './players/bags';
import { type Deed, deeds } from './players/deedKinds';
import { reached } from './players/deeds';
import { level, wealthOf } from './players/wealth';
import type { Sandbox } from './Sandbox';
import { startSandbox } from './startSandbox';
import { rowsOf } from './tables';
import { Guest } from './testing/Guest';

/** What opens the last building of the town. */
const lastBuilding = 26;

/** The quest whose reward leads there. */
const lastQuest = 12;

const quests = rowsOf('mydb_task_tbl');
const deedNames = Object.keys(deeds) as Deed[];

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox({ client: false });
});

afterAll(() => sandbox.close());

test('a new role rises by what its quests bring until the whole town is open', () => {
  const guest = new Guest(sandbox, 'new');
  const { player } = guest;
  const useAll = () => {
    // Goes through a copy, as using items changes the bag.
    for (const { i64ItemID, dwCount } of [...bags.of(player).values()]) {
      guest.ask('3.26', 'stBatchUseItem', { nItemID: i64ItemID, nItemNum: dwCount });
    }
  };
  guest.ask('1.9', 'stCreatePlayerCmd', { name: '李四', sex: 1 });
  guest.ask('9.3', 'stQuestFinish', { taskid: 1 });
  // Finishing a quest too early must be refused; the same quest succeeds in the loop below.
  expect(guest.heard).toMatchObject([['2.6', { maincmd: 9, subcmd: 4, code: 2 }]]);
  useAll();
  guest.ask('3.43', 'stQueryUsePiece', { pieceid: 301203, count: 1 });
  for (let taskid = 1; taskid <= lastQuest; taskid++) {
    useAll();
    const { 额外参数1: counted, 任务完成条件: wanted } = quests.get(taskid)!;
    // Quests name their deed by number, so the name is looked up backwards.
    const deed = deedNames.find((name) => deeds[name] === Number(counted))!;
    // Levels are never set by hand: a quest that asks for one passes only if earlier rewards
    // brought it.
    if (deed !== 'level') reached(player, deed, Number(wanted));
    guest.ask('9.3', 'stQuestFinish', { taskid });
    expect(guest.heard.at(-1)).toMatchObject(['2.6', { code: 0, parm2: taskid }]);
  }
  useAll();
  expect(wealthOf(player, level)).toBeGreaterThanOrEqual(lastBuilding);
});
