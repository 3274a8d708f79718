import { expect, test, vi } from 'vitest';
import onlineRewards from '#sandbox/features/onlineRewards';
import type { Guest } from '#sandbox/testing/Guest';
import { clock } from '#sandbox/time/Clock';
import { SendMsgTools } from '#src/game/bry/render/sysTools/utils/SendMsgTools';
import { FeatureBench } from '#tests/FeatureBench';
import { SysRef } from '../../SysRef';
import { ManagerBase } from '../ManagerBase';
import { OnlineManager } from './OnlineManager';

const setState4Rwd = vi.fn();

class HuntHead extends ManagerBase {
  setState4Rwd = setState4Rwd;
}

const bench = new FeatureBench({ huntHeadManager: HuntHead, onlineManager: OnlineManager }, [
  onlineRewards,
]);
vi.spyOn(SendMsgTools, 'message').mockImplementation(() => {});

let guest: Guest;

/** What the bar of the adventure shows: the text, the reward's id, dot, over. */
const bar = () => {
  const [text, row, tip, over] = setState4Rwd.mock.lastCall!;
  return [text, row?.id, tip, over];
};

const states = () =>
  SysRef.onlineManager.view.listRwd
    .array!.slice(0, 3)
    .map((reward) => (reward!.hasGet ? 'taken' : reward!.canGet ? 'ready' : 'closed'));

/** Time passes here and on the server. */
function pass(seconds: number): void {
  guest.heard = [];
  clock.move(seconds);
  bench.run(seconds * 1000);
}

test('time in the game opens the rewards, each once; a new day begins anew', async () => {
  clock.set('2024-03-06T12:00+08:00');
  guest = bench.play('t1');
  expect(bar()).toEqual(['00:01:00', 1, false, false]);
  await bench.open(SysRef.onlineManager);
  const { listRwd, labTime } = SysRef.onlineManager.view;
  expect(labTime.text).toMatch(/^00:0[01]:\d\d$/);
  pass(61);
  expect([bar(), states()]).toEqual([
    ['领取奖励', 1, true, false],
    ['ready', 'closed', 'closed'],
  ]);
  const [first] = listRwd.cells;
  bench.tap(first!);
  bench.tap(first!);
  expect(bench.sent).toHaveLength(1);
  bench.exchange();
  expect([bar().slice(1), states()]).toEqual([
    [2, false, false],
    ['taken', 'closed', 'closed'],
  ]);
  // Time away does not count.
  guest.drop();
  clock.move(3600);
  guest = bench.play('t1');
  expect(states()).toEqual(['taken', 'closed', 'closed']);
  guest.drop();
  clock.set('2024-03-07T12:00+08:00');
  guest = bench.play('t1');
  expect(states()).toEqual(['closed', 'closed', 'closed']);
});

test('a claim that comes too early is refused', () => {
  guest = bench.play('t2');
  guest.ask('28.45', 'pbQueryGetOnlineReward', { prizeindex: 3 });
  expect(guest.heard).toEqual([['28.45', { prizeindex: 3 }]]);
});
