import { afterAll, beforeAll, expect, test } from 'vitest';
import { bags } from './players/bags';
import { level, wealthOf } from './players/wealth';
import type { Sandbox } from './Sandbox';
import { startSandbox } from './startSandbox';
import { Guest } from './testing/Guest';

/** What opens the last building of the town. */
const lastBuilding = 26;

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox({ client: false });
});

afterAll(() => sandbox.close());

test('a new role rises by what its quests bring until the whole town is open', () => {
  const guest = new Guest(sandbox, 'new');
  const { player } = guest;
  const useAll = () => {
    for (const { i64ItemID, dwCount } of [...bags.of(player).values()]) {
      guest.ask('3.26', 'stBatchUseItem', { nItemID: i64ItemID, nItemNum: dwCount });
    }
  };
  guest.ask('1.9', 'stCreatePlayerCmd', { name: '李四', sex: 1 });
  guest.ask('9.3', 'stQuestFinish', { taskid: 1 });
  expect(guest.heard).toMatchObject([['2.6', { maincmd: 9, subcmd: 4, code: 2 }]]);
  useAll();
  guest.ask('3.43', 'stQueryUsePiece', { pieceid: 301102, count: 1 });
  for (let taskid = 1; taskid <= 5; taskid++) {
    useAll();
    guest.ask('9.3', 'stQuestFinish', { taskid });
    expect(guest.heard.at(-1)).toMatchObject(['2.6', { code: 0, parm2: taskid }]);
  }
  useAll();
  expect(wealthOf(player, level)).toBeGreaterThanOrEqual(lastBuilding);
});
